import {
  Component,
  clamp,
  instantiate,
  linear,
  type Node,
  type Point,
  type Prefab,
  ScrollView,
  type Size,
  smooth,
} from '../../engine';

type ItemCall = (index: number, node: Node) => void;

/**
 * Fills the scroll view beside it with items. There are only as many as can be seen: while the list moves, those
 * that leave at one end come back at the other with a new entry.
 */
export class RecycleScroll extends Component {
  itemPrefab!: Prefab;
  spacingX = 0;
  spacingY = 0;
  canScroll = true;
  /** The margins before the first item and after the last. */
  borderTop = 0;
  borderBot = 0;
  /** The last entry comes first. */
  isReverse = false;

  /** Called when an item must show another entry. */
  onItemRender: ItemCall = () => {};
  onItemClick: ItemCall = () => {};
  /** Called once all items have been made. */
  onItemFinish: () => void = () => {};
  onPosCallBack: (position: Point) => void = () => {};

  private scroll!: ScrollView;
  private count = 0;
  private itemSize: Size = { width: 0, height: 0 };
  private columns = 1;
  private readonly items: Node[] = [];
  private readonly entryOf = new Map<Node, number>();
  private readonly itemOf = new Map<number, Node>();

  override onLoad() {
    this.scroll = this.node.get(ScrollView)!;
    this.scroll.enabled = this.canScroll;
    this.scroll.onScroll = () => this.scrolled();
  }

  /** Items are made here rather than in `onLoad`, so that their scripts load before they get their entries. */
  override onEnable() {
    if (!this.items.length) this._createItem();
  }

  get numItems() {
    return this.count;
  }
  set numItems(count: number) {
    this.count = count;
    if (this.items.length) this.updateAllItem();
  }

  /** The items by the entries that they show. */
  getItemList(): ReadonlyMap<number, Node> {
    return this.itemOf;
  }

  /** The scrolling node that holds the items. */
  getContent() {
    return this.scroll.content;
  }

  onScrollingCallBack(_position: Point) {}

  /** `index` counts from 0 in a horizontal list and from 1 in a vertical one. */
  scrollToIndex(index: number, seconds = 0, isSmooth = true) {
    if (!this.count) return;
    const { isHorizontal } = this;
    const place = this.isReverse ? this.count - index + (isHorizontal ? -1 : 1) : index;
    const line = isHorizontal ? place : Math.ceil(place / this.columns) - 1;
    const share = line / Math.max(1, this.lines - 1);
    this.scroll.scrollTo(isHorizontal ? share : 1 - share, seconds, isSmooth ? smooth : linear);
  }

  /** Brings a point of the content to the middle, as far as the list goes. */
  scrollToPos(position: Point, seconds = 0) {
    const { node, isHorizontal } = this;
    const content = this.getContent();
    const { x, y, width, height } = content.rect;
    const share = isHorizontal
      ? (position.x - x - node.width / 2) / (width - node.width)
      : (position.y - y - node.height / 2) / (height - node.height);
    this.scroll.scrollTo(Number.isFinite(share) ? share : 0, seconds);
  }

  stopAutoScroll() {
    this.scroll.stop();
  }

  _createItem() {
    this.makeItems();
    this.updateAllItem();
    this.onItemFinish();
  }

  /** Makes as many as the list has room for: all of them at first, and more when the window has grown. */
  private makeItems() {
    const { node, itemPrefab } = this;
    while (node.isValid && this.items.length < this._spawnCount) {
      const item = instantiate(itemPrefab);
      if (!this.items.length) this.measure(item);
      this.items.push(item);
      item.on('end', () => this.onItemClick(this.entryOf.get(item)!, item), this);
      item.active = false;
      this.getContent().addChild(item);
    }
  }

  private measure({ width, height }: Node) {
    const { node } = this;
    this.itemSize = { width, height };
    if (!this.isHorizontal)
      this.columns = Math.max(1, Math.floor((node.width + this.spacingX) / (width + this.spacingX)));
  }

  private get _spawnCount() {
    if (!this.items.length) return 1;
    const seen = this.isHorizontal ? this.node.width : this.node.height;
    return (Math.ceil(seen / this.step) + 1) * this.columns;
  }

  private get isHorizontal() {
    return this.scroll.axis === 'x';
  }
  private get lines() {
    return Math.ceil(this.count / this.columns);
  }
  /** The distance from one line of items to the next. */
  private get step() {
    return this.isHorizontal ? this.itemSize.width + this.spacingX : this.itemSize.height + this.spacingY;
  }

  updateAllItem() {
    const spacing = this.isHorizontal ? this.spacingX : this.spacingY;
    const length = this.borderTop + Math.max(0, this.lines * this.step - spacing) + this.borderBot;
    this.getContent()[this.isHorizontal ? 'width' : 'height'] = length;
    this.entryOf.clear();
    this.itemOf.clear();
    this.showItems();
  }

  private scrolled() {
    if (this.items.length) this.makeItems();
    this.showItems();
    const { position } = this.getContent();
    this.onScrollingCallBack(position);
    this.onPosCallBack(position);
  }

  private showItems() {
    const spawned = this.items.length;
    const last = Math.max(0, this.lines - spawned / this.columns);
    const line = clamp(Math.floor((this.scrolledLength() - this.borderTop) / this.step), 0, last);
    const first = line * this.columns;
    for (let place = first; place < first + spawned; place++) {
      const item = this.items[place % spawned]!;
      item.active = place < this.count;
      if (item.active) this.updateItem(item, place);
    }
  }

  /** The length of content that has scrolled out of view. */
  private scrolledLength() {
    const side = this.isHorizontal ? 'width' : 'height';
    const hidden = Math.max(0, this.getContent()[side] - this.node[side]);
    return hidden * (this.isHorizontal ? this.scroll.share : 1 - this.scroll.share);
  }

  updateItem(item: Node, place: number) {
    const index = this.isReverse ? this.count - 1 - place : place;
    if (this.entryOf.get(item) === index) return;
    const before = this.entryOf.get(item);
    if (before !== undefined && this.itemOf.get(before) === item) this.itemOf.delete(before);
    this.entryOf.set(item, index);
    this.itemOf.set(index, item);
    item.position = this.positionOf(place, item);
    this.onItemRender(index, item);
  }

  private positionOf(place: number, { anchorX, anchorY }: Node): Point {
    const { x, y, width, height } = this.getContent().rect;
    const { itemSize, spacingX, columns } = this;
    const way = this.borderTop + Math.floor(place / columns) * this.step;
    if (this.isHorizontal) {
      return { x: x + way + anchorX * itemSize.width, y: y + height / 2 + (anchorY - 0.5) * itemSize.height };
    }
    const column = (place % columns) - (columns - 1) / 2;
    return {
      x: x + width / 2 + column * (itemSize.width + spacingX) + (anchorX - 0.5) * itemSize.width,
      y: y + height - way - (1 - anchorY) * itemSize.height,
    };
  }
}
