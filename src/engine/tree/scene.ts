import { ButtonCall } from '../touch/button';
import type { Touch } from '../touch/handlers';
import type { Class, Component } from './component';
import { Node } from './node';

type NodeProps = Partial<
  Pick<
    Node,
    | 'x'
    | 'y'
    | 'angle'
    | 'scale'
    | 'scaleX'
    | 'scaleY'
    | 'width'
    | 'height'
    | 'anchorX'
    | 'anchorY'
    | 'opacity'
    | 'color'
    | 'zIndex'
    | 'group'
    | 'active'
    | 'touchesGoThrough'
  >
>;
export type Place = NodeProps;

/** The description of a node. */
export interface NodeSpec {
  readonly name: string;
  readonly props: NodeProps;
  readonly parts: readonly PartSpec[];
  readonly children: readonly NodeSpec[];
  /** Overrides for single pieces of this description, for a prefab nested in another one. */
  readonly changes?: ReadonlyMap<NodeSpec | PartSpec, object>;
}

/** The description of a component. Its fields are untyped, so that a subclass fits where its base is wanted. */
export interface PartSpec<C extends Component = Component> {
  readonly type: new () => C;
  readonly fields: object;
}

/** A value that a field holds unchanged: a picture, a sound, a clip, another prefab. */
export abstract class Asset {
  protected readonly asset = true;
}

/** A description that a component makes instances of. */
export class Prefab extends Asset {
  constructor(readonly spec: NodeSpec) {
    super();
  }
}

declare const fromNode: unique symbol;
/** A component in a field that `needs` it. */
export type Held<C> = C & { readonly [fromNode]?: true };

/** A placeholder in a field until the scene is wired. */
class Need {
  constructor(readonly type: Class<Component>) {}

  /** Replaces the nodes among the wired values by their components. */
  pickFrom(wired: unknown, where: string): unknown {
    if (Array.isArray(wired)) return wired.map((each, i) => this.pickFrom(each, `${where}[${i}]`));
    if (!(wired instanceof Node)) return wired;
    const found = wired.get(this.type);
    if (!found) throw new Error(`${where}: "${wired.name}" has no ${this.type.name}`);
    return found;
  }
}

/** Declares a component field that a scene fills with the node that holds one: `face = needs(Sprite)`. */
export const needs = <C extends Component>(type: Class<C>) => new Need(type) as unknown as Held<C>;
/** Like `needs`, for a list of nodes. */
export const needsAll = <C extends Component>(type: Class<C>) => new Need(type) as unknown as Held<C>[];

/** What a scene writes for a field of type V. */
export type Given<V> = V extends Node
  ? NodeSpec | (() => NodeSpec)
  : V extends Component
    ? PartSpec<V> | (() => PartSpec<V>) | (typeof fromNode extends keyof V ? Given<Node> : never)
    : V extends Asset | ButtonCall
      ? V
      : V extends abstract new (
            ...args: never[]
          ) => unknown
        ? V
        : V extends object
          ? { [K in keyof V]: Given<V[K]> }
          : V;

type Thing = Node | Component | Asset;
type IsThing<V> = [V] extends [Thing | readonly Thing[]] ? true : false;
type Settable<C> = {
  [K in keyof C]-?: K extends keyof Component
    ? never
    : NonNullable<C[K]> extends (...args: never[]) => unknown
      ? never
      : K;
}[keyof C];
type Needed<C> = { [K in Settable<C>]: IsThing<C[K]> extends true ? K : never }[Settable<C>];

/** Reference fields are required unless marked `?` or `| null`; plain values default to the class's initial value. */
export type Fields<C> = { [K in Needed<C>]: Given<C[K]> } & { [K in Exclude<Settable<C>, Needed<C>>]?: Given<C[K]> };
// biome-ignore lint/complexity/noBannedTypes: asks whether nothing at all would do
type Rest<C> = {} extends Fields<C> ? [fields?: Fields<C>] : [fields: Fields<C>];

export const part = <C extends Component>(type: new () => C, ...[fields]: Rest<NoInfer<C>>): PartSpec<C> => ({
  type,
  fields: fields ?? {},
});

const partsIn = ({ parts, children }: NodeSpec): PartSpec[] => [...parts, ...children.flatMap(partsIn)];

