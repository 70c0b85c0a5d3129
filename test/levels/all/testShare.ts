// Vitest gives each test file a core, so the levels are dealt out to the files beside this one.
import { readFileSync } from 'node:fs';
import { test } from 'vitest';
import { described, expectNone } from '../../blame';
import { monkeyFindings } from '../../monkey/levelMonkey';
import { faultsOf, twinsOf } from '../checks/faultsOf';
import { type ListedLevel, levelFiles, namedLevels } from '../files';

/** `npm run levels` and `npm run monkey` start only as many of these files as their levels need. */
const { SHARES = '8' } = process.env;
const wanted = namedLevels ?? levelFiles;

/** Where a level's file says how it is solved. */
function solutionLine({ path }: ListedLevel) {
  const before = readFileSync(path, 'utf8').split('export const solve')[0]!;
  return `${path}:${before.split('\n').length}:1`;
}

/** Runs a check of a level. What it finds or throws leads to the level's file. */
async function expectSound(level: ListedLevel, faultsOf: (level: ListedLevel) => Promise<string[]>) {
  const faults = await faultsOf(level).catch(error => [`${level.id}: ${described(error)}`]);
  expectNone(faults, solutionLine(level));
}

export function testShare(share: number) {
  for (const level of wanted.filter((_, i) => i % Number(SHARES) === share - 1)) {
    test(`level ${level.id}`, { timeout: 180_000 }, async () => {
      await expectSound(level, async () => [...twinsOf(level, levelFiles), ...(await faultsOf(level))]);
    });
    test(`monkey: level ${level.id}`, { timeout: 0 }, () => expectSound(level, monkeyFindings));
  }
}
