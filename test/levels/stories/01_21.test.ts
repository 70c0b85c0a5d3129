/*
 * Draws walls that fail to save the snowman, waits for the replay, and looks at how the stage
 * recovers and what Minnow says about the mistake. A right wall must still win afterwards.
 */
import { expect, test, vi } from 'vitest';
import { solve as snowmanMoves } from '../../../src/levels/stories/01_21/vantu_kel_level-story01_21';
import { stroke } from '../../../src/play/solving';
import { LevelStory } from '../../../src/play/story';
import { openLevel } from '../openLevel';
import { untilReplayed, winBy } from './storyChecks';

test('a wall behind the snowman replays the stage, and one before him then wins', async () => {
  const level = await openLevel('-story01_21');
  await level.play(stroke([260, 50], [260, -250]));
  await untilReplayed(level);
  // The snowball is back at its start, so the second wall meets a fresh throw.
  expect(level.get('snowball').x).toBeCloseTo(-120);
  await winBy(level, snowmanMoves[1]);
});

test.each([
  ['low wall', [-20, -200], [-20, -330], 1503],
  ['roof', [-100, 250], [60, 250], 1504],
  ['wall behind the snowman', [260, 50], [260, -250], 1505],
  ['wall on the snowman', [90, 50], [90, -250], 1505],
] as const)('after a %s Minnow tells what was wrong', async (_, from, to, line) => {
  const level = await openLevel('-story01_21');
  await level.play(stroke([...from], [...to]));
  // The spy is set before the replay is awaited, since the line is spoken on the way there.
  const say = vi.spyOn(level.root.get(LevelStory)!, 'say');
  await untilReplayed(level);
  expect(say).toHaveBeenCalledWith(line, expect.anything(), expect.anything());
});
