import { expect, test } from 'vitest';
import { solve as snowmanMoves } from '../../../src/levels/stories/01_21/vantu_kel_level-story01_21';
import { stroke } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { untilReplayed, winBy } from './storyChecks';

test('a wall behind the snowman replays the stage, and one before him then wins', async () => {
  const level = await openLevel('-story01_21');
  await level.play(stroke([260, 50], [260, -250]));
  await untilReplayed(level);
  expect(level.get('snowball').x).toBeCloseTo(-120);
  await winBy(level, snowmanMoves[1]);
});
