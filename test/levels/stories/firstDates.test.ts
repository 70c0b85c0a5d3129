/*
 * Covers stories 01_16 to 01_18: how near a dragged thing must be let go, what a wrong line leads
 * to, and which taps count. Distances are measured from the nodes' current positions, with one
 * value just inside the limit and one just outside.
 */
import { expect, test } from 'vitest';
import coat from '../../../src/levels/stories/01_16/vantu_kel_level-story01_16';
import picnic, { solve as picnicMoves } from '../../../src/levels/stories/01_17/vantu_kel_level-story01_17';
import prince from '../../../src/levels/stories/01_18/vantu_kel_level-story01_18';
import { drag, shown, stroke, tap, until, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf, untilReplayed, winBy } from './storyChecks';

test.each([
  [99, true, 'a_baoshou'],
  [101, false, 'a_moren'],
])("the coat, let go %i px from Minnow's chest: won is %s", async (off, wins, bunsSkin) => {
  const level = await openLevel(coat);
  const { x, y } = level.get('role1');
  // The goal lies 211 px above the origin of role1, and the limit falls between 99 and 101 px
  // sideways from it.
  await level.play(drag('role3', { to: [x + off, y + 211] }));
  expect(await isWon(level)).toBe(wins);
  expect(level.get('coat').active).toBe(false);
  expect(skinOf(level, 'role3')).toBe(bunsSkin);
});

test('the melon on the cake replays the stage, a second line comes too late, and a roof then wins', async () => {
  const level = await openLevel(picnic, { step: 2 });
  const melon = level.get('melon');
  expect(level.get('bareheaded scarecrow').active).toBe(true);
  await level.play(stroke([-300, 200], [-200, 200]), stroke([-60, -200], [140, -200]));
  await untilReplayed(level);
  // Three idle seconds would expose a melon that starts to fall again before a new line is drawn.
  await level.wait(3);
  expect(melon).toMatchObject({ x: expect.closeTo(40, 0), y: expect.closeTo(320, 0) });
  await winBy(level, picnicMoves[2]);
});

test('a clue counts once', async () => {
  const level = await openLevel(prince);
  await level.play(tap('touchHead'), tap('touchHead'));
  expect(await isWon(level)).toBe(false);
  await level.play(tap('touchEye'));
  expect(await isWon(level)).toBe(true);
});

// Three questions with two answers each give these 2 × 2 × 2 = 8 ways, and every one must end in a
// win.
test.each(['000', '001', '010', '011', '100', '101', '110', '111'])('the questions %s unmask the prince', async way => {
  const level = await openLevel(prince, { step: 2 });
  for (const choice of way) {
    await level.play(until(shown(`choice ${choice}`)), wait(0.1));
    // Reads the flag at once, since the waiting isWon would let nine seconds pass with the
    // question still open.
    expect(level.isWon).toBe(false);
    await level.play(tap(`choice ${choice}`));
  }
  expect(await isWon(level)).toBe(true);
});

test.each([
  [3, 'magnifer', 68, true],
  [3, 'magnifer', 69, false],
  [4, 'trashNode', 149.9, true],
  [4, 'trashNode', 151, false],
])('stage %i: %s, let go %d px off: won is %s', async (step, thing, off, wins) => {
  const level = await openLevel(prince, { step });
  const fibs = level.get('role2');
  // In stage 4 the goal is 295 units above the origin of role2, multiplied by its scale so that it
  // fits the figure's size.
  const { x, y } = step === 3 ? level.get('photoPlace') : { x: fibs.x, y: fibs.y + 295 * fibs.scaleY };
  await level.play(drag(thing, { to: [x - off, y] }));
  expect(await isWon(level)).toBe(wins);
});
