/*
 * Draws lines that should hold or turn away a melon rolling towards a cake. A failed line leads to
 * a replay, and the same opened level must then still be winnable.
 */
import { expect, test } from 'vitest';
import { solve as picnicMoves } from '../../../src/levels/stories/01_17/vantu_kel_level-story01_17';
import { stroke } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { untilReplayed, winBy } from './storyChecks';

test('the melon on the cake replays the stage, a second line comes too late, and a roof then wins', async () => {
  const level = await openLevel('-story01_17', { step: 2 });
  const melon = level.get('melon');
  expect(level.get('bareheaded scarecrow').active).toBe(true);
  // The second stroke comes while the first attempt is running, and must not save it.
  await level.play(stroke([-300, 200], [-200, 200]), stroke([-60, -200], [140, -200]));
  await untilReplayed(level);
  await level.wait(3);
  // The melon has to be back at its starting place before the next line is drawn.
  expect(melon).toMatchObject({ x: expect.closeTo(64, 0), y: expect.closeTo(298, 0) });
  await winBy(level, picnicMoves[2]);
});

// Both short lines sit around x = 64, right under the melon, so it is their shape that fails and
// not their place.
test.each<[string, [number, number], [number, number]]>([
  ['dot', [44, 60], [84, 60]],
  ['post', [64, 90], [64, 30]],
])('the melon rolls off a mere %s, and a flat line over the cake holds it', async (_, from, to) => {
  const level = await openLevel('-story01_17', { step: 2 });
  await level.play(stroke(from, to));
  await untilReplayed(level);
  await winBy(level, [stroke([-50, -60], [150, -60])]);
});
