/*
 * Pins down, for stories 01_34 to 01_37, how far a move must go before a stage accepts it. Each
 * test opens its own level, plays gestures on it and reads back positions, skins or the win. Moves
 * within one test share that level, so their order matters: each starts from what the last one
 * left. A false isWon comes only after nine seconds of waiting, so the story has had time to
 * settle before the next move.
 */
import { expect, test } from 'vitest';
import ducks from '../../../src/levels/stories/01_34/vantu_kel_level-story01_34';
import chase from '../../../src/levels/stories/01_35/vantu_kel_level-story01_35';
import pencil, { solve as drawings } from '../../../src/levels/stories/01_36/vantu_kel_level-story01_36';
import library from '../../../src/levels/stories/01_37/vantu_kel_level-story01_37';
import { drag, pointOn, stroke, tap } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

// The rows run on one level and add up: 45 + 200 = 245, then 245 + 134 = 379, then 379 + 8 = 387,
// which snaps to 400. The box sits at minus the length, so negative pulls lengthen the barrier.
test('the barrier is as long as its box is pulled, and snaps in near its end', async () => {
  const level = await openLevel(ducks);
  for (const [pull, length, wins] of [
    [100, 45, false],
    [-200, 245, false],
    [-134, 379, false],
    [-8, 400, true],
  ] as const) {
    await level.play(drag('barrier/box', { by: [30, pull] }));
    expect(-level.get('barrier/box').y).toBeCloseTo(length, 0);
    expect(level.get('strip').height).toBeCloseTo(length, 0);
    expect(await isWon(level)).toBe(wins);
  }
});

test.each([
  [1, 'peel', 'peel spot', 0, 150],
  [2, 'lid', 'lid end', 0, 180],
  [3, 'disguise', 'role1', 150, 180],
])(
  'ring chase %i: the %s goes home from outside its reach, and wins from inside',
  async (step, name, to, up, reach) => {
    const level = await openLevel(chase, { step });
    const [thing, target] = [level.get(name), level.get(to)];
    const home = thing.position;
    // Drops the thing `off` px to the left of its target. The distance is counted from `home`, so
    // the second drop only lands right if the first miss really sent the thing back.
    const dropAt = (off: number) => level.play(drag(name, { by: [target.x - off - home.x, target.y + up - home.y] }));
    expect(level.get('peel').active).toBe(step === 1);
    await dropAt(reach + 0.5);
    expect(await isWon(level)).toBe(false);
    expect(thing.position).toEqual(home);
    await dropAt(reach - 1);
    expect(await isWon(level)).toBe(true);
  },
);

test('the drain cover only slides sideways, and a long push wins too', async () => {
  const level = await openLevel(chase, { step: 2 });
  // A win here shows that neither the vertical part of the pull nor its length counts against the
  // player.
  await level.play(drag('lid', { by: [390, 400] }));
  expect(await isWon(level)).toBe(true);
});

test('half an outline is not enough, a stray line wipes it, and a whole one wins', async () => {
  const level = await openLevel(pencil, { step: 3 });
  await level.play(stroke([15, 315], [265, 315], [320, 130]), stroke([15, 315], [-330, 315]));
  await level.play(stroke([230, 110], [50, 110], [-40, 130], [10, 300]));
  expect(await isWon(level)).toBe(false);
  // The full solution has to win from a blank sheet, because the stray line has wiped the half
  // outline.
  await level.play(...drawings[3]);
  await level.wait(0.5);
  expect(level.root.get(LevelStory)!.imgRight!.map(mark => mark.active)).toEqual([false, true]);
  expect(skinOf(level, 'role4')).toBe('mafia');
  expect(await isWon(level)).toBe(true);
});

test('a tyre bursts once', async () => {
  const level = await openLevel(pencil, { step: 2 });
  await level.play(tap('tyre 1'), tap('tyre 1'));
  const chassis = level.root.find('Scene（场景）/background（背景）/road/car/chassis')!;
  // Exactly one burst may show: a second tap on the same tyre must not be credited to the other.
  expect(['tyre 0', 'tyre 1'].filter(tyre => chassis.find(`${tyre}/burst`)!.active)).toEqual(['tyre 1']);
  expect(await isWon(level)).toBe(false);
  await level.play(tap('tyre 0'));
  expect(await isWon(level)).toBe(true);
});

test('the lens stays where it is let go, over a picture that stands still', async () => {
  const level = await openLevel(library);
  const { x, y } = level.get('biscuit');
  await level.play(drag('lens', { to: [x - 151, y] }));
  expect(await isWon(level)).toBe(false);
  expect(level.get('lens').x).toBeCloseTo(x - 151);
  // Compared in world coordinates, so that a shift of a parent node cannot hide a movement of the
  // picture.
  expect(level.get('bitten book').toWorld().x).toBeCloseTo(level.get('biscuit').toWorld().x);
  await level.play(drag('lens', { by: [10, 0] }));
  expect(await isWon(level)).toBe(true);
});

test('the bookcase only goes right, and can still be reached just before it gives way', async () => {
  const level = await openLevel(library, { step: 2 });
  const shelves = level.get('bookcase');
  const push = (by: number) => level.play(drag(pointOn('bookcase', -280, 0), { by: [by, 0] }));
  await push(-100);
  expect(shelves.x).toBe(270);
  // From 270 this leads to 599, which is not enough; the next 20 px pass the limit, and the
  // bookcase runs on to 720 by itself.
  await push(329);
  expect(await isWon(level)).toBe(false);
  await push(20);
  await level.wait(0.5);
  expect(shelves.x).toBe(720);
  expect(await isWon(level)).toBe(true);
});
