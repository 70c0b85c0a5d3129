/*
 * Checks the three stages: tapping ants, dragging the coat and washing it with the brush. Besides
 * the outcome, the tests read the kill count and the recorded rubbing path, which show whether a
 * touch was counted at all.
 */
import { expect, test } from 'vitest';
import { vantu_kel_level_story01_28 } from '../../../src/levels/stories/01_28/vantu_kel_level-story01_28';
import { drag, rub, tap } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { expectRadius, isWon } from './storyChecks';

test('the coat goes home from just outside its radius, and wins just inside', async () => {
  const level = await openLevel('-story01_28', { step: 2 });
  await expectRadius(level, 'role2', 170, off => drag('role2', { to: [-190, -200 + off] }));
});

test('an ant counts once, and the others run on', async () => {
  const level = await openLevel('-story01_28');
  const script = level.root.get(vantu_kel_level_story01_28)!;
  const [first, ...others] = level.get('ants').children;
  // The new name lets both taps aim at this very ant, and with the others switched off the second
  // tap cannot hit a neighbour and raise the count.
  first!.name = 'first ant';
  for (const ant of others) ant.active = false;
  await level.play(tap('first ant'), tap('first ant'));
  expect(script.killNum).toBe(1);
  const before = others[0]!.position;
  others[0]!.active = true;
  await level.wait(0.1);
  expect(others[0]!.position).not.toEqual(before);
});

test('only the brush washes the coat', async () => {
  const level = await openLevel('-story01_28', { step: 3 });
  await level.play(drag([-100, -100], { by: [150, -150] }));
  // An empty path proves that the bare finger left no trace, not merely that it rubbed too little
  // to win.
  expect(level.get('daub').get(Daub)!.pathList.size).toBe(0);
  await level.play(rub('daub', { with: 'brush', gap: 60 }));
  expect(await isWon(level)).toBe(true);
});
