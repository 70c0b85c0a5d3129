import { type Color, Label, type Node, type NodeSpec, needs, node, part, picture, Shape, shape } from '#engine';
import { coral } from '#scenery';
import { ScrollItem } from '../../frame/view/MVCS';
import { GREY, line, plate, put, sized } from './widgets';

interface Entry {
  caption: string;
  picture: NodeSpec;
  fill: Color;
}

/** A tile in the lists of advisers, milestones and offices. */
export abstract class ChoiceItem extends ScrollItem {
  imgChooseFrame!: Node;
  tile = needs(Shape);
  unlock!: Node;
  lock!: Node;
  imgDisplay!: Node;
  lblLevel = needs(Label);

  /** A locked tile is grey, and shows a lock in place of its picture. */
  isLock = false;

  /** Shows the entry at `index`. */
  abstract updateItem(): void;

  override setIsChoose(isChoose: boolean) {
    super.setIsChoose(isChoose);
    this._updateImgChooseFrame();
  }

  private _updateImgChooseFrame() {
    this.imgChooseFrame.opacity = this.isChoose ? 255 : 0;
  }

  protected show({ caption, picture, fill }: Entry) {
    this.tile.fill = this.isLock ? GREY : fill;
    this.unlock.active = !this.isLock;
    this.lock.active = this.isLock;
    put(this.imgDisplay, this.isLock ? undefined : picture);
    this.lblLevel.text = caption;
  }
}

/** Its picture is centred above the caption. */
export function choiceItem(Item: new () => ChoiceItem, width: number, height: number) {
  const frame = { width: width + 14, height: height + 14, opacity: 0 };
  const imgDisplay = node('imgDisplay');
  const pieces = {
    imgChooseFrame: shape('imgChooseFrame', frame, { fill: coral, radius: 35 }),
    tile: plate('tile', { width, height }),
    unlock: node('Unlock', { y: 20 }, imgDisplay),
    lock: picture('Lock', 'locked', sized(70, { y: 20 })),
    lblLevel: line('lblLevel', '', { y: 32 - height / 2 }, 30, width - 20),
  };
  return node('item', { width, height }, part(Item, { ...pieces, imgDisplay }), ...Object.values(pieces));
}
