/*
 * Checks that the place where the swans are joined in stage 1 outlives the level it happened in.
 * Every call of begin makes a new Run and shows the story again, so the joined places can only
 * come from state kept outside the level. The order matters: stage 3 is looked at before anything
 * is joined, stage 4 afterwards, and stage 1 last, where the swans are apart again.
 */
import { beforeAll, expect, test } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { ClipPlayer, type Node } from '../../src/engine';
import story from '../../src/levels/stories/01_15/vantu_kel_level-story01_15';
import { playMoves } from '../../src/play/solving';
import { beginLevel } from '../../src/play/story/stages';
import { SteppedHands } from '../hands';
import { named, Run } from '../run';

beforeAll(() => Cfg.initBySingleJson());

async function begin(step: number) {
  const run = new Run();
  const level = run.show(story);
  beginLevel(level, step);
  await run.frames(3);
  return { run, level };
}
const swans = (level: Node) =>
  [0, 1].map(i => {
    const { x, y } = named(level, `swan ${i}`);
    return [Math.round(x), Math.round(y)];
  });

test('the swans stay where they were joined, in every later stage', async () => {
  const untouched = [
    [20, -180],
    [160, -180],
  ];
  expect(swans((await begin(3)).level), 'the game was started anew').toEqual(untouched);

  const { run, level } = await begin(1);
  await run.until(() => level.get(ClipPlayer)!.held);
  // The drag ends at (-20, -120), yet swan 1 settles at (-60, -180), 140 px from its partner.
  await playMoves([{ do: 'drag', from: 'swan 1', by: [-180, 60] }], new SteppedHands(run, () => level, []));
  await run.seconds(1);
  const joined = [
    [-200, -180],
    [-60, -180],
  ];
  expect(swans(level)).toEqual(joined);
  expect(swans((await begin(4)).level)).toEqual(joined);
  expect(swans((await begin(1)).level), 'from the beginning').toEqual([
    [-200, -180],
    [160, -180],
  ]);
});
