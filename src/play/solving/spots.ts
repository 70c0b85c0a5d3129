import { box, cameraOf, matrix, type Node, type Point, type Size, viewOf } from '#engine';
import type { Spot } from './moves';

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

/** Where a spot of a level is seen: the middle and the size of a thing's own rectangle. */
export function seenAt(root: Node, spot: Spot): Point & Size {
  const node = typeof spot === 'string' ? findNode(root, spot) : root;
  if (!node) throw new Error(`the moves speak of "${spot}", which is not there`);
  const view = viewOf(cameraOf(node));
  if (typeof spot !== 'string')
    return { ...matrix.apply(view, root.toWorld({ x: spot[0], y: spot[1] })), width: 0, height: 0 };
  const seen = box.around(box.corners(node.rect).map(p => matrix.apply(view, node.toWorld(p))));
  return { ...seen, ...box.centre(seen) };
}
