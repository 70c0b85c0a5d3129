/*
 * Plays short gestures in single levels and checks where they begin or cease to count: how far a
 * pull must go, what a lifted or returning finger undoes, which taps come too early. The table
 * goes to testWins, with the expected win in its last column. The tests below it open the level
 * themselves, because they look at more than the win: a recorded event, the share of a sprite, an
 * angle after each step.
 */
import { expect, test } from 'vitest';
import { Sprite } from '../../../src/engine';
import banner from '../../../src/levels/drag/pull/vantu_kel_level-435';
import scarf from '../../../src/levels/drag/pull/vantu_kel_level-435-old';
import present from '../../../src/levels/drag/pull/vantu_kel_level-438';
import curtain from '../../../src/levels/drag/pull/vantu_kel_level-440';
import heat from '../../../src/levels/drag/pull/vantu_kel_level-447';
import rubbish from '../../../src/levels/swipe/flick/vantu_kel_level-428';
import rainbow from '../../../src/levels/swipe/flick/vantu_kel_level-450';
import river from '../../../src/levels/swipe/flick/vantu_kel_level-459';
import clock from '../../../src/levels/swipe/turn/vantu_kel_level-44';
import kitten from '../../../src/levels/tap/tricks/vantu_kel_level-430';
import sheep from '../../../src/levels/tap/tricks/vantu_kel_level-453';
import {
  arc,
  drag,
  lift,
  type Moves,
  press,
  repeat,
  shown,
  slide,
  swipe,
  tap,
  until,
  wait,
} from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

/**
 * No lift follows the slide, so the finger stays down until a row lifts it or slides it on. Slides
 * go to absolute places: after pull(262, 90) the finger is at y -90, and slide(1, [262, -20])
 * takes it back by 70.
 */
const pull = (x: number, by: number) => [press([x, 0]), slide(1, [x, -by])];
const bin = (name: string) => drag(name, { to: [240, -50] });
const pullRug = swipe('rug', { by: [0, -60] });

// Neighbouring rows close in on a limit from both sides. The curtain takes 51 px but not 50; the
// rainbow takes two strokes of 165 px, 330 together, but not one of 310.
testWins([
  ['a pull of 50 px leaves the curtain shut', curtain, pull(262, 50), false],
  ['one of 51 px opens it', curtain, pull(262, 51), true],
  ['the curtain stops when the finger lifts', curtain, [pull(262, 90), wait(1), lift()], false],
  ['and when it comes back', curtain, [pull(262, 90), wait(1), slide(1, [262, -20])], false],
  ['the paper waits for a second tug', present, pull(100, 90), false],
  ['which the same finger can give', present, [pull(100, 90), wait(2), slide(1, [100, -110])], true],
  ['a swipe of 50 px leaves the heat on', heat, [swipe('lever', { by: [0, -50] })], false],
  ['a diagonal one counts', heat, [swipe('lever', { by: [60, -60] })], true],
  [
    'banks pushed inwards stay',
    river,
    [swipe([220, 70], { by: [0, -90] }), swipe([220, -220], { by: [0, 90] })],
    false,
  ],
  ['the near bank widens the river too', river, [swipe([220, -220], { by: [0, -90] })], true],
  ['the visible rubbish is not enough', rubbish, [bin('0'), bin('1')], false],
  ['the sock counts each time that it comes back', rubbish, [bin('0'), repeat(2, pullRug, bin('2'))], true],
  ['310 px of rubbing are too few', rainbow, [drag([200, 180], { by: [-310, 0] })], false],
  ['330 px over two touches do', rainbow, repeat(2, drag([200, 180], { by: [-165, 0] })), true],
  ['strokes during a purr do not count', kitten, repeat(5, tap('kitten'), wait(0.8)), false],
  ['the sheep stays behind a shut gate', sheep, repeat(5, tap('sheep'), wait(1.1)), false],
  ['the gate may open while it walks', sheep, [tap('sheep'), tap('gate'), wait(1.1), tap('sheep')], true],
]);

test.each<[string, Moves, boolean]>([
  ['catches a pull while she looks', [], true],
  ['also one that has slackened', [slide(1, [-90, -10])], true],
  ['but not a finger that lifted in time', [lift()], false],
])('the owl %s', async (_, moves, caught) => {
  const level = await openLevel(banner);
  // The extra moves come before the owl looks, so they decide whether there is still a pull for
  // her to catch.
  await level.play(pull(-90, 90), wait(1), ...moves, until(shown('owl looking')), wait(0.7));
  expect(level.heard('onRestartBtn')).toBe(caught);
});

test('the scarf unravels to its end, and nothing is won', async () => {
  const level = await openLevel(scarf);
  await level.play(pull(110, 90), wait(4));
  // A precision of 0.7 digits allows a difference of 10^-0.7 / 2, about 0.1, so a share from -0.65
  // to -0.45 passes.
  expect(level.get('scarf').get(Sprite)!.share).toBeCloseTo(-0.55, 0.7);
  await level.play(wait(8));
  expect(level.get('giraffe after').active).toBe(true);
  expect(level.isWon).toBe(false);
});

test('a clock hand never jumps: not to the finger, nor where the angle wraps', async () => {
  const level = await openLevel(clock);
  const hand = level.get('hour hand');
  // The finger goes down at about 68 degrees round the centre while the hand is at 0. Touching and
  // a first tiny slide must not pull the hand over to it.
  await level.play(press([40, 100]), slide(1, [39, 100]));
  expect(hand.angle).toBe(0);
  for (const spot of arc([0, 0], 107, 69, 429)) {
    const before = hand.angle;
    await level.play(slide(1, spot));
    // Adding 360 before the remainder keeps a step across the wrap small: from 350 to 5 gives (5 -
    // 350 + 360) % 360 = 15. A step back by 1 gives 359 and fails, so the hand may not slip
    // backwards either.
    expect((hand.angle - before + 360) % 360).toBeLessThan(16);
  }
  // The cosine is 1 at 0 and at 360, so the full turn may end on either number.
  expect(Math.cos((hand.angle * Math.PI) / 180)).toBeCloseTo(1);
});
