// Tests some levels alone, lets the monkeys play for long, or plays the levels of the finished site in Chromium:
//   npm run levels -- [ID or folder …]
//   npm run monkey -- [ID, folder or "game" …] [--touches 1000] [--seed 1] [--lang de] [--round 7]
//   npm run tour -- [ID or folder …]
import { spawnSync } from 'node:child_process';
import { commandLine } from './commandLine.js';
import { pathsIn } from './look/site.js';

const SHARES = 8;
const LONG_RUN = '1000';

const { words, flag, option } = commandLine();
const isMonkey = flag('--monkey');
const isTour = flag('--tour');
const env = {
  MONKEY_TOUCHES: option('--touches') ?? (isMonkey ? LONG_RUN : undefined),
  MONKEY_SEED: option('--seed'),
  MONKEY_LANG: option('--lang'),
  MONKEY_ROUND: option('--round'),
};
const wantsAll = !words.length;
const wantsGame = flag('game') || (isMonkey && wantsAll);

const all = pathsIn('src/levels').filter(file => /\/vantu_kel_level[^/]*\.ts$/.test(file));

/** @param {string} word An ID, a folder in src/levels, or the path of either. */
function filesOf(word) {
  const name = word.replace(/:\d+$|\/$/, '');
  const files = all.filter(file => file.endsWith(`/vantu_kel_level${name}.ts`) || `/${file}/`.includes(`/${name}/`));
  if (files.length) return files;
  console.error(`There is no level or folder of levels "${word}".`);
  return process.exit(1);
}

const levels = wantsAll ? all : [...new Set(words.flatMap(filesOf))];
// each test file has to import the engine before it can play
const shares = Math.min(SHARES, Math.ceil(levels.length / (isMonkey ? 2 : 12)));
const tests = isTour
  ? ['test/browser/tour.test.ts']
  : Array.from({ length: shares }, (_, i) => `test/levels/all/${i + 1}.test.ts`);
if (wantsGame) tests.push('test/monkey/game.test.ts');

const vitest = ['node_modules/vitest/vitest.mjs', 'run', ...tests, ...(isMonkey ? ['-t', 'monkey'] : [])];
// a long run tells of each level as it ends
if (isMonkey || isTour) vitest.push('--reporter=verbose');
const { status } = spawnSync(process.execPath, vitest, {
  stdio: 'inherit',
  env: { ...process.env, ...env, LEVELS: levels.join(), SHARES: `${shares}` },
});
process.exit(status ?? 1);
