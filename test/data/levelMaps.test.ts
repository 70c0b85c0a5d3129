/*
 * Checks the level map tables as the text tool delivers them: row numbers, the stages of each
 * story, and levels that stand in no table. All maps are parsed once at the top, and the tests
 * share those rows without changing them. The story test also loads each story's level and
 * compares its solution with the rows.
 */
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { expect, test } from 'vitest';
import type { LevelRow } from '../../src/data/rows';
import { movesByStage } from '../../src/play/solving';
import { levelMaps, numbered } from '../../tools/text/levelMaps';
import { levelFiles, loadLevel } from '../levels/files';

const maps = levelMaps().map(({ file, text }) => ({
  name: basename(file, '.json'),
  text,
  rows: Object.values<LevelRow>(JSON.parse(text)),
}));
const rowsOf = (name: string) => maps.find(map => map.name === name)!.rows;
/**
 * Each story id once, in the order of its first row; the Set keeps insertion order.
 */
const storiesIn = (rows: LevelRow[]) => [...new Set(rows.map(row => row.levelID).filter(id => id.includes('story')))];

test('the rows of every level map are numbered in their order: `npm run texts` does it', () => {
  expect(maps.filter(({ text }) => numbered(text) !== text).map(({ name }) => name)).toEqual([]);
  const table = (...ids: number[]) => ids.map(id => `  "${id}": {"id": ${id}, "levelID": "-1"}`).join(',\n');
  // The second 2 becomes 3 and the old 3 becomes 4, while the levelID of each row stays as it was.
  expect(numbered(table(1, 2, 2, 3))).toBe(table(1, 2, 3, 4));
});

test('a map that has a story has a row for each of its stages, as the other maps do', async () => {
  const faults: string[] = [];
  const starts = new Map<string, string>();
  for (const { name, rows } of maps) {
    for (const story of storiesIn(rows)) {
      const stages = rows.filter(({ levelID }) => levelID === story);
      const all = movesByStage((await loadLevel(story)).solve).map(([step]) => step);
      const steps = stages.map(row => row.step);
      const times = `${stages.map(row => row.levelIn)}`;
      // Only the first fault of this chain is reported for a story. Arrays are compared as
      // comma-joined strings. The next check relies on ids that rise by one: stages 5, 6, 7 span
      // 2, less than their count of 3, but 5, 6, 8 span 3 and so have a foreign row between them.
      if (`${steps}` !== `${all}`) faults.push(`${name} has the stages ${steps} of ${story}, which are ${all}`);
      else if (stages.at(-1)!.id - stages[0]!.id >= stages.length) faults.push(`${name} interrupts ${story}`);
      else if (times !== (starts.get(story) ?? times))
        faults.push(`${name} begins ${story} otherwise than another map`);
      // Only the last stage of a story may carry powerReward, so the last row is cut off before
      // looking.
      if (stages.slice(0, -1).some(row => row.powerReward)) faults.push(`${name} gives the gift within ${story}`);
      starts.set(story, times);
    }
  }
  expect(faults).toEqual([]);
}, 120_000);

test('both tables of mode 12 go on alike after their first stories', () => {
  // The first story of each table is dropped, since only the order after it has to agree.
  const [first, second] = ['LevelMap12', 'LevelMap12_1'].map(name => storiesIn(rowsOf(name)).slice(1));
  expect(second).toEqual(first);
});

test('a level has a row in a map, or the guide counts it among those outside', () => {
  // The count comes from the guide's own sentence. If that wording changes, exec gives null and
  // the destructuring throws, so sentence and pattern must change together.
  const [, outside] = /(\d+) levels are in no map/.exec(readFileSync('src/levels/README.md', 'utf8'))!;
  const placed = new Set(maps.flatMap(({ rows }) => rows.map(row => row.levelID)));
  const unplaced = levelFiles.filter(({ id }) => !placed.has(id));
  expect(unplaced.length, 'levels without a row; see "Into a mode" in src/levels/README.md').toBe(Number(outside));
});
