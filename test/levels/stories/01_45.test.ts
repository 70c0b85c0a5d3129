/*
 * Checks that mud on a mirrored node is wiped where the finger touches, and that the players stay
 * frozen until the last of three shirts is done.
 */
import { expect, test } from 'vitest';
import { solve as wipeShirts } from '../../../src/levels/stories/01_45/vantu_kel_level-story01_45';
import { tap } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { isWon, skeletonOf } from './storyChecks';

test('the mirrored mud comes off under the finger, and the players wait for the third shirt', async () => {
  const level = await openLevel('-story01_45');
  const mud = level.get('mud on fibs');
  await level.play(tap([mud.x + 80, mud.y]));
  // Offsets are compared in world space, where the mirroring is included. Wiping on the wrong side
  // would give about -80, which is 160 px off and far beyond the 30 allowed.
  const wiped = [...mud.get(Daub)!.pathList].map(p => mud.toWorld(p).x - mud.toWorld().x);
  expect(wiped.length).toBeGreaterThan(0);
  for (const x of wiped) expect(Math.abs(x - 80)).toBeLessThan(30);
  expect(level.get('guide').active).toBe(false);

  await level.play(...wipeShirts[1].slice(0, 2));
  expect(await isWon(level)).toBe(false);
  expect(skeletonOf(level, 'role4').speed).toBe(0);
  await level.play(wipeShirts[1][2]!);
  expect(await isWon(level)).toBe(true);
  expect(skeletonOf(level, 'role4').speed).toBe(1);
});
