/*
 * Plays the pipette levels, where a tap takes paint from a region or drops it into an empty one.
 * The game's fillTable holds the colour in each region, with -1 for none, and fillStack holds what
 * the pipette carries, oldest first. The tests follow both through lists of taps, then look at
 * what the player sees: lit regions, doubts, the guiding hand and the ending. The last one builds
 * a level of its own from parts of the volcano.
 */
import { expect, test } from 'vitest';
import { DropPaintGame, DropPaintNeedle, vantu_kel_level_droppaint_template } from '#dropper';
import { overlap } from '#engine';
import { distanceBetween } from '#gestures';
import { level as levelOf } from '#level';
import { lift, type Move, pointOn, press, slide, tap, wait } from '#solving';
import { taps, wrong } from '../../../src/levels/boards/dropper/Studio';
import volcano from '../../../src/levels/boards/dropper/vantu_kel_level-265';
import landscape from '../../../src/levels/boards/dropper/vantu_kel_level-266';
import rocket, { solve as paintRocket } from '../../../src/levels/boards/dropper/vantu_kel_level-278';
import { openLevel } from '../openLevel';

async function open(prefab = volcano) {
  const level = await openLevel(prefab);
  const game = level.get('dropper').get(DropPaintGame)!;
  const counts = { refused: 0, stars: 0 };
  // The counters take the place of the game's own handlers, so a test sees how often each was
  // called.
  game.onPaintWrong = () => counts.refused++;
  game.onShowEffect = () => counts.stars++;
  return { level, game, counts };
}

/**
 * Without the waits that taps() puts in between, the second tap comes while the paint still flows.
 */
const quickly = (...regions: number[]) => taps(...regions).filter(move => move.do === 'tap');

// The volcano begins as 3 0 1 4 2, and its regions lie over each other.
test.each<[string, Move[], table: number[], stack: number[], refused: number, stars: number]>([
  ['the region in front takes the tap', taps(4, 3, 2), [3, 0, -1, -1, -1], [2, 4, 1], 0, 0],
  ['a fourth colour is refused', taps(0, 1, 2, 3), [-1, -1, -1, 4, 2], [3, 0, 1], 1, 0],
  ['after a drop it is taken', taps(0, 1, 2, 1, 3), [-1, 1, -1, -1, 2], [3, 0, 4], 0, 1],
  ['a drop into the wrong region is no fault', taps(0, 1, 1, 1, 0, 1), [0, 3, 1, 4, 2], [], 0, 1],
  ['a right colour can be taken out and celebrated again', taps(0, 1, 0, 0, 0), [0, -1, 1, 4, 2], [3], 0, 2],
  ['the frame is wrong', wrong, [3, 0, 1, 4, 2], [], 1, 0],
  ['a tap over nothing is not', [tap([0, 300])], [3, 0, 1, 4, 2], [], 0, 0],
  ['a tap while paint flows is dropped', quickly(0, 1), [-1, 0, 1, 4, 2], [3], 0, 0],
])('%s', async (_, moves, table, stack, refused, stars) => {
  const { level, game, counts } = await open();
  // Taps 0, 1, 2, 1, 3 show the rules: colours 3, 0 and 1 are taken, the newest, 1, drops into the
  // empty region 1 and earns a star, and then 4 is taken. The pipette ends with 3, 0, 4.
  await level.play(...moves, wait(1));
  expect(game.fillTable).toEqual(table);
  expect(game.fillStack).toEqual(stack);
  expect(counts).toEqual({ refused, stars });
  const blocks = level.get('blocks').drawn.filter(block => block.active);
  const { blockDataList } = level.get('pipette').get(DropPaintNeedle)!;
  // Blocks pile up from y 75 in steps of 43, so three lie at 75, 118 and 161. The block data run
  // the other way, newest first, and are read from the end.
  expect(blocks.map(({ y, color }) => ({ y, color }))).toEqual(
    stack.map((_, i) => ({ y: 75 + 43 * i, color: blockDataList.at(-1 - i)!.color })),
  );
});

