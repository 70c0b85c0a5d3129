import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { filesIn } from '../plugins/files.ts';

/** The tables that say in what order levels are played, as they are written. */
export const levelMaps = () =>
  filesIn('assets/tables', '.json')
    .filter(file => basename(file).startsWith('LevelMap'))
    .map(file => ({ file, text: readFileSync(file, 'utf8') }));

/** A level map with its rows numbered from 1 in the order in which they stand. */
export function numbered(map: string) {
  let id = 0;
  return map.replace(/^ {2}"\d+": \{"id": \d+/gm, () => `  "${++id}": {"id": ${id}`);
}
