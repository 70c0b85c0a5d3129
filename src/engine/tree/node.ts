import { stopTweens } from '../time/tween';
import type { TouchEntry, TouchHandler, TouchPhase } from '../touch/handlers';
import { addHandler, dropHandlers } from '../touch/handlers';
import type { Color } from './color';
import type { Class, Component } from './component';
import { type Box, box, identity, type Matrix, matrix, type Point } from './geometry';
import { destroyNode, loadComponent, type NodeLife, settleOut, settlePause, settleUnder, sleep, wake } from './life';

let count = 0;
/** Shared, as most nodes have no handlers. */
const untouched: readonly TouchEntry[] = [];

const byName = (name: string) => name.replace(/[^\p{L}\p{N}_$]/gu, '_');

function isKind(component: Component, name: string) {
  for (let kind = component.constructor; kind?.name; kind = Object.getPrototypeOf(kind)) {
    if (kind.name === name) return true;
  }
  return false;
}

/**
 * A node of the scene tree: position, size, children, and components that give it behaviour.
 * Plain fields, so that thousands can be copied to the screen each frame.
 */
export class Node {
  readonly id = `n${++count}`;
  x = 0;
  y = 0;
  /** Degrees counter-clockwise. */
  angle = 0;
  scaleX = 1;
  scaleY = 1;
  width = 0;
  height = 0;
  /** The point of its rectangle that lies at x, y; it is also the origin of its children. */
  anchorX = 0.5;
  anchorY = 0.5;
  /** 0 to 255; applies to its descendants too. At 0 the node still takes touches. */
  opacity = 255;
  /** Tints only its own picture, text or shape. */
  color: Color = '#ffffff';
  /** Which camera shows it; without one it belongs to its parent's group. */
  group = '';
  /** Passes touches on to the next node beneath it as well. */
  touchesGoThrough = false;
  /** True when a component of its parent made it; a copy of the parent makes its own. */
  built = false;
  readonly life: NodeLife = {
    active: true,
    inScene: false,
    awake: false,
    valid: true,
    paused: false,
    waits: false,
  };
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];
  touchEntries: readonly TouchEntry[] = untouched;
  /** Grows when it is shown or hidden, and with every change of its components, its children or their order. */
  changes = 0;
  private above: Node | null = null;
  private z = 0;
  private order: readonly Node[] | null = null;

  constructor(public name = 'node') {}

  // ---- state

  get active() {
    return this.life.active;
  }
  set active(on: boolean) {
    if (on === this.life.active) return;
    this.life.active = on;
    this.changes++;
    if (!on) sleep(this);
    else if (this.above?.isLive) wake(this);
  }

  /**
   * While this is set, no time passes for the node and all below it: updates, tweens, schedules, clips, skeletons,
   * particles and physics wait. It is still seen, and can be touched.
   */
  get paused() {
    return this.life.paused;
  }
  set paused(on: boolean) {
    this.life.paused = on;
    settlePause(this);
  }

  /** True when the node is in the scene, and it and all its ancestors are active. */
  get isLive() {
    return this.life.awake && this.life.inScene && this.life.valid;
  }

  /** False as soon as `destroy` has been called. */
  get isValid() {
    return this.life.valid;
  }

  get parent() {
    return this.above;
  }

  /** Its group, or that of the nearest node above that has one. */
  get belongsTo(): string {
    return this.group || (this.above?.belongsTo ?? '');
  }

  /** The names from the root down to this node, for messages. */
  get path(): string {
    return this.above ? `${this.above.path}/${this.name}` : this.name;
  }

  /** What a copy takes over: all but its identity, its touch handlers and its place in the tree. */
  get values() {
    const { id, life, touchEntries, children, components, above, order, ...values } = this;
    return values;
  }

  // ---- place

  get scale() {
    return this.scaleX;
  }
  set scale(scale: number) {
    this.scaleX = this.scaleY = scale;
  }

  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.x = x;
    this.y = y;
  }

  moveBy({ x, y }: Point) {
    this.x += x;
    this.y += y;
  }

  /** The matrix from local space to world space. */
  get matrix(): Matrix {
    const own = matrix.of(this);
    return this.above ? matrix.join(this.above.matrix, own) : own;
  }

  /** Converts a local point to world space. */
  toWorld(p: Point = { x: 0, y: 0 }): Point {
    return matrix.apply(this.matrix, p);
  }

  fromWorld(p: Point): Point {
    return matrix.apply(matrix.back(this.matrix), p);
  }

  /** Converts a local point to another node's space. */
  toSpaceOf(other: Node, p: Point = { x: 0, y: 0 }): Point {
    return other.fromWorld(this.toWorld(p));
  }

  /** Its own rectangle in its own space. */
  get rect(): Box {
    const { width, height } = this;
    return { x: -this.anchorX * width, y: -this.anchorY * height, width, height };
  }

  /** The upright rectangle around its own rectangle alone, in the world or in its parent's space. */
  plainBox(space: 'world' | 'parent' = 'world'): Box {
    const toSpace = space === 'world' ? this.matrix : matrix.of(this);
    return box.around(box.corners(this.rect).map(p => matrix.apply(toSpace, p)));
  }

  /** The upright rectangle in the world around it and all its active descendants. */
  worldBox(): Box {
    const points: Point[] = [];
    collectCorners(this, this.above ? this.above.matrix : identity, points);
    return points.length ? box.around(points) : { ...this.toWorld(), width: 0, height: 0 };
  }

  // ---- order

  /** Siblings are drawn by this number, then by their place in the child list. */
  get zIndex() {
    return this.z;
  }
  set zIndex(z: number) {
    if (z === this.z) return;
    this.z = z;
    this.above?.changed();
  }

  /** The place in the child list: 0 is the back, beyond the end is the front, a negative one counts from the end. */
  get index() {
    return this.above ? this.above.children.indexOf(this) : 0;
  }
  set index(place: number) {
    if (this.above) insert(this.above.children as Node[], this, place);
    this.above?.changed();
  }

  /** The children from back to front. */
  get drawn(): readonly Node[] {
    if (!this.order) {
      const plain = this.children.every(child => child.z === 0);
      this.order = plain ? this.children : [...this.children].sort((a, b) => a.z - b.z);
    }
    return this.order;
  }

  // ---- tree

  /** Adds a child, keeping its local values; all its load and enable steps have run when this returns. */
  addChild<N extends Node>(child: N, place = Number.POSITIVE_INFINITY): N {
    if (!this.life.valid || !child.life.valid || child === (this as Node) || child.isAncestorOf(this)) return child;
    child.above?.unlink(child);
    insert(this.children as Node[], child, place);
    child.above = this;
    this.changed();
    settleUnder(this, child);
    return child;
  }

  /** Moves to another parent; `stay` keeps its place, angle and size on the screen. */
  moveTo(parent: Node, { stay = false, place = Number.POSITIVE_INFINITY } = {}) {
    if (stay) Object.assign(this, matrix.place(matrix.join(matrix.back(parent.matrix), this.matrix)));
    parent.addChild(this, place);
  }

  /** Detaches the node without destroying it; everything on it pauses until it is added again. */
  removeFromParent() {
    if (!this.above) return;
    this.above.unlink(this);
    this.above = null;
    settleOut(this);
  }

  private changed() {
    this.order = null;
    this.changes++;
  }

  private unlink(child: Node) {
    const all = this.children as Node[];
    const at = all.indexOf(child);
    if (at >= 0) all.splice(at, 1);
    this.changed();
  }

  isAncestorOf(other: Node): boolean {
    for (let node = other.above; node; node = node.above) if (node === this) return true;
    return false;
  }

  /** A child by index, or the first child of that name. */
  child(which: number | string): Node | null {
    return (typeof which === 'number' ? this.children[which] : this.children.find(c => c.name === which)) ?? null;
  }

  /** A descendant by a path of names joined by "/". */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.child(name) ?? null;
    return node;
  }

  /** This node and all its descendants, from back to front. */
  all(found: Node[] = []): Node[] {
    found.push(this);
    for (const child of this.children) child.all(found);
    return found;
  }

  /** Destroys the node at the end of the frame; until then its position can be read. */
  destroy() {
    destroyNode(this);
  }

  destroyChildren() {
    for (const child of [...this.children]) child.destroy();
  }

  // ---- components

  /** The first component that matches a class, a class name or an index; null when there is none. */
  get<C extends Component>(which: Class<C>): C | null;
  get(which: string | number): Component | null;
  get(which: Class<Component> | string | number): Component | null {
    if (typeof which === 'number') return this.components[which] ?? null;
    const fits =
      typeof which === 'string' ? (c: Component) => isKind(c, byName(which)) : (c: Component) => c instanceof which;
    return this.components.find(c => c.life.valid && fits(c)) ?? null;
  }

  /** All components of a class on this node and its descendants. */
  getAll<C extends Component>(which: Class<C>): C[] {
    return this.all().flatMap(node => node.components.filter((c): c is C => c instanceof which));
  }

  /** Adds a component at run time; it loads at once when the node is live. */
  addComponent<C extends Component>(type: new () => C, fields: Partial<C> = {}): C {
    const component = Object.assign(new type(), fields);
    component.life.described = Object.keys(fields);
    this.pushComponent(component);
    component.fitNode?.();
    loadComponent(component);
    return component;
  }

  /** For the scene builder: adds a component that loads when the node becomes live. */
  pushComponent(component: Component) {
    component.node = this;
    (this.components as Component[]).push(component);
    this.changes++;
  }

  removeComponent(component: Component) {
    const at = this.components.indexOf(component);
    if (at >= 0) (this.components as Component[]).splice(at, 1);
    this.changes++;
  }

  // ---- touches and tweens

  /** Adds a touch handler. The target is its `this`, and the key by which `off` removes handlers. */
  on(phase: TouchPhase, handler: TouchHandler, target?: unknown, once = false) {
    addHandler(this, phase, handler, target, once);
  }

  /** Removes one handler, or all of a target, or all there are. */
  off(which?: { phase?: TouchPhase; handler?: TouchHandler; target?: unknown }) {
    dropHandlers(this, which ?? {});
  }

  /** Ends all tweens of its own values and of its components' fields, waits included. */
  stopTweens() {
    stopTweens(this);
  }
}

function insert(list: Node[], node: Node, place: number) {
  const at = list.indexOf(node);
  if (at >= 0) list.splice(at, 1);
  const from = place < 0 ? Math.max(0, list.length + 1 + place) : Math.min(place, list.length);
  list.splice(from, 0, node);
}

function collectCorners(node: Node, above: Matrix, points: Point[]) {
  const own = matrix.join(above, matrix.of(node));
  if (node.width || node.height) for (const p of box.corners(node.rect)) points.push(matrix.apply(own, p));
  for (const child of node.children) if (child.active) collectCorners(child, own, points);
}
