/*
 * Mirrors the node tree as nested PixiJS containers. A copy runs from parent to children: a new
 * change count on a node makes its group take components and children afresh, while place, scale
 * and opacity are copied on each pass over a visible node. Views are shared through one map, so a
 * node that moves to another parent within a draw can keep its view. The old parent puts it on the
 * leaving list, the new one claims it by setting its parent, and whatever is unclaimed is ended
 * after the copy.
 */
import { Container, Matrix } from 'pixi.js';
import { cameraOf, viewOf } from '../../show/camera';
import { Drawing } from '../../show/drawing';
import { Mask } from '../../show/mask';
import { rgba } from '../../tree/color';
import type { Component } from '../../tree/component';
import { matrix, type Point, point } from '../../tree/geometry';
import type { Node } from '../../tree/node';
import { MaskView } from './masks';
import { type Painter, painterFor } from './painters';
import { PictureView } from './pictureView';
import { enlarged, View } from './view';

const views = new Map<Node, View>();
/** Views that left their parent; they are destroyed unless another parent takes them in the same draw. */
const left: View[] = [];

/**
 * Reuses the node's view as long as it still fits; otherwise the old one is ended first, since
 * ending also removes the node's entry from the map.
 */
function viewFor(node: Node): View {
  const known = views.get(node);
  if (known?.fits()) return known;
  if (known) endView(known);
  const view = PictureView.of(node) ?? new GroupView(node);
  views.set(node, view);
  return view;
}

export function endLeft() {
  for (const view of left.splice(0)) if (!view.parent) endView(view);
}

/** Shows a node turned about a point of its space, until the next copy. */
export function tilt(node: Node, about: Point, degrees: number) {
  // The point is given in the node's own space, so it is first brought into the parent's. Turning
  // the node's position around it and adding the same degrees to its angle keeps that point still.
  // Only the view moves; the node's own values stay as they are.
  const pivot = matrix.apply(matrix.of(node), about);
  const at = point.add(pivot, point.turned(point.sub(node, pivot), degrees));
  views.get(node)?.place(at, node.angle + degrees);
}

/** A node with all that can be seen of it: what its components draw, and its children in front of that. */
export class GroupView extends View {
  private painters = new Map<Component, Painter>();
  private mask: MaskView | null = null;
  private views: View[] = [];
  private box: Container | null = null;
  private color = '#ffffff';

  constructor(node: Node) {
    super(node, new Container());
  }

  fits() {
    return !this.display.destroyed;
  }

  copy(sharp: number) {
    const { node, display } = this;
    if (node.changes !== this.changes) {
      display.visible = node.active;
      // Returns before the change count is stored, so a hidden node is checked again on each copy
      // and takes its components and children once it is active.
      if (!node.active) return;
      this.changes = node.changes;
      this.takeComponents();
      this.takeChildren();
    }
    if (!display.visible) return;
    this.copyPlace();
    display.scale.set(node.scaleX, node.scaleY);
    display.alpha = node.opacity / 255;
    // Sharpness multiplies down the tree: 2 from the parent and an enlargement of 1.5 here give 3
    // for everything inside.
    const inside = sharp * enlarged(node);
    this.copyComponents(inside);
    this.copyChildren(inside);
  }

  override end() {
    // A child that another group has claimed in the meantime is no longer this one's to end.
    for (const view of this.views) if (view.parent === this) endView(view);
    for (const painter of this.painters.values()) endPainter(painter);
    this.mask?.end();
    super.end();
  }

  // ---- its own look

  private copyComponents(sharp: number) {
    for (const [component, painter] of this.painters) {
      painter.display.visible = component.enabled;
      if (component.enabled) painter.copy(sharp);
    }
    if (this.node.color !== this.color) this.tint();
    this.mask?.copy(sharp);
  }

  private takeComponents() {
    const before = this.painters;
    const mask = this.node.get(Mask);
    this.painters = new Map();
    for (const component of this.node.components) {
      // a drawing that cuts a mask is not seen itself
      if (component instanceof Drawing && mask?.shape === 'drawing') continue;
      const painter = before.get(component) ?? painterFor(component);
      if (!painter) continue;
      const place = this.painters.size;
      // Painters fill the first places in component order, which keeps the container with the
      // children in front of them.
      if (this.display.children[place] !== painter.display) this.display.addChildAt(painter.display, place);
      this.painters.set(component, painter);
    }
    // Runs after the new map is filled, so painters carried over survive and only those without a
    // place are destroyed.
    for (const [component, painter] of before) if (!this.painters.has(component)) endPainter(painter);
    this.tint();
    if (mask === (this.mask?.mask ?? null)) return;
    this.mask?.end();
    this.mask = mask && new MaskView(mask, this.display, this.inside);
  }

  /** Updates only the node's own graphics, never its children. */
  private tint() {
    this.color = this.node.color;
    const alpha = rgba(this.node.color)[3] / 255;
    for (const { display, isColored } of this.painters.values()) {
      // Painters that bring their own colours get a white tint, which changes nothing, but still
      // take the alpha of the node's colour.
      Object.assign(display, { tint: isColored ? '#ffffff' : this.color, alpha });
    }
  }

  // ---- its children

  private get inside() {
    this.box ??= this.display.addChild(new Container());
    return this.box;
  }

  private copyChildren(sharp: number) {
    for (let i = 0; i < this.views.length; i++) {
      let view = this.views[i]!;
      // A child that changed and no longer fits needs another kind of view. Taking all children
      // again replaces it in the list, so it is read anew from the same index.
      if (view.node.changes !== view.changes && !view.fits()) {
        this.takeChildren();
        view = this.views[i]!;
      }
      if (view.node.group || view.lens) this.aim(view);
      view.copy(sharp);
    }
  }

  private takeChildren() {
    const order = this.node.drawn;
    const staying = new Set(order);
    for (const view of this.views) {
      // Skips views that another group has already claimed, as detaching them here would pull them
      // out of their new place.
      if (view.parent !== this || staying.has(view.node)) continue;
      // The empty parent marks the view as unclaimed until some group takes it.
      view.parent = null;
      view.outermost.removeFromParent();
      left.push(view);
    }
    this.views = order.map(viewFor);
    for (const [i, view] of this.views.entries()) {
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
      this.inside.addChildAt(view.lens, this.inside.getChildIndex(view.display));
      view.lens.addChild(view.display);
    }
    const place = this.node.matrix;
    const seen = matrix.join(viewOf(camera), place);
    // Goes from this node's space through the other camera, then back through our own, so that the
    // containers above cancel out. With the same camera on both sides the result is the identity,
    // which is why an existing lens can stay in place.
    const { a, b, c, d, x, y } = matrix.join(matrix.back(matrix.join(viewOf(ours), place)), seen);
    // Flipping y on both sides of the matrix negates b, c and y and leaves a, d and x alone.
    view.lens.setFromMatrix(new Matrix(a, -b, -c, d, x, -y));
  }
}

function endView(view: View) {
  views.delete(view.node);
  view.end();
}

function endPainter(painter: Painter) {
  // The painter cleans up first, while its display still holds its children: a drawing's sheets
  // are destroyed there one by one.
  painter.end?.();
  painter.display.destroy();
}
