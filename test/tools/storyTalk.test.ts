/*
 * Plays one story with the console silenced and checks that `isStoryTalk` knows each thing it
 * says.
 */
import { format } from 'node:util';
import { expect, test, vi } from 'vitest';
import { solutionOf } from '../levels/files';
import { openLevel } from '../levels/openLevel';
import { isStoryTalk } from '../storyTalk';

test('what a failing story prints is not buried in what every story says', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const level = await openLevel('-story01_02');
  await level.play(...(await solutionOf('-story01_02')));
  await level.within(10, () => level.isWon);
  const said = log.mock.calls.map(line => format(...line));
  // Without this, a story that says nothing would pass the next check.
  expect(said.length).toBeGreaterThan(4);
  expect(said.filter(line => !isStoryTalk(line))).toEqual([]);
  // One strange line is enough to let the whole output through.
  expect(isStoryTalk(`${said[0]}\nwhere is the cake?\n`)).toBe(false);
});
