/*
 * Makes each prefab that shares its base name with a source file, and gathers under the screen's
 * name the sounds it lacks and the errors raised on the way. The single assertion at the end shows
 * the whole list of faults.
 */
import { basename } from 'node:path';
import { expect, test } from 'vitest';
import { instantiate, resources } from '../src/engine';
import '../src/prefabs';
import { filesIn } from '../tools/plugins/files';
import { missingSounds } from './missingSounds';
import { Run } from './run';

test('every screen can be made, and all that it names is there', async () => {
  const run = new Run();
  const faults: string[] = [];
  // `home.ts` and `home.prefab.ts` both become `home`; names without a prefab drop out in the
  // loop.
  const names = filesIn('src', '.ts').map(file => basename(file).replace(/(\.prefab)?\.ts$/, ''));
  // the levels have a test of their own
  for (const name of names.filter(name => resources.exists('prefab', name) && !name.startsWith('vantu_kel_level'))) {
    const screen = instantiate(await resources.load('prefab', name));
    faults.push(...[...missingSounds(screen)].map(missing => `${name}: ${missing}`));
    faults.push(...run.takeErrors().map(({ where, error }) => `${name}, ${where}: ${error}`));
  }
  expect(faults).toEqual([]);
});
