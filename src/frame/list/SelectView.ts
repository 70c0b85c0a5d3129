/*
 * Adds a single choice to a recycling list. Clicks from the scroll view lead to `chooseItem`,
 * which moves the mark between the items on show and then informs the subclass. Because items are
 * reused for other entries, the choice is kept as an index and the mark is set again at each
 * render.
 */
import { type Node, needs } from '../../engine';
import { ScrollItem } from '../view/ScrollItem';
import { View } from '../view/View';
import { RecycleScroll } from './RecycleScroll';

/** A list of which one item is chosen. */
export class SelectView extends View {
  scrollView = needs(RecycleScroll);
  curSelIndex = -1;
  preSelIndex = -1;
  protected itemList!: ReadonlyMap<number, Node>;

  override onLoadComplete() {
    this.scrollView.onItemClick = (index, node) => this.onItemClick(index, node);
    this.scrollView.onItemRender = (index, node) => this._onItemRender(index, node);
    this.scrollView.onItemFinish = () => this.onItemFinish();
    // This is the scroll view's own live map, so fetching it once is enough.
    this.itemList = this.scrollView.getItemList();
  }

  onItemRender(_index: number, _node: Node) {}

  chooseItem(index: number, force = false) {
    // `force` skips both the range and the repeat check: `chooseItem(-1, true)` clears the choice.
    const isNew = index >= 0 && index < this.scrollView.numItems && index !== this.curSelIndex;
    if (!isNew && !force) return;
    this.preSelIndex = this.curSelIndex;
    this.curSelIndex = index;
    // Entries without an item at the moment are skipped and get their mark when rendered.
    // Unmarking comes first, so forcing the current index again leaves it marked.
    this.itemList.get(this.preSelIndex)?.get(ScrollItem)?.setIsChoose(false);
    this.itemList.get(index)?.get(ScrollItem)?.setIsChoose(true);
    this.onChooseItemCallBack(index);
  }

  onChooseItemCallBack(_index: number) {}

  onItemClick(index: number, _node: Node) {
    this.chooseItem(index);
  }

  _onItemRender(index: number, node: Node) {
    const item = node.get(ScrollItem);
    if (!item) return;
    item.index = index;
    item.setIsChoose(index === this.curSelIndex);
    // The subclass hook runs once index and mark are set, and before the item refreshes itself.
    this.onItemRender(index, node);
    item.onRefresh();
  }

  onItemFinish() {}
}
