/*
 * Tests stories 01_48 to 01_51 for timing, limits of movement and moves that may count only once.
 * Most checks go through real gestures, but the timing test hooks into the story's callbacks and
 * the wiping test calls the daub's callback itself. Several tests make a move that falls short
 * first and then go on in the same level, so they also show that a failed try does no harm.
 */
import { expect, test } from 'vitest';
import { time } from '../../../src/engine';
import suit from '../../../src/levels/stories/01_48/vantu_kel_level-story01_48';
import birthday from '../../../src/levels/stories/01_49/vantu_kel_level-story01_49';
import bench from '../../../src/levels/stories/01_50/vantu_kel_level-story01_50';
import home from '../../../src/levels/stories/01_51/vantu_kel_level-story01_51';
import { drag, lift, press, slide, tap } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

test('the cream lands after 1.1 s and is noticed after 5.1 s, however often the bird is tapped', async () => {
  const level = await openLevel(suit);
  const seconds = { landed: 0, noticed: 0 };
  const start = time.frame;
  const now = () => (time.frame - start) / 60;
  level.root.get(LevelStory)!.onSkeletonAnimChangeCallBack = (_, name) => {
    if (name === 'anim_face_surprise1_123') seconds.noticed = now();
  };
  // Overwritten on every frame in which the skin is still whiteSuit, so it ends up holding the
  // last moment before the cream changes it.
  level.onFrame = () => void (skinOf(level, 'role3') === 'whiteSuit' && (seconds.landed = now()));
  await level.play(tap('bird'), tap('bird'));
  expect(await isWon(level)).toBe(true);
  // A precision of 0.7 allows a difference of 10^-0.7 / 2, about 0.1 s. A second tap that
  // restarted the scene would shift these times if it came later than that.
  expect(seconds).toEqual({ landed: expect.closeTo(1.1, 0.7), noticed: expect.closeTo(5.1, 0.7) });
  expect(level.get('bird').active).toBe(false);
});

test('the squeegee keeps to its box, and exactly 80 % is not clean', async () => {
  const level = await openLevel(birthday);
  const tool = level.get('item0');
  // The finger stays down until the lift in the next play, so both slides belong to one grip. Each
  // aims beyond the box, and the tool must stop at its edge on both axes.
  await level.play(press('item0'), slide(1, [360, -600]));
  expect(tool.position).toEqual({ x: 250, y: -420 });
  await level.play(slide(1, [-360, 500]), lift());
  expect(tool.position).toEqual({ x: -250, y: 190 });
  const daub = level.get('daub0').get(Daub)!;
  // Calls the callback directly, because rubbing could hardly hit a share of exactly 0.8. The
  // limit itself must not win; 0.81 must.
  daub.onDaubCallBack!({ x: 0, y: 0 }, 0.8);
  expect(level.takesMoves()).toBe(true);
  expect(await isWon(level)).toBe(false);
  daub.onDaubCallBack!({ x: 0, y: 0 }, 0.81);
  expect(await isWon(level)).toBe(true);
});

test('a coat comes off beyond 100 px, stays off, and both are needed', async () => {
  const level = await openLevel(bench);
  const pull = (role: string, up: number) => {
    // The position is read anew for every pull, and the grip is 200 px above the role's origin.
    const { x, y } = level.get(role);
    return level.play(drag([x, y + 200], { by: [0, up] }));
  };
  await pull('role1', 99);
  await pull('role2', 99);
  expect(skinOf(level, 'role1')).toBe('moren');
  expect(skinOf(level, 'role2')).toBe('a');
  // The first pull takes the coat off. The two after it must neither put it back on nor stand in
  // for the coat of role2.
  for (const up of [101, 101, 10]) await pull('role1', up);
  expect(skinOf(level, 'role1')).toBe('neiyi');
  expect(await isWon(level)).toBe(false);
  await pull('role2', 101);
  expect(await isWon(level)).toBe(true);
});

test.each([
  [199, true],
  [201, false],
])('the leaf, let go %i px from the flowers: won is %s', async (off, wins) => {
  const level = await openLevel(bench, { step: 2 });
  const [leaf, bed] = [level.get('leaf on the bench'), level.get('bed')];
  await level.play(drag('leaf on the bench', { by: [bed.x + off - leaf.x, bed.y - leaf.y] }));
  expect(level.get('carried leaf').active).toBe(wins);
  // The leaf on the bench is hidden by its opacity, not switched off, so `active` would say
  // nothing here.
  expect(leaf.opacity).toBe(wins ? 0 : 255);
  expect(await isWon(level)).toBe(wins);
});

test('the bench is free in the last stage; who misses it goes back, and both must sit', async () => {
  const level = await openLevel(bench, { step: 3 });
  const shown = () => ['role1', 'role2', 'role3', 'role4'].filter(role => level.get(role).active);
  const stood = level.get('role2').position;
  expect(level.get('leaf on the bench').active).toBe(false);
  // The miss comes first: role2 must be back in place even though role1 sits down right
  // afterwards.
  await level.play(drag('role2', { by: [-40, 0] }), drag('role1', { by: [200, 0] }));
  expect(level.get('role2').position).toEqual(stood);
  expect(await isWon(level)).toBe(false);
  expect(shown()).toEqual(['role2', 'role3']);
  await level.play(drag('role2', { by: [-200, 0] }));
  expect(await isWon(level)).toBe(true);
  // Sitting down swaps nodes: role3 appears when role1 goes, and role4 when role2 goes.
  expect(shown()).toEqual(['role3', 'role4']);
});

test('the gate opens at a tap, and the panel goes when the story resumes', async () => {
  const level = await openLevel(home);
  const shown = () => ['closed gate', 'open gate', 'GameUI01_51_01'].filter(name => level.get(name).active);
  await level.play(tap('house'));
  expect(shown()).toEqual(['open gate', 'GameUI01_51_01']);
  // Long enough for the story to resume, which hides the panel but must leave the gate open.
  await level.wait(1.5);
  expect(shown()).toEqual(['open gate']);
});
