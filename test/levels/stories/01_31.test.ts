import { describe, expect, test } from 'vitest';
import { ClipPlayer } from '../../../src/engine';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

describe('the bridesmaid', () => {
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
    ['whites', 'neiyi1'],
    ['wedding dress', 'bride'],
  ])('she goes to the bad ending in the %s, and a second choice comes too late', async (dress, skin) => {
    const level = await openLevel('-story01_31', { step: 2 });
    await level.play(tap(dress), tap([0, 230]));
    await level.wait(2);
    expect(skinOf(level, 'role1')).toBe(skin);
    expect(await level.within(15, () => level.heard('story-lost'))).toBe(true);
    expect(level.isWon).toBe(false);
  });
});
