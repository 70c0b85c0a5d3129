/*
 * Tries the limits of many swipe levels: how far, which way, how often and when a swipe counts.
 * The table hands moves and an expected outcome to testOutcomes, while the tests below it open a
 * level themselves because they check positions and moments along the way. y grows upwards, so a
 * negative second number in `by` is a swipe down.
 */
import { expect, test } from 'vitest';
import { drag, findNode, repeat, stroke, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const bin = (name: string) => drag(name, { to: [240, -50] });
const pullRug = swipe('rug', { by: [0, -60] });
const pull = (name: string, x: number, y = 0) => drag(name, { by: [x, y] });
const shake = (by: number) => swipe([0, 0], { by: [0, by] });
/**
 * Two pulls for each of the three windows, since six pulls at one window alone win nothing.
 */
const pullAll = (by: [number, number]) => [0, 0, 1, 1, 2, 2].map(i => swipe(`window ${i}`, { by }));
/**
 * The 0.7 seconds let a chocolate be eaten before the next move; the row that shuts the lid before
 * the third is eaten leaves this wait out on purpose.
 */
const eat = (...which: number[]) => which.flatMap(i => [tap(`chocolate ${i}`), wait(0.7)]);
const byTheHead = [-255, -85, 85, 255].map(x => swipe([x, 20], { by: [0, 80] }));
const shutLid = swipe([0, -70], { by: [0, -90] });

// A row gives the level, a title, the moves and the outcome, where 'wrong, wrong' means two
// mistakes one after the other. Neighbouring rows enclose a limit: in -239 strokes add up, so 7 x
// 90 = 630 px win while 6 x 95 = 570 stay below 600. In -450 one rub of 310 px is too little and
// two of 165 make 330. In -393 and -157 a swipe of exactly 50 px does not count, and one of 51
// does.
testOutcomes([
  [
    '-459',
    'banks pushed inwards stay',
    [swipe([220, 70], { by: [0, -90] }), swipe([220, -220], { by: [0, 90] })],
    'nothing',
  ],
  ['-459', 'the near bank widens the river too', [swipe([220, -220], { by: [0, -90] })], 'won'],
  ['-428', 'the visible rubbish is not enough', [bin('0'), bin('1')], 'nothing'],
  ['-428', 'the sock counts each time that it comes back', [bin('0'), repeat(2, pullRug, bin('2'))], 'won'],
  ['-450', '310 px of rubbing are too few', [drag([200, 180], { by: [-310, 0] })], 'nothing'],
  ['-450', '330 px over two touches do', repeat(2, drag([200, 180], { by: [-165, 0] })), 'won'],
  ['-239', 'short strokes add up', repeat(7, pull('peacock', 90)), 'won'],
  ['-239', 'strokes of less than 600 px', repeat(6, pull('peacock', 95)), 'nothing'],
  ['-84', 'bathers come out by their heads, too', [...byTheHead, wait(1), tap('0')], 'won'],
  ['-223', 'the zip while they talk', [swipe('swipe area', { by: [140, 0] })], 'nothing'],
  ['-223', 'the zip to the left', [wait(5), swipe('swipe area', { by: [-140, 0] })], 'nothing'],
  ['-186', 'the soda wants up before down', [shake(-80), shake(80)], 'nothing'],
  ['-186', 'a swipe of 50 is no shake', [shake(50), shake(-80)], 'nothing'],
  ['1119', 'one long drag pulls all cloths', [drag([130, 200], { by: [0, -400], speed: 300 })], 'won'],
  [
    '1119',
    'sideways and upward swipes pull none',
    repeat(3, swipe('cloths', { by: [90, -60] }), wait(0.5), swipe('cloths', { by: [0, 90] }), wait(0.5)),
    'nothing',
  ],
  ['1119', 'the plinth is harmless, the magician is not', [tap('plinth'), tap('sleeve')], 'wrong'],
  ['-393', 'one blind cannot win alone', repeat(6, swipe('window 0', { by: [0, -120] })), 'nothing'],
  ['-393', 'pulls of 50 px', pullAll([0, -50]), 'nothing'],
  ['-393', 'pulls of 51 px', pullAll([0, -51]), 'won'],
  ['-373', 'chart: 141 down', [swipe([0, 300], { by: [0, -141] })], 'won'],
  ['-373', 'chart: 140 up', [swipe([0, 100], { by: [0, 140] })], 'wrong'],
  ['-373', 'chart: 121 sideways', [swipe([0, 100], { by: [121, 280] })], 'wrong'],
  ['-373', 'chart: a tap after a failed swipe', [swipe([0, 300], { by: [0, 60] }), tap([0, 60])], 'wrong, wrong'],
  ['-1103', 'shutter: a diagonal', [swipe('shutter', { by: [40, 40] })], 'won'],
  ['-1103', 'shutter: 50 up', [swipe('shutter', { by: [0, 50] })], 'nothing'],
  ['-194', 'a third chocolate restarts', eat(0, 1, 2), 'wrong, restart'],
  ['-194', 'an eaten chocolate counts again', eat(0, 0, 0), 'wrong, restart'],
  ['-194', 'the lid shut after two chocolates wins', [eat(0, 1), shutLid], 'won'],
  ['-194', 'the lid shut before the third is eaten wins', [eat(0, 1), tap('chocolate 2'), shutLid], 'won'],
  ['897', 'the page, turned at the cat house', [swipe('cat house', { by: [-120, 0] }), wait(0.4), tap('cat')], 'won'],
  ['897', 'a tap on the cat while it slides in', [swipe([200, 150], { by: [-300, 0] }), wait(0.2), tap('cat')], 'won'],
  ['-157', 'a swipe of 50 is too short for the dolphin', [swipe([130, 70], { by: [0, -50] })], 'nothing'],
  ['-157', 'a swipe of 51 is enough', [swipe([130, 70], { by: [0, -51] }), wait(3)], 'won'],
]);

test('-96: every push makes the shutter rise faster from where it is', async () => {
  // With `ready: false` the test lets only two frames pass before it acts, so it keeps the time
  // itself.
  const { run, root, wins, get, jumpBy } = await openLevel('-96', { ready: false });
  await run.frames(2);
  await jumpBy({ x: 0, y: -75 }, [90, 20]);
  await run.seconds(0.5);
  // Exact on purpose: half a second after a mostly sideways push the shutter must not have begun
  // to rise.
  expect(get('shutter').y).toBe(-75.7);
  await jumpBy({ x: 0, y: -75 }, [0, 80]);
  await run.seconds(5);
  // A precision of -1 allows less than 5 px of difference. The way from -75.7 to 225.3 is 301 px
  // in five seconds, about 60 px a second.
  expect(get('shutter').y).toBeCloseTo(225.3, -1);
  await jumpBy({ x: 0, y: 50 }, [0, 80]);
  await run.seconds(3.7);
  // The heart has to appear between 3.7 and 3.8 seconds after the second push, which pins down the
  // faster speed.
  expect(findNode(root, 'love')).toBeNull();
  await run.seconds(0.1);
  expect(findNode(root, 'love')).not.toBeNull();
  await run.seconds(0.8);
  expect(wins).toEqual(['game_success1']);
});

test('-84: the fullest cup counts only when all are empty', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-84', { ready: false });
  await run.frames(2);
  const cup = get('0').position;
  await jumpBy(cup, [60, 40]);
  await run.seconds(0.35);
  expect(get('wrong mark').position).toEqual(cup);
  // '3' comes twice because one pull there is not the end of it; each position is read just before
  // its own pull.
  for (const name of ['0', '1', '2', '3', '3']) await jumpBy(get(name).position, [0, 60]);
  await run.seconds(1);
  await jumpBy(get('1').position);
  await run.seconds(0.35);
  expect(wins).toEqual([]);
  // The same cup that earned a wrong mark at the start now wins, so only the emptying has changed
  // the answer.
  await jumpBy(cup);
  await run.seconds(3.1);
  expect(wins).toEqual(['game_success1', 'game_success2']);
});

test('-184: the cow freezes beyond its leash, also on the way back', async () => {
  const level = await openLevel('-184');
  // The finger ends where it began, at -50. A cow that followed it back would stand there too, but
  // it has to stay between 50 and 80.
  await level.play(stroke([-50, -130], [200, -130], [-50, -130]));
  expect(level.get('cow').x).toBeGreaterThan(50);
  expect(level.get('cow').x).toBeLessThan(80);
});
