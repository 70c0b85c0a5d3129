import { needs, type Touch } from '#engine';
import { DragItem } from '#gestures';
import { vantu_kel_level_normal } from '#level';

/** A level whose things are moved by a `DragItem`; it only judges the moves and the lifts. */
export abstract class DragItemLevel extends vantu_kel_level_normal {
  dragItem = needs(DragItem);

  override start() {
    this.dragItem.onItemDragStartCallBack = (_touch, i) => this.canTake(i) && this.take(i);
    this.dragItem.onItemDragMoveCallBack = (touch, i) => this.moved(touch, i);
    this.dragItem.onItemDragEndCallBack = (touch, i) => this.released(touch, i);
  }

  protected abstract moved(touch: Touch, item: number): void;
  protected abstract released(touch: Touch, item: number): void;

  protected canTake(_item: number) {
    return this.gameBase.isGame;
  }

  protected take(item: number) {
    this.dragItem.canDrag[item] = true;
    this.gameBase.onClickSound();
  }

  /** Shows the wrong mark and sends the item home. */
  protected reject(touch: Touch, item: number) {
    this.gameBase.showWrong(touch);
    this.dragItem.resetItem(item);
  }
}
