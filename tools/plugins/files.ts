import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** The files with this ending in a folder and in all folders below it. */
export const filesIn = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith(ending))
    .sort()
    .map(file => join(folder, file));

/** Gathers named things from many files. A name that is given twice is an error that names both files. */
export function byName<T>(kind: string, things: [name: string, file: string, thing: T][]) {
  const files = new Map<string, string>();
  for (const [name, file] of things) {
    if (files.has(name)) throw new Error(`The ${kind} "${name}" is given twice: in ${files.get(name)} and in ${file}`);
    files.set(name, file);
  }
  return new Map(things.map(([name, , thing]) => [name, thing]));
}
