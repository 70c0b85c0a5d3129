/*
 * Narrows a build to one edition. `edition` reads and checks the name once, when the plugin is
 * created, and its hooks then share it. In builds only, `transform` cuts the settings table down
 * to that edition's row, while `load` writes a virtual module with the edition's number and its
 * adapter, which `adapterOf` finds by reading the adapter files as text.
 */
import { readFileSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import type { Plugin, Rolldown } from 'vite';
import { ePlatformId } from '../../src/hosts/PlatformDefine.ts';
import { byName, filesIn } from './files.ts';

const MODULE = 'virtual:edition';
const WEB = 'WEB_MR4';

export type EditionName = keyof typeof ePlatformId;
/**
 * A numeric enum also maps its numbers back to names, so keys such as "0" are dropped here.
 */
export const editionNames = Object.keys(ePlatformId).filter(key => Number.isNaN(Number(key))) as EditionName[];

/** The file and class of an edition's adapter: each file in the folder lists the editions that it serves. */
export function adapterOf(edition: EditionName) {
  const served = filesIn(resolve('src/hosts/adapters'), '.ts').flatMap(file => {
    // Line comments go first, so that an edition commented out of a list doesn't count.
    const code = readFileSync(file, 'utf8').replace(/\/\/.*/g, '');
    const [, list] = /\beditions\b.*= \[((\s*ePlatformId\.\w+,?)*)\s*\]/.exec(code) ?? [];
    if (list === undefined) throw new Error(`${file} has no list "editions"`);
    return [...list.matchAll(/ePlatformId\.(\w+)/g)].map(([, name]): [string, string, string] => [name!, file, file]);
  });
  // An edition listed in two files throws here; one listed in none gives undefined, and `load`
  // then exports an undefined `Adapter`.
  const file = byName('adapter of', served).get(edition);
  return file ? { file, name: basename(file, '.ts') } : undefined;
}

/** The object that `PlatformConfig.appInfo` begins with. */
function editionTable({ body }: ReturnType<Rolldown.PluginContext['parse']>) {
  const declared = body.map(statement =>
    statement.type === 'ExportNamedDeclaration' ? statement.declaration : statement,
  );
  for (const member of declared.flatMap(each => (each?.type === 'ClassDeclaration' ? each.body.body : []))) {
    if (member.type !== 'PropertyDefinition' || member.value?.type !== 'ObjectExpression') continue;
    if ('name' in member.key && member.key.name === 'appInfo') return member.value;
  }
  throw new Error('PlatformConfig has no table "appInfo"');
}

/** Gives the game the edition that the variable EDITION names. A build holds no other's adapter or settings. */
export function edition(): Plugin {
  // An empty EDITION counts as unset.
  const name = (process.env.EDITION || WEB) as EditionName;
  if (!editionNames.includes(name)) throw new Error(`EDITION is "${name}", and not one of ${editionNames.join(', ')}`);
  return {
    name: 'edition',
    transform(code, id) {
      if (this.environment.mode !== 'build' || !id.endsWith('/src/hosts/PlatformConfig.ts')) return;
      const table = editionTable(this.parse(code));
      // The dot and the bracket make the match whole: `.WEB]` isn't found in
      // `[ePlatformId.WEB_MR4]`.
      const own = table.properties.map(row => code.slice(row.start, row.end)).find(row => row.includes(`.${name}]`));
      return { code: `${code.slice(0, table.start)}{ ${own} }${code.slice(table.end)}`, map: null };
    },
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
