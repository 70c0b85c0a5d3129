import { readFileSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { ePlatformId } from '../../src/hosts/PlatformDefine.ts';
import { byName, filesIn } from './files.ts';

const MODULE = 'virtual:edition';
const WEB = 'WEB_MR4';

export type EditionName = keyof typeof ePlatformId;
export const editionNames = Object.keys(ePlatformId).filter(key => Number.isNaN(Number(key))) as EditionName[];

/** The file and class of an edition's adapter: each file in the folder lists the editions that it serves. */
export function adapterOf(edition: EditionName) {
  const served = filesIn(resolve('src/hosts/adapters'), '.ts').flatMap(file => {
    const list = /\beditions = \[([^\]]*)\]/.exec(readFileSync(file, 'utf8'))?.[1] ?? '';
    return [...list.matchAll(/ePlatformId\.(\w+)/g)].map(([, name]): [string, string, string] => [name!, file, file]);
  });
  const file = byName('adapter of', served).get(edition);
  return file ? { file, name: basename(file, '.ts') } : undefined;
}

/** Gives the game the edition that the variable EDITION names, with its adapter and no other. */
export function edition(): Plugin {
  const name = (process.env.EDITION || WEB) as EditionName;
  if (!editionNames.includes(name)) throw new Error(`EDITION is "${name}", and not one of ${editionNames.join(', ')}`);
  return {
    name: 'edition',
    resolveId: id => (id === MODULE ? `\0${MODULE}` : undefined),
    load(id) {
      if (id !== `\0${MODULE}`) return;
      const adapter = adapterOf(name);
      const exported = adapter
        ? `export { ${adapter.name} as Adapter } from ${JSON.stringify(adapter.file)};`
        : 'export const Adapter = undefined;';
      return `export const platformId = ${ePlatformId[name]};\n${exported}`;
    },
  };
}
