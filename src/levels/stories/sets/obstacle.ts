import { node, type Point, part } from '#engine';
import { Body, BoxCollider } from '#physics';

/** An unseen box that falling things land on. */
export const obstacle = (name: string, at: Point, width: number, height: number, tag = 0) =>
  node(name, at, part(Body, { kind: 'static' }), part(BoxCollider, { width, height, tag }));