test('the pipette follows the finger and lights the region that letting go would take', async () => {
  const { level, game } = await open();
  const isLit = () => game.lights.flatMap((light, region) => (light.active ? region : []));
  const spot = (region: number) => pointOn(`spot ${region}`, 0, 0);
  // this tap meets nothing, and must not count for what the next finger passes
  await level.play(tap([0, 300]), wait(0.2), press(spot(4)), wait(0.1));
  expect(isLit()).toEqual([4]);
  expect(distanceBetween(level.get('pipette'), level.get('spot 4'))).toBeLessThan(1);
  await level.play(slide(1, spot(2)), wait(0.1));
  expect(isLit()).toEqual([2]);
  // Passing over regions with the finger down takes nothing; paint moves when the finger lifts.
  expect(game.fillStack).toEqual([]);
  await level.play(lift(), wait(0.5));
  expect(isLit()).toEqual([]);
  expect(game.fillTable).toEqual([3, 0, -1, 4, 2]);
  // Two more colours make three, which is all that the pipette holds. Region 3 is full and stays
  // dark, while the empty region 0 lights up, because a drop is still possible there.
  await level.play(taps(0, 1), press(spot(3)), wait(0.1));
  expect(isLit(), 'a full pipette takes no more').toEqual([]);
  await level.play(slide(1, spot(0)), wait(0.1));
  expect(isLit()).toEqual([0]);
});

test('a full painting that is not solved questions its wrong regions', async () => {
  const { level } = await open(landscape);
  // These taps exchange the colours of regions 0 and 2. That puts region 0 right, while 1 and 2
  // hold wrong colours and get the question.
  await level.play(taps(0, 2, 0, 2), wait(0.5));
  expect([0, 1, 2].filter(i => level.get(`spot ${i}`).child('doubt')!.active)).toEqual([1, 2]);
});

test('the hand shows the next useful tap two seconds after each move, until the win', async () => {
  const { level } = await open(landscape);
  const hand = level.get('guide');
  // The hand is matched to a region by its height. A hidden hand gives undefined, which ends the
  // loop below.
  const pointedAt = () => [0, 1, 2].find(i => hand.active && level.get(`spot ${i}`).y === hand.y);
  const followed: number[] = [];
  // The limit of ten keeps a hand that leads in circles from running the test forever.
  for (let next = pointedAt(); next !== undefined && followed.length < 10; next = pointedAt()) {
    followed.push(next);
    await level.play(taps(next), wait(1));
    expect(hand.active).toBe(false);
    // One second after the move the hand must still be away; this second one brings it back,
    // unless the level is won.
    await level.wait(1);
  }
  expect(followed).toEqual([0, 1, 2, 0, 2, 1]);
  expect(level.isWon).toBe(true);
});

test('the painted rocket takes off with all its parts and leaves its pad', async () => {
  const { level } = await open(rocket);
  await level.play(paintRocket, wait(3));
  const heights = [0, 1, 2, 3, 4].map(region => Math.round(level.get(`region ${region}`).y));
  // Four regions fly off together, and region 4, the pad, stays on the ground.
  expect(heights).toEqual([1500, 1500, 1500, 1500, 0]);
});

test('a level that ends amid its sparkles leaves the pool full and overlap detection as it was', async () => {
  const { level } = await open(landscape);
  // The last tap drops the colour of region 1 into region 2, where it belongs, so sparkles are out
  // of the pool when the level is destroyed.
  await level.play(taps(2, 0, 1, 2));
  expect(DropPaintGame.effNodePool.size).toBeLessThan(60);
  level.root.destroy();
  await level.wait(0.1);
  expect(DropPaintGame.effNodePool.size).toBe(60);
  expect(overlap.on).toBe(false);
});

test('the sample script plays on any canvas of five regions', async () => {
  // The dropper has to come first among these children, as things[0] is handed over as the game.
  const things = volcano.spec.children.filter(({ name }) => name === 'dropper' || name.startsWith('spot'));
  const level = await openLevel(
    levelOf(vantu_kel_level_droppaint_template, '', { dropPaintGame: things[0]! }, ...things),
  );
  // The pipette is never asked to hold more than three. Colours 0 and 1 are put right first, then
  // 3, 4 and 2 are carried together and dropped as 2, 4, 3.
  await level.play(taps(0, 1, 0, 2, 1, 3, 4, 2, 4, 3), wait(1.5));
  expect(level.isWon).toBe(true);
});