/** The component of a class on a node that is described already, or the first one inside it, such as a button's label. */
export function partOf<C extends Component>(spec: NodeSpec, type: Class<C>): PartSpec<C> {
  const found = partsIn(spec).find(
    piece => (piece.type as Class<Component>) === type || piece.type.prototype instanceof type,
  );
  if (!found) throw new Error(`"${spec.name}" has no ${type.name}`);
  return found as PartSpec<C>;
}

const isPart = (inside: NodeSpec | PartSpec): inside is PartSpec => 'type' in inside;

export const node = (name: string, props: NodeProps = {}, ...inside: (NodeSpec | PartSpec)[]): NodeSpec => ({
  name,
  props,
  parts: inside.filter(isPart),
  children: inside.filter((i): i is NodeSpec => !isPart(i)),
});

/** Nests a prefab in another one, with overrides for its root and for single pieces in it. */
export function nested(
  spec: NodeSpec,
  props: NodeProps = {},
  ...changes: ([NodeSpec, NodeProps] | [PartSpec, object])[]
): NodeSpec {
  return { ...spec, props: { ...spec.props, ...props }, changes: new Map<NodeSpec | PartSpec, object>(changes) };
}

type HandlerOf<C> = {
  [K in keyof C]-?: K extends keyof Component
    ? never
    : NonNullable<C[K]> extends (touch: Touch, text: string) => void
      ? K
      : never;
}[keyof C];

/** What a button does: a handler of the nearest component of that class on the way up. */
export const call = <C extends Component>(type: new () => C, handler: HandlerOf<C>, text = '') =>
  new ButtonCall(type, handler, text);

class Builder {
  private readonly made = new Map<unknown, unknown>();
  private readonly twice = new Set<unknown>();
  private readonly parts: [Component, PartSpec][] = [];

  constructor(
    private readonly outer: Builder | null,
    private readonly changes: ReadonlyMap<unknown, object> = new Map(),
  ) {}

  node(spec: NodeSpec): Node {
    const made = new Node(spec.name);
    this.keep(spec, made);
    Object.assign(made, spec.props, this.changes.get(spec));
    for (const piece of spec.parts) {
      const component = new piece.type();
      made.pushComponent(component);
      this.keep(piece, component);
      this.parts.push([component, piece]);
    }
    for (const child of spec.children) {
      if (!child.changes) {
        made.addChild(this.node(child));
        continue;
      }
      const inner = new Builder(this, child.changes);
      made.addChild(inner.node(child));
      inner.wireAll();
      for (const [piece, it] of inner.made) this.keep(piece, it);
    }
    return made;
  }

  wireAll() {
    for (const [component, piece] of this.parts) {
      const fields = { ...piece.fields, ...this.changes.get(piece) };
      component.life.described = Object.keys(fields);
      for (const [key, value] of Object.entries(fields)) {
        const own = component as unknown as Record<string, unknown>;
        const where = `${component.node.path} (${component.name}).${key}`;
        const [declared, wired] = [own[key], this.wire(value, where)];
        own[key] = declared instanceof Need ? declared.pickFrom(wired, where) : wired;
      }
      component.fitNode?.();
    }
  }

  private keep(spec: unknown, it: unknown) {
    if (this.made.has(spec)) this.twice.add(spec);
    this.made.set(spec, it);
  }

  private wire(given: unknown, where: string): unknown {
    // an arrow function names something that is described further down; a class is a value
    const value = typeof given === 'function' && !given.prototype ? given() : given;
    if (this.twice.has(value)) throw new Error(`${where}: stands in the scene more than once`);
    if (this.made.has(value)) return this.made.get(value);
    if (isSpec(value)) {
      if (this.outer) return this.outer.wire(value, where);
      throw new Error(`${where}: is no part of this scene`);
    }
    if (Array.isArray(value)) return value.map((each, i) => this.wire(each, `${where}[${i}]`));
    if (isPlainObject(value)) {
      return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, this.wire(each, `${where}.${key}`)]));
    }
    return value;
  }
}

/** A plain object, and no instance of any class. */
export const isPlainObject = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype;

const isSpec = (value: unknown) =>
  !!value &&
  typeof value === 'object' &&
  (('type' in value && 'fields' in value) || ('props' in value && 'children' in value && 'parts' in value));

/** Makes a tree from a description: first all nodes and components, then their fields, wired by identity. */
export function instantiate(from: NodeSpec | Prefab): Node {
  const spec = from instanceof Prefab ? from.spec : from;
  const builder = new Builder(null, spec.changes);
  const made = builder.node(spec);
  builder.wireAll();
  return made;
}
