/*
 * Labels answer buttons and hands a clicked button's index, turned from text into a number, to one
 * replaceable callback.
 */
import { Component, Label, needsAll, type Touch } from '#engine';

/** Answer buttons; each passes its index as its button text. */
export class ChooseNode extends Component {
  lblTexts = needsAll(Label);
  onChooseCallBack = (_index: number) => {};

  setTexts(texts?: string[]) {
    // Texts beyond the last label are dropped; labels beyond the last text keep theirs.
    for (const [i, text] of (texts ?? []).entries()) if (this.lblTexts[i]) this.lblTexts[i].text = text;
  }

  setOnChooseCallBack(choose: (index: number) => void) {
    this.onChooseCallBack = choose;
  }

  onBtnChooseClick(_touch: Touch, index: string) {
    this.onChooseCallBack(Number(index));
  }
}
