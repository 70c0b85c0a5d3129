import { View } from './View';

/** An item of a list of which one is chosen. */
export class ScrollItem extends View {
  /** The index of the entry that the item shows. */
  index = -1;
  isChoose = false;

  setIsChoose(isChoose: boolean) {
    this.isChoose = isChoose;
  }
}
