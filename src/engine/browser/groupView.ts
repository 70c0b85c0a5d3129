/*
 * Keeps the PixiJS containers in step with the node tree. Each copy updates a group's own placing,
 * then its painters and mask, then its child views, which copy themselves in turn. Views are
 * shared through one map by node, so a node that changes its parent can keep its view. A view's
 * parent field tells which group owns it now, and ownerless ones wait in a list until endLeft
 * runs.
 */
import { Container, Matrix } from 'pixi.js';
import { cameraOf, viewOf } from '../show/camera';
import { Drawing } from '../show/drawing';
import { Mask } from '../show/mask';
import { rgba } from '../tree/color';
import type { Component } from '../tree/component';
import { matrix } from '../tree/geometry';
import type { Node } from '../tree/node';
import { MaskView } from './masks';
import { type Painter, painterFor } from './painters';
import { PictureView } from './pictureView';
import { enlarged, View } from './view';

const views = new Map<Node, View>();
/** Left their parent; they end unless another one takes them before the picture is done. */
const left: View[] = [];

function viewFor(node: Node): View {
  const known = views.get(node);
  if (known?.fits()) return known;
  // Ended before the new view is registered, because endView deletes the node's entry from the
  // map.
  if (known) endView(known);
  const view = PictureView.of(node) ?? new GroupView(node);
  views.set(node, view);
  return view;
}

export function endLeft() {
  // The splice empties the list. A view that another group has taken since then has a parent again
  // and is spared.
  for (const view of left.splice(0)) if (!view.parent) endView(view);
}

/** A node with all that can be seen of it: what its components draw, and its children in front of that. */
export class GroupView extends View {
  private components: Component[] = [];
  private painters = new Map<Component, Painter>();
  private mask: MaskView | null = null;
  private views: View[] = [];
  private box: Container | null = null;
  private scaleX = 1;
  private scaleY = 1;
  private opacity = 255;
  private color = '#ffffff';

  constructor(node: Node) {
    super(node, new Container());
  }

  fits() {
    return !this.display.destroyed;
  }

  copy(sharp: number) {
    const { node, display } = this;
    if (node.active !== this.visible) display.visible = this.visible = node.active;
    if (!this.visible) return;
    this.copyPlace();
    if (node.scaleX !== this.scaleX || node.scaleY !== this.scaleY) {
      display.scale.set((this.scaleX = node.scaleX), (this.scaleY = node.scaleY));
    }
    if (node.opacity !== this.opacity) display.alpha = (this.opacity = node.opacity) / 255;
    // Sharpness multiplies down the tree: with 2 from the parent and a node scale of 1.5, which
    // enlarged raises to 2, the inside is drawn at 4.
    const inside = sharp * enlarged(node);
    this.copyComponents(inside);
    this.copyChildren(inside);
  }

  override end() {
    // A child that another group has taken names that group as its parent and must outlive this
    // one.
    for (const view of this.views) if (view.parent === this) endView(view);
    for (const painter of this.painters.values()) endPainter(painter);
    this.mask?.end();
    super.end();
  }

  // ---- its own look

  private copyComponents(sharp: number) {
    const { components } = this.node;
    let same = components.length === this.components.length;
    // Compared one by one in order, so a swap of two components is noticed although the count
    // stays the same.
    for (let i = 0; same && i < components.length; i++) same = components[i] === this.components[i];
    if (!same) this.takeComponents();
    for (const [component, painter] of this.painters) {
      painter.display.visible = component.enabled;
      if (component.enabled) painter.copy(sharp);
    }
    if (this.node.color !== this.color) this.tint();
    this.mask?.copy(sharp);
  }

  private takeComponents() {
    this.components = [...this.node.components];
    const before = this.painters;
    const mask = this.node.get(Mask);
    this.painters = new Map();
    for (const component of this.components) {
      // a drawing that cuts a mask is not seen itself
      if (component instanceof Drawing && mask?.shape === 'drawing') continue;
      const painter = before.get(component) ?? painterFor(component);
      if (!painter) continue;
      // The map's size is the number of painters placed so far, so they lie in component order at
      // the bottom, and the box of children is pushed in front of them.
      this.display.addChildAt(painter.display, this.painters.size);
      this.painters.set(component, painter);
    }
    // Runs once the new map is full, so that painters of components that stay are reused and only
    // the others end.
    for (const [component, painter] of before) if (!this.painters.has(component)) endPainter(painter);
    this.tint();
    if (mask === (this.mask?.mask ?? null)) return;
    this.mask?.end();
    this.mask = mask && new MaskView(mask, this.display, this.inside);
  }

  /** Only what is its own, never its children. */
  private tint() {
    this.color = this.node.color;
    // The colour's own alpha goes to the painters alone, 51 giving 0.2, while the node's opacity
    // is set on the display and so fades the children too.
    const alpha = rgba(this.node.color)[3] / 255;
    for (const { display } of this.painters.values()) Object.assign(display, { tint: this.color, alpha });
  }

  // ---- its children

  private get inside() {
    this.box ??= this.display.addChild(new Container());
    return this.box;
  }

  private copyChildren(sharp: number) {
    const order = this.node.drawn;
    let same = order.length === this.views.length;
    for (let i = 0; same && i < order.length; i++) {
      const view = this.views[i]!;
      // The parent is checked too, as another group may have taken the view while this group's
      // list still held it.
      same = view.node === order[i] && view.parent === this && view.fits();
    }
    if (!same) this.takeChildren(order);
    for (const view of this.views) {
      // Repeated in each copy, because a camera can move without any change in the order. A view
      // that once got a lens keeps it and is aimed even when the cameras agree again.
      if (view.node.group || view.lens) this.aim(view);
      view.copy(sharp);
    }
  }

  private takeChildren(order: readonly Node[]) {
    const staying = new Set(order);
    for (const view of this.views) {
      // A view with another parent already hangs in that group, so detaching it here would tear it
      // out of its new place.
      if (view.parent !== this || staying.has(view.node)) continue;
      view.parent = null;
      view.outermost.removeFromParent();
      left.push(view);
    }
    this.views = order.map(viewFor);
    for (const [i, view] of this.views.entries()) {
      // This also tells a former owner that the view is no longer its own.
      view.parent = this;
      if (this.inside.children[i] !== view.outermost) this.inside.addChildAt(view.outermost, i);
    }
  }

  /** A node of another camera's group keeps its place in the order, but is seen as that camera sees it. */
  private aim(view: View) {
    const ours = cameraOf(this.node);
    const camera = cameraOf(view.node);
    if (camera === ours && !view.lens) return;
    if (!view.lens) {
      view.lens = new Container();
      // The lens takes the display's index, so the order of the children stays as it was.
      this.inside.addChildAt(view.lens, this.inside.getChildIndex(view.display));
      view.lens.addChild(view.display);
    }
    const place = this.node.matrix;
    const seen = matrix.join(viewOf(camera), place);
    // Undoes this group's placing as its own camera shows it, then applies the placing that the
    // child's camera gives.
    const { a, b, c, d, x, y } = matrix.join(matrix.back(matrix.join(viewOf(ours), place)), seen);
    // Design y runs up and PixiJS y runs down; flipping both sides negates b, c and y, so a shift
    // of (10, 5) becomes (10, -5).
    view.lens.setFromMatrix(new Matrix(a, -b, -c, d, x, -y));
  }
}

function endView(view: View) {
  views.delete(view.node);
  view.end();
}

function endPainter(painter: Painter) {
  painter.end?.();
  painter.display.destroy();
}
