/*
 * Checks that each level's pencil sign marks a place where drawing is possible, and that signs and
 * words of refusal stand where it is not. Both questions are answered by `isFree`, which joins the
 * pen's own ban with the shapes of the ground.
 */
import { expect, test } from 'vitest';
import { ClipPlayer, inPolygon, type Node, type Point, point } from '../../../src/engine';
import { PolygonCollider } from '../../../src/engine/physics';
import { DrawLineBody } from '../../../src/play/lines';
import { tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

/** Points of the world all over a box of a node. */
const pointsIn = (node: Node, [left, right]: [number, number], [bottom, top]: [number, number]): Point[] =>
  Array.from({ length: 66 }, (_, i) =>
    node.toWorld({ x: left + ((right - left) * (i % 11)) / 10, y: bottom + ((top - bottom) * Math.floor(i / 11)) / 5 }),
  );

test.each([
  -349, -350, -351, -352, -353, -354, -356, -357, -358, -359, -360, -361, -362, -363, -364, -365, -396, -398, -399,
])('in %i the pencil draws where one can, and what refuses a line stands elsewhere', async id => {
  const level = await openLevel(id);
  const pen = level.root.getAll(DrawLineBody)[0]!;
  const grounds = level.root.getAll(PolygonCollider).filter(({ node }) => node.name === 'ground');
  // The points of a collider are relative to its offset, so the tested point is brought into the
  // node's space and the offset taken off.
  const isGround = (at: Point) =>
    grounds.some(({ node, points, offset }) => inPolygon(point.sub(node.fromWorld(at), offset), points));
  const isFree = (at: Point) => !pen.getTouchPointIsBan(at) && !isGround(at);

  const pencil = level.get('pencil sign');
  expect(await level.within(5, () => pencil.get(ClipPlayer)!.isPlaying)).toBe(true);
  // `pointsIn` lays a grid of 11 by 6 points, here 16 px and 8 px apart. An empty list means that
  // none of them is barred.
  expect(pointsIn(pencil.child('stroke')!, [0, 160], [-20, 20]).filter(at => !isFree(at))).toEqual([]);

  const signs = level.root.getAll(PolygonCollider).flatMap(({ node }) => node.children);
  for (const sign of [...level.root.children, ...signs].filter(({ name }) => name === 'sign')) {
    const { x, y } = level.root.fromWorld(sign.toWorld());
    await level.play(tap([x, y]));
    // `isFirstDrawEnd` is still true as long as no line has been started.
    expect([pencil.opacity, pen.isFirstDrawEnd]).toEqual([0, true]);
    const words = level.root.child('refusal');
    if (!words?.active) continue;
    const { width, height } = words.child('words')!;
    // The reverse of the pencil's check: no point under the words may be free, or they would hide
    // a place to draw.
    expect(pointsIn(words, [-width / 2, width / 2], [-height / 2, height / 2]).filter(isFree)).toEqual([]);
  }
});
