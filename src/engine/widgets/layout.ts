import { everyFrameEach } from '../time/loop';
import { Component } from '../tree/component';
import type { Node } from '../tree/node';

const layouts = everyFrameEach<Layout>('layout', layout => {
  // a nested layout is applied by the outer one, which needs its size
  if (!layoutOf(layout.node.parent)) layout.apply();
});
const aligned = everyFrameEach<Align>('layout', each => each.apply());

/** Lines up its node's active children in the order in which they are drawn. Their scales don't count. */
export class Layout extends Component {
  static override readonly copiesAll = true;
  /** `rows` wrap at the node's width. In a row or a column the other coordinate stays free. */
  direction: 'row' | 'column' | 'rows' = 'row';
  gapX = 0;
  gapY = 0;
  marginX = 0;
  marginY = 0;
  rightToLeft = false;
  /** The node takes the size of its content; with `rows` only the height. */
  grows = true;

  override onEnable() {
    layouts.add(this);
    this.apply();
  }
  override onDisable() {
    layouts.delete(this);
  }

  /** Runs by itself in every frame before drawing; call it to read the positions at once. */
  apply() {
    const children = this.node.drawn.filter(child => child.active && child.isValid);
    for (const child of children) layoutOf(child)?.apply();
    if (this.direction === 'column') this.column(children);
    else this.rows(this.direction === 'rows' ? this.wrapped(children) : [children]);
  }

  private column(children: readonly Node[]) {
    const heights = children.reduce((sum, child) => sum + child.height, 0);
    this.grow(widest(children), heights + gaps(children, this.gapY));
    const { y, height } = this.node.rect;
    let top = y + height - this.marginY;
    for (const child of children) {
      child.y = top - (1 - child.anchorY) * child.height;
      top -= child.height + this.gapY;
    }
  }

  private rows(rows: readonly (readonly Node[])[]) {
    const { node, gapX, gapY, direction, rightToLeft } = this;
    const widths = rows.map(row => row.reduce((sum, child) => sum + child.width, gaps(row, gapX)));
    const heights = rows.map(tallest);
    this.grow(Math.max(...widths), heights.reduce((sum, height) => sum + height, 0) + gaps(rows, gapY));
    const { x, y, width, height } = node.rect;
    let top = y + height - this.marginY;
    rows.forEach((row, i) => {
      let left = rightToLeft ? x + width - this.marginX : x + this.marginX;
      for (const child of row) {
        if (rightToLeft) left -= child.width;
        child.x = left + child.anchorX * child.width;
        left += rightToLeft ? -gapX : child.width + gapX;
        if (direction === 'rows') child.y = top - heights[i]! / 2 + (child.anchorY - 0.5) * child.height;
      }
      top -= heights[i]! + gapY;
    });
  }

  private wrapped(children: readonly Node[]): Node[][] {
    const room = this.node.width - 2 * this.marginX;
    const rows: Node[][] = [];
    let left = -1;
    for (const child of children) {
      if (left < child.width) {
        rows.push([]);
        left = room;
      }
      rows.at(-1)!.push(child);
      left -= child.width + this.gapX;
    }
    return rows;
  }

  private grow(width: number, height: number) {
    if (!this.grows) return;
    if (this.direction !== 'rows') this.node.width = width + 2 * this.marginX;
    this.node.height = height + 2 * this.marginY;
  }
}

const layoutOf = (node: Node | null) => {
  const layout = node?.get(Layout);
  return layout?.enabled ? layout : null;
};
const gaps = (things: readonly unknown[], gap: number) => Math.max(0, things.length - 1) * gap;
const widest = (nodes: readonly Node[]) => Math.max(0, ...nodes.map(node => node.width));
const tallest = (nodes: readonly Node[]) => Math.max(0, ...nodes.map(node => node.height));

/** Keeps its node at a distance from an edge of its parent. Disabled, the node stays where it is put. */
export class Align extends Component {
  static override readonly copiesAll = true;
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;

  override onEnable() {
    aligned.add(this);
    this.apply();
  }
  override onDisable() {
    aligned.delete(this);
  }

  apply() {
    const { node, left, right, top, bottom } = this;
    if (!node.parent) return;
    const edge = node.parent.rect;
    const own = node.rect;
    if (left !== null) node.x = edge.x + left - own.x;
    else if (right !== null) node.x = edge.x + edge.width - right - own.width - own.x;
    if (bottom !== null) node.y = edge.y + bottom - own.y;
    else if (top !== null) node.y = edge.y + edge.height - top - own.height - own.y;
  }
}
