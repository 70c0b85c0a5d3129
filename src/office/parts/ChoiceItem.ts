import { type Color, type NodeSpec, node, part, picture, Shape, shape } from '#engine';
import { coral } from '#scenery';
import { ScrollItem } from '../../frame/view/MVCS';
import { GREY, line, plate, put, sized, write } from './widgets';

interface Entry {
  caption: string;
  picture: NodeSpec;
  fill: Color;
}

/** A tile in the lists of advisers, milestones and offices. */
export abstract class ChoiceItem extends ScrollItem {
  /** A locked tile is grey, and shows a lock in place of its picture. */
  isLock = false;

  /** Shows the entry at `index`. */
  abstract updateItem(): void;

  setIsChoose(isChoose: boolean) {
    super.setIsChoose(isChoose);
    this._updateImgChooseFrame();
  }

  private _updateImgChooseFrame() {
    this.dict.imgChooseFrame!.opacity = this.isChoose ? 255 : 0;
  }

  protected show({ caption, picture, fill }: Entry) {
    const { tile, Unlock, Lock, imgDisplay, lblLevel } = this.dict;
    tile!.get(Shape)!.fill = this.isLock ? GREY : fill;
    Unlock!.active = !this.isLock;
    Lock!.active = this.isLock;
    put(imgDisplay, this.isLock ? undefined : picture);
    write(lblLevel, caption);
  }
}

/** Its picture is centred above the caption. */
export const choiceItem = (Item: new () => ChoiceItem, width: number, height: number) =>
  node(
    'item',
    { width, height },
    part(Item),
    shape('imgChooseFrame', { width: width + 14, height: height + 14, opacity: 0 }, { fill: coral, radius: 35 }),
    plate('tile', { width, height }),
    node('Unlock', { y: 20 }, node('imgDisplay')),
    picture('Lock', 'locked', sized(70, { y: 20 })),
    line('lblLevel', '', { y: 32 - height / 2 }, 30, width - 20),
  );
