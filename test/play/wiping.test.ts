/*
 * Draws strokes over a dusty layer and checks which sample points are wiped and when the work
 * counts as done. The helper builds layer and tool under one root and returns a stroke function
 * that takes points in the root's space. A stroke presses at its first point, moves through the
 * rest, lifts at the last and runs the frames, so it has to be awaited before anything is read.
 */
import { expect, test } from 'vitest';
import { Component, fingers, type NodeSpec, node, part, shape } from '../../src/engine';
import { draggable } from '../../src/play/gestures';
import { Daub, wipe, wipeLayer } from '../../src/play/wipe';
import { Run } from '../run';

/** A layer with 8 × 3 sample points at a spacing of 50, and a tool in front of it. */
function open(offsetNode?: (tool: NodeSpec) => NodeSpec) {
  const run = new Run();
  const tool = node('tool', { y: -200, width: 80, height: 80 }, node('tip', { y: 200 }));
  const dust = shape('dust', { width: 400, height: 100 }, { fill: '#888888' });
  const layer = wipeLayer('layer', dust, offsetNode && { offsetNode: offsetNode(tool) });
  const root = run.show(node('root', {}, part(Component), layer, tool));
  const stroke = (...[[x, y], ...rest]: [[number, number], ...[number, number][]]) => {
    let at = root.toWorld({ x, y });
    fingers.down(1, at);
    // The variable keeps the latest point so that the finger lifts where it stopped. With a single
    // point there is no move at all, just a tap.
    for (const [x, y] of rest) fingers.move(1, (at = root.toWorld({ x, y })));
    fingers.up(1, at);
    return run.frames();
  };
  return { script: root.get(Component)!, daub: root.child('layer')!.get(Daub)!, tool: root.child('tool')!, stroke };
}

test('a quick stroke leaves no gap, the share must be exceeded, and a reset keeps the brush', async () => {
  const { script, daub, stroke } = open();
  let done = 0;
  wipe(script, daub, { share: 1 / 3, radius: 50, brush: 25, done: () => done++ });
  await stroke([-190, 0], [199, 0]);
  expect(daub.pathList.size).toBe(8);
  // Eight of 24 samples are exactly the share of 1/3, which isn't enough yet. The two points lie
  // 389 apart, so the stretch between them has to be filled in.
  expect(done).toBe(0);
  daub.reset();
  await stroke([0, 50]);
  expect(daub.pathList.size).toBe(1);
  expect(done).toBe(0);
  await stroke([-190, 0], [199, 0], [199, 40]);
  expect(done).toBe(1);
});

test.each<[string, ((tool: NodeSpec) => NodeSpec) | undefined, number]>([
  ['under the finger', undefined, 0],
  ['at its tip', tool => tool.children[0]!, -200],
])('a dragged tool in front of the layer wipes %s', async (_name, offsetNode, y) => {
  const { script, daub, tool, stroke } = open(offsetNode);
  const wiped: unknown[] = [];
  daub.onDaubCallBack = at => void wiped.push(at);
  tool.on('start', () => {});
  await stroke([0, -200], [100, y]);
  expect(wiped, 'a node that stays put is no tool').toEqual([]);
  draggable(script, tool);
  await stroke([0, -200], [100, y]);
  // Both rows end at the same spot: the finger itself at (100, 0), or the tip 200 above a tool at
  // (100, -200). The press alone reports nothing, even where the tip already rests on the layer.
  expect(wiped).toEqual([{ x: 100, y: 0 }]);
});
