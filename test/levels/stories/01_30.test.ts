/*
 * Checks how the rope is cut in stage 1 and how near to Minnow the dog must be let go in stage 2.
 */
import { describe, expect, test } from 'vitest';
import { drag, stroke, swipe } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

describe('the lantern', () => {
  // Only the two lines that run right across at a height of 380 cut. Where the finger ends does
  // not matter, as the last row finishes far away.
  test.each([
    ['a swipe over the lantern', swipe([-150, 230], { by: [300, 0] }), false],
    ['a line that stops short', drag([-200, 380], { by: [150, 0] }), false],
    ['a flick from edge to edge', swipe([-350, 380], { by: [690, 0] }), true],
    ['a line that crosses and ends far away', stroke([-80, 380], [80, 380], [200, -200]), true],
  ])("%s is judged by the rope's box", async (_, move, cuts) => {
    const level = await openLevel('-story01_30');
    await level.play(move);
    expect(await isWon(level)).toBe(cuts);
  });

  test.each([
    [149, true],
    [150.5, false],
  ])("Bones, let go %d px from Minnow's arms: won is %s", async (off, wins) => {
    const level = await openLevel('-story01_30', { step: 2 });
    const [{ x, y }, dog] = [level.get('role1'), level.get('role3')];
    const home = dog.position;
    // The target is 150 px above Minnow's own position, so the offset is purely sideways and
    // equals the distance.
    await level.play(drag('role3', { to: [x + off, y + 150] }));
    expect(await isWon(level)).toBe(wins);
    if (!wins) expect(dog.position).toEqual(home);
  });
});
