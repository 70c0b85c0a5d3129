import { ButtonCall } from '../touch/button';
import { Component } from './component';
import { Node } from './node';
import { Asset, isPlainObject } from './scene';

type Loose = Record<string, unknown>;

/** Callbacks and a component's private state can't be shared; the copy makes its own. */
function isPlain(value: unknown): boolean {
  if (typeof value === 'function') return false;
  if (!value || typeof value !== 'object') return true;
  if (Array.isArray(value)) return value.every(isPlain);
  if (isPlainObject(value)) return Object.values(value).every(isPlain);
  return [Node, Component, Asset, ButtonCall].some(type => value instanceof type);
}

const plainOf = (values: object) => Object.entries(values).flatMap(([key, value]) => (isPlain(value) ? key : []));

/** The names of the fields that are copied. */
function valuesOf(thing: Node | Component): string[] {
  if (thing instanceof Node) return ['active', ...plainOf(thing.values)];
  const { node, life, ...values } = thing;
  const all = (thing.constructor as typeof Component).copiesAll;
  return ['name', 'enabled', ...(all ? plainOf(values) : life.described)];
}

/**
 * Clones a node with all its descendants in their current state. References into the
 * original then point into the copy. Scripts begin anew with the values of their described fields.
 */
export function copy(original: Node): Node {
  const made = new Map<unknown, Node | Component>();

  const build = (node: Node): Node => {
    const twin = new Node();
    made.set(node, twin);
    for (const component of node.components) {
      if (!component.isValid) continue;
      const other = new (component.constructor as new () => Component)();
      other.life.described = component.life.described;
      twin.pushComponent(other);
      made.set(component, other);
    }
    for (const child of node.children) if (child.isValid && !child.built) twin.addChild(build(child));
    return twin;
  };

  const take = (value: unknown): unknown => {
    const twin = made.get(value);
    if (twin) return twin;
    if (Array.isArray(value)) return value.map(take);
    if (isPlainObject(value)) return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, take(each)]));
    return value;
  };

  const root = build(original);
  for (const [from, to] of made) {
    for (const key of valuesOf(from as Node)) (to as unknown as Loose)[key] = take((from as unknown as Loose)[key]);
  }
  for (const twin of made.values()) if (twin instanceof Component) twin.fitNode?.();
  return root;
}
