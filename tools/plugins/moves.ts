/*
 * Cuts from level modules, in builds only, the exported variables and export lists whose names all
 * stand in `MOVES`.
 */
import type { Plugin } from 'vite';

const MOVES = ['solve', 'wrong', 'exceptions'];

/** Leaves out of the build how levels are played, and with it whatever only their moves need. */
export function moves(): Plugin {
  return {
    name: 'moves',
    apply: 'build',
    transform(code, id) {
      if (!/\/src\/levels\/.*\.ts$/.test(id)) return;
      let rest = code;
      // Last statement first, so that a cut doesn't shift the offsets of those still to come.
      for (const statement of this.parse(code).body.reverse()) {
        if (statement.type !== 'ExportNamedDeclaration') continue;
        const { declaration, specifiers } = statement;
        const names = specifiers.map(({ exported }) => ('name' in exported ? exported.name : exported.value));
        if (declaration?.type === 'VariableDeclaration') {
          names.push(...declaration.declarations.map(({ id }) => ('name' in id ? id.name : '')));
        }
        // `export const solve = …, title = …` stays whole, since one of its names isn't a move.
        if (names.length && names.every(name => MOVES.includes(`${name}`))) {
          rest = rest.slice(0, statement.start) + rest.slice(statement.end);
        }
      }
      return { code: rest, map: null };
    },
  };
}
