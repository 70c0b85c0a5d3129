/*
 * Plays the three stages of the show: pulling the curtain, tapping two pieces of clothing and
 * throwing a cake by a swinging needle. For the throws the needle is either stopped at a chosen
 * angle or watched until it is about to leave the green. A miss replays the stage, so those cases
 * go on to win the next try.
 */
import { describe, expect, test } from 'vitest';
import { Shape } from '../../../src/engine';
import { solve as magicMoves } from '../../../src/levels/stories/01_29/vantu_kel_level-story01_29';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, untilReplayed, winBy } from './storyChecks';

describe('the magic show', () => {
  test('the curtain closes no further than shut, and opens after 264 px in all', async () => {
    const level = await openLevel('-story01_29');
    const curtain = level.get('curtain');
    // Pulling the other way first must not push the scale above 1, nor leave a debt that the later
    // pulls would have to make up.
    await level.play(drag([100, 0], { by: [-200, 0] }));
    expect(curtain.scaleX).toBe(1);
    await level.play(drag([0, 0], { by: [260, 0] }));
    expect(level.takesMoves()).toBe(true);
    // After 260 px the stage is still open. The first 4 of these 10 px reach the limit, and the
    // curtain rests near 0.2 instead of following the finger to the end.
    await level.play(drag([300, 200], { by: [10, 0] }));
    expect(curtain.scaleX).toBeCloseTo(0.199, 2);
    expect(await isWon(level)).toBe(true);
  });

  test.each([
    ['bow tie', 'his hat'],
    ['his hat', 'bow tie'],
  ])('the %s counts once, and the hand then points at the %s', async (first, second) => {
    const level = await openLevel('-story01_29', { step: 2 });
    // The position is read before the first tap, so the second tap lands on the same spot whatever
    // has become of the piece.
    const { x, y } = level.get(first);
    await level.play(tap([x, y]), tap([x, y]));
    expect(level.takesMoves()).toBe(true);
    expect(level.get('guide clue').x).toBeCloseTo(level.get(second).x + 30);
    await level.play(tap(second));
    expect(await isWon(level)).toBe(true);
  });

  test.each([
    [89, 'at his nose'],
    [122, 'at his nose'],
    [88.9, 'over his hat'],
    [122.5, 'at his feet'],
  ])('a cake thrown at %d degrees flies to "%s"; after a miss the next one can hit', async (angle, target) => {
    const level = await openLevel('-story01_29', { step: 3 });
    const [needle, cake, goal] = [level.get('needle'), level.get('next cake'), level.get(target)];
    expect(level.get('curtain').scaleX).toBe(0.2);
    // A running tween would turn the needle on before the tap and spoil the exact angle.
    needle.stopTweens();
    needle.angle = angle;
    await level.play(tap([0, 200]));
    expect(await level.within(1, () => Math.hypot(cake.x - goal.x, cake.y - goal.y) < 30)).toBe(true);
    if (target === 'at his nose') return expect(await isWon(level)).toBe(true);
    await untilReplayed(level);
    await winBy(level, magicMoves[3]);
  });

  test.each([
    ['rising', 1],
    ['falling', -1],
  ])('a tap still hits when the %s needle is about to leave the green', async (_, way) => {
    const level = await openLevel('-story01_29', { step: 3 });
    const needle = level.get('needle');
    const green = level
      .get('hits')
      .get(Shape)!
      .points!.map(({ x, y }) => (Math.atan2(-x, y) * 180) / Math.PI);
    const isGreen = (angle: number) => angle >= Math.min(...green) && angle <= Math.max(...green);
    let [last, step] = [needle.angle, 0];
    const isLeaving = () => {
      // If the needle has not moved since the last call, the difference is 0 and the previous step
      // is kept, so the direction is not lost. The result is true when one more step of the same
      // size would leave the green: with an edge at 122, an angle of 121 and a step of 2 qualify.
      step = needle.angle - last || step;
      last = needle.angle;
      return Math.sign(step) === way && isGreen(last) && !isGreen(last + step);
    };
    expect(await level.within(4, isLeaving)).toBe(true);
    await winBy(level, [tap([0, 200])]);
  });
});
