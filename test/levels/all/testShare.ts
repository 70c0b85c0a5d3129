// Vitest gives each test file a core, so the levels are dealt out to the files beside this one.
import { expect, test } from 'vitest';
import { monkeyFindings } from '../../monkey/levelMonkey';
import { faultsOf, twinsOf } from '../checks/faultsOf';
import { levelFiles, namedLevels } from '../files';

/** `npm run levels` and `npm run monkey` start only as many of these files as their levels need. */
const { SHARES = '8' } = process.env;
const wanted = namedLevels ?? levelFiles;

function expectNone(faults: string[]) {
  if (faults.length) expect.fail(`\n${faults.join('\n')}\n`);
}

export function testShare(share: number) {
  for (const level of wanted.filter((_, i) => i % Number(SHARES) === share - 1)) {
    test(`level ${level.id}`, { timeout: 180_000 }, async () => {
      expectNone([...twinsOf(level, levelFiles), ...(await faultsOf(level))]);
    });
    test(`monkey: level ${level.id}`, { timeout: 0 }, async () => expectNone(await monkeyFindings(level)));
  }
}
