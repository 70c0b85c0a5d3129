/*
 * Measures two moments of the bird scene in game frames, so the result does not depend on how fast
 * the test runs. A second tap on the bird must not shift either of them.
 */
import { expect, test } from 'vitest';
import { time } from '../../../src/engine';
import { tap } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

test('the cream lands after 1.1 s and is noticed after 5.1 s, however often the bird is tapped', async () => {
  const level = await openLevel('-story01_48');
  const seconds = { landed: 0, noticed: 0 };
  const start = time.frame;
  const now = () => (time.frame - start) / 60;
  level.root.get(LevelStory)!.onSkeletonAnimChangeCallBack = (_, name) => {
    if (name === 'anim_face_surprise1_123') seconds.noticed = now();
  };
  // Overwritten on each frame that still shows this skin, so what remains is the last such frame,
  // not the first.
  level.onFrame = () => void (skinOf(level, 'role3') === 'whiteSuit' && (seconds.landed = now()));
  await level.play(tap('bird'), tap('bird'));
  expect(await isWon(level)).toBe(true);
  // A precision of 0.7 digits allows about 0.1 s either way (10^-0.7 / 2).
  expect(seconds).toEqual({ landed: expect.closeTo(1.1, 0.7), noticed: expect.closeTo(5.1, 0.7) });
  expect(level.get('bird').active).toBe(false);
});
