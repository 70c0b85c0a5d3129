/*
 * Checks where the tub may be let go in stage 1, and that either dress chosen in stage 2 leads to
 * its own lines and the lost ending.
 */
import { describe, expect, test, vi } from 'vitest';
import { ClipPlayer } from '../../../src/engine';
import { drag, tap } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

describe('the bridesmaid', () => {
  // The two directions have limits of their own, about 150 px sideways and 60 px up or down. A
  // drop at 149 and 59 is some 160 px away in a straight line and still wins.
  test.each([
    [149, 59, true],
    [-149, -59, true],
    [150.5, 0, false],
    [0, 60.5, false],
  ])('the tub, let go %d, %d px off: won is %s', async (x, y, wins) => {
    const level = await openLevel('-story01_31');
    const [minnow, tub] = [level.get('role1'), level.get('tub')];
    await level.play(drag('tub', { by: [minnow.x + x - tub.x, minnow.y + 150 + y - tub.y] }));
    expect(await isWon(level)).toBe(wins);
    expect(level.get('alarm').get(ClipPlayer)!.isPlaying).toBe(!wins);
  });

  test.each([
    ['whites', 'neiyi1', [1205, 1403]],
    ['wedding dress', 'bride', [1334, 1206]],
  ])('she goes to the bad ending in the %s, and a second choice comes too late', async (dress, skin, lines) => {
    const level = await openLevel('-story01_31', { step: 2 });
    // The spy has to be in place before the tap, or the first line would be missing from the list.
    // An exact match also shows that the second tap added no line.
    const said = vi.spyOn(level.root.get(LevelStory)!, 'say');
    await level.play(tap(dress), tap([0, 230]));
    await level.wait(2);
    expect(skinOf(level, 'role1')).toBe(skin);
    expect(await level.within(15, () => level.heard('story-lost'))).toBe(true);
    expect(said.mock.calls.map(([id]) => id)).toEqual(lines);
    expect(level.isWon).toBe(false);
  });
});
