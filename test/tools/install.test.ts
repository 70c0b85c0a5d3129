/*
 * Runs `tools/install.js` in a throwaway project and checks which packages it brings and whether
 * it lays them anew. `openProject` packs small packages, writes a lock file and hands out the
 * actions; the tests then install, change something and install again. A mark in `node_modules`
 * tells both cases apart. All packages come from local archives, so no network is needed.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';
import { emptyFolder, writeFile } from '../emptyFolder';

/**
 * A project with our settings for npm and one package of each kind. `environment` and `own` are a developer's: variables,
 * and what stands in the home folder's .npmrc.
 */
function openProject(environment: NodeJS.ProcessEnv = {}, own = '') {
  const folder = emptyFolder();
  // An empty name describes the project itself: its `package.json` lands in the folder's root and
  // is called `game`.
  const describe = (name: string, more: object) =>
    writeFile(join(folder, name, 'package.json'), JSON.stringify({ name: name || 'game', version: '1.0.0', ...more }));
  // Gives `npm pack`'s file names: `tool` becomes `tool-1.0.0.tgz` in the folder.
  const packed = (...names: string[]) =>
    Object.fromEntries(names.map(name => [name, `file:${join(folder, name)}-1.0.0.tgz`]));
  const home = join(folder, 'home/.npmrc');
  // npm reads this file in place of the .npmrc of whoever runs the test, whose settings could
  // change the outcome.
  const env = { ...process.env, npm_config_userconfig: home };
  const npm = (words: string, more = {}) =>
    spawnSync(`npm ${words}`, { cwd: folder, env: { ...env, ...more }, shell: true });

  const offline = `offline=true\ncache=${join(folder, 'home/cache')}\n`;
  // The developer's own settings are added only after the lock file is written, so that they bear
  // on the installing and not on the lock.
  writeFile(home, offline);
  cpSync('.npmrc', join(folder, '.npmrc'));
  // `program` fits this system and `foreign` fits none, so the lock file names both but only one
  // can be installed. `further` fits as well, since it excludes just `another`.
  describe('program', { os: [process.platform] });
  describe('foreign', { os: ['another'] });
  describe('peer', {});
  describe('tool', { peerDependencies: packed('peer') });
  describe('further', { os: ['!another'] });
  npm('pack ./program ./foreign ./peer ./tool ./further');
  describe('', { devDependencies: packed('tool'), optionalDependencies: packed('program', 'foreign') });
  npm('install --package-lock-only');
  writeFile(home, offline + own);

  const packages = join(folder, 'node_modules');
  return {
    packages,
    addFurther: () => npm('install ./further-1.0.0.tgz', environment),
    /** What `npm start` does first. */
    install() {
      // The mark is put only into a folder that exists. If it is gone afterwards, the folder was
      // made anew; on the first run there is none, which also counts as needed.
      const mark = join(packages, '.mark');
      if (existsSync(packages)) writeFileSync(mark, '');
      spawnSync(process.execPath, [resolve('tools/install.js')], { cwd: folder, env: { ...env, ...environment } });
      return { wasNeeded: !existsSync(mark), packages: readdirSync(packages).filter(name => !name.startsWith('.')) };
    },
  };
}

/**
 * `peer` is here because `tool` asks for it, though the project doesn't name it. `foreign` is
 * missing because of its system.
 */
const ALL = ['peer', 'program', 'tool'];

test.each([
  ['in a container for production', { NODE_ENV: 'production' }, ''],
  ['where a developer’s own settings leave some out', {}, 'omit=optional\nlegacy-peer-deps=true'],
])('npm start brings all packages %s, and none anew after one was added', (_where, environment, own) => {
  const project = openProject(environment, own);
  expect(project.install()).toEqual({ wasNeeded: true, packages: ALL });
  // npm also notes the new package in the project's own files, so the next start must neither
  // install again nor remove it.
  project.addFurther();
  expect(project.install()).toEqual({ wasNeeded: false, packages: ['further', ...ALL] });
});

type Change = (packages: string) => void;

// Each change is made between two installs. Whatever it does to the folder, the second install
// must end with the same packages; `wasNeeded` says whether it had to lay them anew.
test.each<[what: string, wasNeeded: boolean, change: Change, environment?: NodeJS.ProcessEnv]>([
  ['anew where two installs at once have left half', true, at => rmSync(join(at, 'tool'), { recursive: true })],
  [
    'anew where the folder came from another system',
    true,
    at => cpSync(join(at, '../foreign'), join(at, 'foreign'), { recursive: true }),
  ],
  [
    'nothing where npm also lists what it has left out, as 11.3 to 11.6 do',
    false,
    at => {
      // This is npm's list of what it has put into the folder. The added entry names a package
      // without a folder, which must not count as missing.
      const list = JSON.parse(readFileSync(join(at, '.package-lock.json'), 'utf8'));
      list.packages['node_modules/foreign'] = { version: '1.0.0', optional: true, os: ['another'], ideallyInert: true };
      writeFileSync(join(at, '.package-lock.json'), JSON.stringify(list));
    },
  ],
  ['nothing more where the environment asks for no peers', false, () => {}, { npm_config_legacy_peer_deps: 'true' }],
])('npm start installs %s', (_what, wasNeeded, change, environment) => {
  const project = openProject(environment);
  project.install();
  change(project.packages);
  expect(project.install()).toEqual({ wasNeeded, packages: ALL });
});
