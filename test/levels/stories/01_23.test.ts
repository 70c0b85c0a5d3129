/*
 * Taps faces in a photo, where a wrong one is crossed out, and in stage 2 pulls down the sashes of
 * two windows. The height of the window's mask shows how far it is shut.
 */
import { expect, test } from 'vitest';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, wasCrossed } from './storyChecks';

test.each([
  ['guest 0/head', false],
  ['guest 2/head', false],
  ['date', true],
])('a tap at %s in the photo: won is %s', async (face, wins) => {
  const level = await openLevel('-story01_23');
  await level.play(tap(face));
  expect(wasCrossed(level)).toBe(!wins);
  expect(await isWon(level)).toBe(wins);
});

test.each([-1, 1])('the sash of window %i never goes up, and shuts in several pulls', async side => {
  const level = await openLevel('-story01_23', { step: 2 });
  const mask = level.get(`window ${side}/runners/mask`);
  // Pulls down 200 px and then up 150 px. The height of 350 is what the first pull alone has
  // reached.
  await level.play(drag([side * 172, 320], { by: [0, -200] }), drag([side * 172, 120], { by: [0, 150] }));
  expect(mask.height).toBeCloseTo(350);
  // Another 250 px would make 600, but the mask stops at 460, fully shut.
  await level.play(drag([side * 172, 120], { by: [0, -250] }));
  expect(mask.height).toBe(460);
  expect(await isWon(level)).toBe(true);
});
