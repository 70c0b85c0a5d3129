/*
 * Walks through the camping night, opening each stage directly where it needs one. The tests cover
 * what a second tap does during an animation, a hint that appears by itself, a loss without a
 * cross, the sky of a stage, and where the coat is accepted.
 */
import { describe, expect, test } from 'vitest';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { beside, isWon, skinOf, wasCrossed } from './storyChecks';

describe('the camping night', () => {
  test('nothing else counts while the suit flies', async () => {
    const level = await openLevel('-story01_47');
    // The second tap comes while the first choice is still playing out. Were it judged, it could
    // change the skin or bring up a cross.
    await level.play(tap('star suit'), tap('sunhat'));
    expect(await isWon(level)).toBe(true);
    expect(wasCrossed(level)).toBe(false);
    expect(skinOf(level, 'role1')).toBe('neiyi2');
  });

  test('the hand comes after three seconds; the beehive ends badly, without a cross', async () => {
    const level = await openLevel('-story01_47', { step: 2 });
    const hand = level.get('finger');
    await level.wait(1.8);
    expect(hand.isLive).toBe(false);
    await level.wait(0.4);
    expect(hand.isLive).toBe(true);
    await level.play(tap('beehive'));
    expect(wasCrossed(level)).toBe(false);
    // This wrong choice ends the story through an event, so the missing cross alone would not
    // prove that it was lost.
    expect(await level.within(10, () => level.heard('story-lost'))).toBe(true);
    expect(level.isWon).toBe(false);
  });

  test('two taps turn the clock once, from three to six', async () => {
    const level = await openLevel('-story01_47', { step: 3 });
    await level.play(tap('clock'), tap('clock'));
    expect(await isWon(level)).toBe(true);
    // Three hours are a quarter turn of the hour hand, from -90 to -180, and three full turns of
    // the minute hand, 3 × 360 = 1080. A second counted tap would overshoot both.
    expect(level.get('hours').angle).toBe(-180);
    expect(level.get('minutes').angle).toBe(-1080);
    expect(level.get('sun').position).toEqual(level.get('end of the sun').position);
  });

  test.each([
    [3, 'night'],
    [4, 'day'],
    [5, 'day'],
  ])('stage %i, loaded directly, has a %s sky', async (step, time) => {
    // Opening a stage directly skips the clock, so the stage has to set its own sky.
    const level = await openLevel('-story01_47', { step });
    for (const sky of ['night', 'day']) expect(level.get(`${sky} sky`).opacity, sky).toBe(sky === time ? 255 : 0);
  });

  // The coat is taken within about 100 px aside and 400 px up, and by role 1 alone: the last row
  // is well within reach, but at role 2.
  test.each([
    [1, 99, 399, true],
    [1, 101, 200, false],
    [1, 0, 401, false],
    [2, 0, 200, false],
  ])('the coat at role %i, %i px aside and %i px up: taken is %s', async (role, x, y, taken) => {
    const level = await openLevel('-story01_47', { step: 4 });
    await level.play(drag('coat', beside(level, role, x, y)));
    expect(skinOf(level, 'role1') === 'mafia1').toBe(taken);
    expect(wasCrossed(level)).toBe(!taken);
  });
});
