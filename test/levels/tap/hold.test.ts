/*
 * Tests levels where it matters how long a finger stays down and what other fingers do meanwhile.
 * The table sets timings and orders of press and lift against the marks they bring. The tests of
 * the burrows also read the WhackAMole script, to see which holes are open and whether the rabbit
 * hops by itself.
 */
import { describe, expect, test } from 'vitest';
import { drag, field, hold, lift, press, repeat, showsWrongMark, slide, tap, wait } from '../../../src/play/solving';
import { WhackAMole } from '../../../src/play/targets';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const shutHole = (finger: number) => press(field('openHole'), finger);
/**
 * Uses finger 2, which leaves the default finger free for the speaker.
 */
const pullPlug = [press([40, -290], 2), slide(2, [140, -290]), lift(2)];

// Holds do not add up: two of 1.4 s or three of 0.6 s achieve nothing, while a single one of 1.6 s
// is enough for the night in -191.
testOutcomes([
  ['743', 'a bell that rang before the meal', [press('bell', 2), lift(2), drag('apple', { to: 'hippo' })], 'wrong'],
  [
    '743',
    'an apple that stops when the bell is let go',
    [press('bell', 2), press('apple', 1), lift(2), lift(1)],
    'nothing',
  ],
  ['-191', 'two short nights', [hold('puppy', 1.4), hold('puppy', 1.4)], 'nothing'],
  ['-191', 'a night after the loaf was eaten', [repeat(4, tap('baker')), wait(1.1), hold('puppy', 1.6)], 'wrong, won'],
  ['-226', 'one hole shut', [shutHole(2), wait(0.2), tap('rabbit')], 'nothing'],
  ['-233', 'one pump after the other', [hold('left pump', 0.5), hold('right pump', 0.5)], 'nothing'],
  ['-168', 'short holds on the imp do not add up', [repeat(3, hold('imp', 0.6)), tap([232, 108])], 'nothing'],
  [
    '-168',
    'a hold that slides off the imp ends',
    [press('imp'), slide(1, [130, -300]), wait(1.2), lift(), tap([232, 108])],
    'nothing',
  ],
  ['-143', 'the plug alone only drags the speaker', pullPlug, 'nothing'],
  ['-143', 'a speaker that was let go is not held', [tap('speaker'), pullPlug], 'nothing'],
]);

describe('-226: the burrows', () => {
  test('the second plain tap is wrong, and sets the rabbit hopping', async () => {
    const level = await openLevel('-226');
    const mole = level.get('burrows').get(WhackAMole)!;
    // The first round expects no mark and no hopping, the second expects both.
    for (const isWrong of [false, true]) {
      await level.play(tap('rabbit'), wait(0.3));
      expect(showsWrongMark(level.root)).toBe(isWrong);
      expect(mole.isAutoChange).toBe(isWrong);
    }
  });

  test('a finger that shut no hole opens none, and two fingers on one hole shut one', async () => {
    const level = await openLevel('-226');
    const mole = level.get('burrows').get(WhackAMole)!;
    const { x } = mole.holes[mole.holeIndex]!;
    await level.play(press([x, -400], 4), tap('rabbit'), wait(0.3), lift(4));
    // Fingers 2 and 3 press the same hole 20 apart, and only finger 3 is lifted, so finger 2 still
    // keeps that hole shut.
    await level.play(press([x, -400], 2), press([x + 20, -400], 3), tap('rabbit'), wait(0.3), lift(3));
    expect(level.isWon).toBe(false);
    // Finger 3 now shuts a hole that is still open, and with finger 2 still down the tap wins.
    await level.play(shutHole(3), wait(0.2), tap('rabbit'), wait(3));
    expect(level.wins).toHaveLength(2);
  });
});
