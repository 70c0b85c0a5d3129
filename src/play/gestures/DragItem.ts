import { Component, type Node, type Point, type Touch } from '#engine';
import { follow } from './follow';
import { listen } from './listening';

/** Things that follow the finger, as long as their level lets them. */
export class DragItem extends Component {
  items!: Node[];
  /** While false, all touches are ignored. */
  active = true;
  itemOriginPos: Point[] = [];
  canDrag: boolean[] = [];
  currDragItem: Node | null = null;
  onItemDragStartCallBack = (_touch: Touch, _index: number) => {};
  onItemDragMoveCallBack = (_touch: Touch, _index: number) => {};
  onItemDragEndCallBack = (_touch: Touch, _index: number) => {};

  override onLoad() {
    for (const [i, item] of this.items.entries()) {
      this.canDrag[i] = true;
      this.itemOriginPos[i] = item.position;
      const start = (touch: Touch) => {
        if (!this.active) return;
        this.currDragItem = item;
        this.onItemDragStartCallBack(touch, i);
      };
      const move = (touch: Touch) => {
        if (!this.active || !this.canDrag[i]) return;
        follow(item, touch);
        this.onItemDragMoveCallBack(touch, i);
      };
      const lift = (touch: Touch) => {
        if (!this.active || !this.canDrag[i]) return;
        this.currDragItem = null;
        this.onItemDragEndCallBack(touch, i);
      };
      listen(this, item, { start, move, lift });
    }
  }

  /** Puts an item back home and locks it until the level sets `canDrag` again. */
  resetItem(index: number) {
    this.resetItemPos(index);
    this.canDrag[index] = false;
  }

  resetItemPos(index: number) {
    const home = this.itemOriginPos[index];
    if (home) this.items[index]!.position = home;
  }
}
