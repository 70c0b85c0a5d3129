/*
 * Plays a conversation of two bubbles in a level and checks their order, their place and the
 * single report at the end.
 */
import { expect, test } from 'vitest';
import { node, Prefab } from '../../src/engine';
import { converse, Dialogue, dialogue } from '../../src/play/talk';
import { openLevel } from '../levels/openLevel';

test('bubbles speak in turn, stay on the stage and report once', async () => {
  const scene = node(
    'level',
    {},
    dialogue('a', 'Not me!', { x: -300, y: 0 }),
    dialogue('b', 'Nor me.', { x: 0, y: 0 }),
  );
  const level = await openLevel(new Prefab(scene), { ready: false });
  const [a, b] = ['a', 'b'].map(name => level.get(name).get(Dialogue)!) as [Dialogue, Dialogue];
  let ends = 0;
  converse([a, b], () => ends++);
  await level.wait(0.5);
  expect(a.label.text).toBe('Not me!');
  expect(b.node.active).toBe(false);
  expect(ends).toBe(0);
  await level.wait(3);
  expect(a.node.active).toBe(true);
  expect(b.label.text).toBe('Nor me.');
  expect(ends).toBe(1);
  const body = a.node.child('body')!;
  // The first bubble sits at x -300, close to the edge at -375, so its body's left edge is worked
  // out and must stay inside.
  expect(a.node.x + body.x - body.width / 2).toBeGreaterThan(-375);
});
