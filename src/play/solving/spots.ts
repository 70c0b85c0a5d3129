import { type Box, box, Component, Node, type Point, point, type Size } from '#engine';
import { onScreen } from '../gestures/space';
import type { Sign, Spot } from './moves';
import { opacityOf } from './watching';

/** The first live node of a name, or by a path of names, anywhere below; "a > b" is a b anywhere inside an a. */
export function findNode(root: Node, name: string): Node | null {
  const [outer, ...inner] = name.split(' > ');
  if (inner.length) {
    const around = findNode(root, outer!);
    return around && findNode(around, inner.join(' > '));
  }
  const [first, ...rest] = name.split('/');
  for (const node of root.all()) {
    if (node.name !== first || !node.isLive) continue;
    const found = rest.length ? node.find(rest.join('/')) : node;
    if (found) return found;
  }
  return null;
}

/** Follows a path such as "cards.0.twin" from the first script of the level that has its first field. */
function readField(root: Node, path: string): unknown {
  const keys = path.split('.');
  const script = root.getAll(Component).find(component => keys[0]! in component);
  if (!script) throw new Error(`the moves speak of the field "${keys[0]}", which no script has`);
  return keys.reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], script);
}

/** The node that a spot means as a whole; null for a point. */
export function nodeAt(root: Node, spot: Spot): Node | null {
  if (typeof spot === 'string') return findNode(root, spot);
  const value = 'field' in spot && readField(root, spot.field);
  return value instanceof Component ? value.node : value instanceof Node ? value : null;
}

/** The box around a node's own rectangle on the screen. */
export const boxOnScreen = (node: Node): Box => box.around(box.corners(node.rect).map(at => onScreen(node, at)));

/** A spot that is a point, with the node in whose space it lies. */
function pointAt(root: Node, spot: Spot): [Node | null, Point] | null {
  if (typeof spot === 'string') return null;
  if ('on' in spot) return [findNode(root, spot.on), { x: spot.at[0], y: spot.at[1] }];
  if (!('field' in spot)) return [root, { x: spot[0], y: spot[1] }];
  const value = readField(root, spot.field) as Point | undefined;
  return Number.isFinite(value?.x) ? [root, value!] : null;
}

function lookFor(root: Node, spot: Spot): (Point & Size) | null {
  const node = nodeAt(root, spot);
  if (node) {
    const seen = boxOnScreen(node);
    return { ...seen, ...box.centre(seen) };
  }
  const [space, at] = pointAt(root, spot) ?? [];
  return space && at ? { ...onScreen(space, at), width: 0, height: 0 } : null;
}

/** Where a spot of a level is on the screen: its middle, and the size of a node's own rectangle. */
export function seenAt(root: Node, spot: Spot): Point & Size {
  const seen = lookFor(root, spot);
  if (!seen) throw new Error(`the moves speak of ${JSON.stringify(spot)}, which is not there`);
  return seen;
}

/** Whether the scene shows a sign at this moment. */
export function showsSign(root: Node, sign: Exclude<Sign, string>): boolean {
  if ('gone' in sign) return !showsSign(root, { shown: sign.gone });
  if ('shown' in sign) {
    const node = findNode(root, sign.shown);
    return !!node?.isLive && opacityOf(node) > 0 && node.scaleX !== 0;
  }
  if ('near' in sign) {
    const [a, b] = sign.near.map(spot => lookFor(root, spot));
    return !!a && !!b && point.distance(a, b) <= sign.within;
  }
  const value = readField(root, sign.field);
  return sign.is === undefined ? !!value : value === sign.is;
}
