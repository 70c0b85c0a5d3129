import { expect, test } from 'vitest';
import { solve as picnicMoves } from '../../../src/levels/stories/01_17/vantu_kel_level-story01_17';
import { stroke } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { untilReplayed, winBy } from './storyChecks';

test('the melon on the cake replays the stage, a second line comes too late, and a roof then wins', async () => {
  const level = await openLevel('-story01_17', { step: 2 });
  const melon = level.get('melon');
  expect(level.get('bareheaded scarecrow').active).toBe(true);
  await level.play(stroke([-300, 200], [-200, 200]), stroke([-60, -200], [140, -200]));
  await untilReplayed(level);
  await level.wait(3);
  expect(melon).toMatchObject({ x: expect.closeTo(64, 0), y: expect.closeTo(298, 0) });
  await winBy(level, picnicMoves[2]);
});
