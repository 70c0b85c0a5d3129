/*
 * Checks the tolerances of stories 01_26 to 01_28 and what a miss leaves behind. Shared radius
 * cases come first, then single tests for stages with rules of their own: tools, needle, ants and
 * brush. Some misses send the thing home, others leave it lying or replay the stage, and the
 * follow-up move in each test relies on that.
 */
import { expect, test } from 'vitest';
import { Skeleton } from '../../../src/engine';
import emperor from '../../../src/levels/stories/01_26/vantu_kel_level-story01_26';
import lift from '../../../src/levels/stories/01_27/vantu_kel_level-story01_27';
import ants, { vantu_kel_level_story01_28 } from '../../../src/levels/stories/01_28/vantu_kel_level-story01_28';
import { drag, pointOn, rub, tap } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { isWon, skinOf, winBy } from './storyChecks';

// Each row turns a distance from the goal into a drag. For the box, 151 px off means letting go at
// x = 36 and missing, 149 px off means x = 34 and winning.
test.each([
  ['the peel', emperor, 1, 'peel', 150, (off: number) => drag(pointOn('peel', 60, 0), { to: [270, -265 + off] })],
  ['the emperor', emperor, 2, 'role2', 178.6, (off: number) => drag('role2', { by: [260 - off, 300] })],
  ['the prompter', emperor, 3, 'role1', 100, (off: number) => drag('role1', { by: [450 - off, 0] })],
  ['the box', lift, 1, 'held box', 150, (off: number) => drag('held box', { to: [-115 + off, -200] })],
  ['the coat', ants, 2, 'role2', 170, (off: number) => drag('role2', { to: [-190, -200 + off] })],
])('%s goes home from just outside its radius, and wins just inside', async (_, story, step, name, radius, move) => {
  const level = await openLevel(story, { step });
  const thing = level.get(name);
  // Opacity is set to 255 here instead of being read, so a thing that stays faded after the miss
  // fails the test.
  const home = { ...thing.position, opacity: 255, skin: thing.get(Skeleton)?.skin };
  await level.play(move(radius + 1));
  expect(await isWon(level)).toBe(false);
  expect({ ...thing.position, opacity: thing.opacity, skin: thing.get(Skeleton)?.skin }).toEqual(home);
  await level.play(move(radius - 1));
  expect(await isWon(level)).toBe(true);
});

test('a wrong tool replays the stage, the needle comes too late for that try, and wins the next', async () => {
  const level = await openLevel(emperor, { step: 4 });
  expect(level.get('peel').active).toBe(false);
  expect(level.get('role2').zIndex).toBe(1);
  expect(level.get('roles').zIndex).toBe(2);
  // Both taps go out in one batch: the needle is the right tool, but the hammer has already
  // decided this try.
  await level.play(tap('hammer'), tap('needle and thread'));
  expect(await level.within(2, () => !level.get('GameUI01_26_04').active)).toBe(true);
  await level.wait(1.5);
  expect(await level.untilTurn()).toBe(true);
  expect(level.get('hammer').opacity).toBe(100);
  await winBy(level, [tap('needle and thread')]);
});

test('the needle is judged by its tip, and stays where it is let go', async () => {
  const level = await openLevel(emperor, { step: 5 });
  await level.play(drag('needle', { to: [0, -200] }));
  expect(await isWon(level)).toBe(false);
  expect(level.get('needle').y).toBeCloseTo(-200);
  // This drag starts at the spot of the first miss, as the needle does not go home.
  await level.play(drag('needle', { to: [20, -10] }));
  expect(await isWon(level)).toBe(true);
  expect(skinOf(level, 'role2')).toBe('emperor');
});

test('an ant counts once, and the others run on', async () => {
  const level = await openLevel(ants);
  const script = level.root.get(vantu_kel_level_story01_28)!;
  const [first, ...others] = level.get('ants').children;
  first!.name = 'first ant';
  // With the other ants switched off, the second tap cannot hit a neighbour and raise killNum by
  // accident.
  for (const ant of others) ant.active = false;
  await level.play(tap('first ant'), tap('first ant'));
  expect(script.killNum).toBe(1);
  const before = others[0]!.position;
  // An ant switched on again must move within 0.1 s, which shows that the kill has not halted the
  // rest.
  others[0]!.active = true;
  await level.wait(0.1);
  expect(others[0]!.position).not.toEqual(before);
});

test('only the brush washes the coat', async () => {
  const level = await openLevel(ants, { step: 3 });
  await level.play(drag([-100, -100], { by: [150, -150] }));
  // A drag with the bare finger must leave no path at all, not merely too little to win.
  expect(level.get('daub').get(Daub)!.pathList.size).toBe(0);
  await level.play(rub('daub', { with: 'brush', gap: 60 }));
  expect(await isWon(level)).toBe(true);
});
