/*
 * Scripted finger moves are played on levels opened by id, and what the level then shows or
 * decides is compared with an expected result. Cases that end in one outcome word go through the
 * table for testOutcomes; those that depend on node positions, talk bubbles or timing open the
 * level themselves and look at its nodes between moves.
 */
import { expect, test } from 'vitest';
import { vantu_kel_level914 } from '../../../src/levels/drag/outwit/vantu_kel_level914';
import { drag, lift, press, showsWrongMark, slide, tap, wait } from '../../../src/play/solving';
import { inEnglish, openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * No lift at the end: the finger is still down after the wait, so the two road rows differ in
 * nothing but the lift.
 */
const pullRoad = [press('road'), slide(1, [-200, -60]), wait(1)];
/**
 * Going through y -200 first makes the last stretch run straight up column x, so peck(-225) rises
 * to (-225, 60) without crossing the other columns at that height.
 */
const peck = (x: number) => [drag('hen', { through: [[x, -200]], to: [x, 60] }), wait(0.5)];
/**
 * Runs at the height where a peck ends, across all three columns in one drag. After pecks at -225
 * and 0 it can still open the egg at 225; from a fresh start it opens too few for egg 2 to win.
 */
const sweep = drag('hen', { through: [[-225, 60]], to: [225, 60] });

testOutcomes([
  ['34', 'a road that is still held', pullRoad, 'nothing'],
  ['34', 'a road that is let go', [...pullRoad, lift()], 'won'],
  ['673', 'the oldest egg after two others', [...peck(-225), ...peck(0), tap('egg 2')], 'wrong'],
  ['673', 'the oldest egg, tapped where the beak last was', [...[-225, 225, 0].flatMap(peck), tap([0, 135])], 'won'],
  [
    '673',
    'a finger that slips on the oldest egg',
    [...[-225, 0, 225].flatMap(peck), drag('egg 2', { by: [6, -6] })],
    'won',
  ],
  ['673', 'an open egg on the way to a shut one', [...peck(-225), ...peck(0), sweep, wait(0.5), tap('egg 2')], 'won'],
  ['673', 'one sweep opens one egg', [sweep, wait(0.5), tap('egg 2')], 'wrong'],
  ['360', 'a house beside the path', [drag('house', { to: [0, -200] }), wait(6)], 'nothing'],
  ['360', 'the house, taken by its chimney', [drag([275, 215], { by: [-180, -330] }), wait(6)], 'won'],
  ['355', 'a small shot', [tap('fire'), wait(2)], 'nothing'],
  ['914', 'the magnet on the door', [drag('magnet', { to: 'door' })], 'wrong'],
]);

// With an empty list the loop below does not run, so the straight case checks the first talk only
// for being gone at the end.
test.each([
  ['straight', [], 'brass talk'],
  ['past the key', [[-130, 235]], 'come back talk'],
] as const)('914: a magnet that comes to the lock %s hears why that is wrong', async (_, through, words) => {
  const level = await openLevel('914');
  await level.play(press('magnet'));
  for (const [x, y] of through) {
    await level.play(slide(1, [x, y]));
    expect(level.get('coming talk').active).toBe(true);
  }
  await level.play(slide(1, [205, -50]), lift(), wait(0.3));
  expect(level.get('coming talk').active).toBe(false);
  expect(level.get(words).active).toBe(true);
});

test.each([
  ['reaches', [100, 200], 3, true],
  ['has left', [-130, 200], -3, false],
] as const)(
  '914: a magnet that barely %s the key counts so while the trousers shake',
  async (_, from, depth, counts) => {
    // The shake moves things while the magnet is let go, so five moments of it are sampled, each
    // in a newly opened level.
    for (const moment of [0.02, 0.05, 0.08, 0.1, 0.13]) {
      const level = await openLevel('914');
      const edge = { x: level.get('reach').x + level.get('reach').width / 2, y: 200 };
      // Places the magnet's left edge `depth` px inside the right edge of the reach: 3 gives an
      // overlap of 3 px, -3 a gap of 3 px.
      const x = edge.x + level.get('magnet').width / 2 - depth;
      await level.play(
        press('magnet'),
        slide(1, [...from]),
        wait(1),
        slide(1, [x, edge.y]),
        wait(moment),
        lift(),
        wait(0.05),
      );
      expect(level.get('spark').active).toBe(counts);
    }
  },
);

test('914: a piece dragged too low is set back inside its bound', async () => {
  const level = await openLevel('914');
  await level.play(press('pin'), slide(1, [-80, -450]));
  expect(level.get('pin').y).toBe(-400);
});

test('914: the plant goes home from beyond its bound, and hides no magnet', async () => {
  const level = await openLevel('914');
  const home = level.get('plant').position;
  await level.play(press('plant'), slide(1, [205, 500]), lift(), wait(0.5));
  expect(level.get('plant').position).toEqual(home);
});

// The code is tried as text and as a number, since 2 has to be treated like '2'.
test.each([
  ['1', true],
  ['2', false],
  [2, false],
])('914: a button with the code %j is a decoy: %s', async (code, isDecoy) => {
  const level = await openLevel('914');
  level.root.get(vantu_kel_level914)!.onBtn({ node: level.get('plant') }, code);
  await level.wait(0.2);
  expect(showsWrongMark(level.root)).toBe(isDecoy);
});

test('361: the question mark begins elsewhere in English, and wins there', async () => {
  await inEnglish(async () => {
    const level = await openLevel('361');
    expect(level.get('question mark').position).toEqual({ x: 70, y: 322 });
    await level.play(drag('question mark', { to: [90, 70] }), wait(1));
    expect(level.isWon).toBe(true);
  });
});
