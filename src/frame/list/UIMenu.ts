/*
 * Keeps one node per entry and adds or destroys nodes at the end when the count changes.
 * Subclasses fill in the hooks for creation, clicks and layout; nodes that stay are not created
 * again.
 */
import { instantiate, type Node, type Prefab, type ScrollView } from '../../engine';
import { View } from '../view/View';

/** A short list with an item of its own for every entry. */
export class UIMenu extends View {
  menuScroll!: ScrollView;
  menuItemPrefab!: Prefab;
  itemCount = 0;
  protected itemList: Node[] = [];

  setItemCount(count: number) {
    const known = this.itemList.length;
    this.itemCount = count;
    // Going from 5 to 3 cuts off and destroys items 3 and 4, and the loop below then adds nothing.
    for (const item of this.itemList.splice(count)) item.destroy();
    for (let index = known; index < count; index++) this.addItem(index);
    if (count > known) this.updateAllItem();
  }

  private addItem(index: number) {
    const item = this.menuScroll.content.addChild(instantiate(this.menuItemPrefab));
    // Stored before the creation hook runs, so the hook already finds the item in `itemList`.
    this.itemList.push(item);
    item.on('end', touch => {
      this.onClickItem(index, item);
      touch.stop();
    });
    this.onCreateItemCallBack(index, item);
  }

  onClickItem(_index: number, _node: Node) {}
  onCreateItemCallBack(_index: number, _node: Node) {}

  scrollToTop() {
    this.menuScroll.scrollTo(1);
  }
  updateAllItem() {}
}
