import { Component, type Node, type Point } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { foldBlock } from './foldBlock';

const SLOTS = 3;

/** A pile of folded things. It shares its parent with them; its position is that of the lowest slot. */
export class foldBox extends Component {
  /** The items, bottom first. */
  bagArray: Node[] = [];
  /** The height of a slot. */
  boxh = 40;
  maxNum = SLOTS;
  postionArray: Point[] = [];

  get isFull() {
    return this.bagArray.length >= this.maxNum;
  }

  override onLoad() {
    const { x, y } = this.node;
    this.postionArray = Array.from({ length: SLOTS }, (_, slot) => ({ x, y: y + slot * this.boxh }));
    LogUtils.log(this.postionArray);
  }

  override start() {
    this.after(0.1, () => this.updateZindex());
  }

  /** Stacks items on the slots, bottom first. */
  fill(items: Node[]) {
    this.bagArray = items;
    for (const [slot, item] of items.entries()) item.position = this.postionArray[slot]!;
    this.updateZindex();
  }

  /** Tells each item its place; only the top one can be moved. */
  updateZindex() {
    for (const [idx, item] of this.bagArray.entries()) {
      const block = item.get(foldBlock)!;
      item.zIndex = idx + 1;
      block.postionArr = { box: this.node, idx };
      block.state = idx === this.bagArray.length - 1 ? 0 : 1;
    }
  }
}
