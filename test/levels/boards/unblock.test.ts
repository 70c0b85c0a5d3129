/*
 * Slides the blocks of board -133 with drags and swipes and checks where they stop. Pieces move
 * along one axis in steps of 100 px, and `M` is the mouse that has to leave through the gap.
 */
import { describe, expect, test } from 'vitest';
import { slides } from '../../../src/levels/boards/unblock/board';
import { drag, swipe, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

describe('-133: sliding blocks', () => {
  // From x 100, a drag of 40 px falls back to 100 and one of 60 px goes on to 200.
  test.each([
    ['snaps back from 40 px', 'M', [40, 0], [100, -300]],
    ['snaps on from 60 px', 'M', [60, 30], [200, -300]],
    ['stops at a cat', 'M', [480, 0], [400, -300]],
    ['stops at the wall', 'a', [0, 250], [600, -100]],
    ['keeps to its axis', 'c', [-200, 0], [300, -500]],
  ] as const)('a piece %s', async (_, name, by, [x, y]) => {
    const level = await openLevel('-133');
    await level.play(drag(name, { by }), wait(0.4));
    expect(level.get(name).position).toEqual({ x, y });
  });

  test('a cell is taken from the release on, while its piece still slides there', async () => {
    const level = await openLevel('-133');
    // At 52 px `M` is just past halfway, and `b` is swiped with no pause, while `M` is still
    // sliding.
    await level.play(drag('M', { by: [52, 0] }), swipe('b', { by: [0, -100] }), wait(0.5));
    expect(level.get('M').x).toBe(200);
    expect(level.get('b').y).toBe(-100);
  });

  test('the mouse leaves when it is let go just inside the gap', async () => {
    const level = await openLevel('-133');
    // Without the first slide `M` stops at 400. With it, 410 px bring it to 510, and it travels on
    // to 800 by itself.
    await level.play(slides('a↑1'), drag('M', { by: [410, 0] }), wait(4));
    expect(level.get('M').x).toBe(800);
    expect(level.wins).toEqual(['game_success1', 'game_success2']);
  });
});
