import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { filesIn } from './files.ts';
import { type Line, linesOf, textFiles } from './texts.ts';

const TABLES = 'virtual:tables';

/** How a story's line is shown, as far as its row says nothing else. */
const LINE = { type: 1, contentDir: 0, time: 1.4, isPause: 1, offsetY: 0 };

/** A story's lines are numbered from here on; their rows count from 1. */
const LINES_BEFORE = 1000;

const byId = <R extends object>(rows: R[]) => Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...row }]));
const numberOf = (line: Line) => Number.parseInt(line.what, 10);

/** The cells that are filled, as numbers. */
const numbers = (cells: Record<string, string>) =>
  Object.fromEntries(Object.entries(cells).flatMap(([column, cell]) => (cell ? [[column, Number(cell)]] : [])));

/** The IDs of the levels with an animated hint: a file `Tips` + ID. */
const animatedHints = () => filesIn('src/levels', '.ts').flatMap(file => /\bTips([^/\\]+)\.ts$/.exec(file)?.[1] ?? []);

function gameTables() {
  const lines = linesOf('zh');
  const animated = animatedHints();
  const hints = new Map<string, string[]>();
  for (const { where, what, zh } of lines)
    if (what.startsWith('hint')) hints.set(where, [...(hints.get(where) ?? []), zh]);
  return {
    Result: byId(
      lines
        .filter(({ where, what }) => what === 'win' && /^-*\d/.test(where))
        .map(({ where, zh }) => ({ levelID: Number.isNaN(Number(where)) ? where : Number(where), wintext: zh })),
    ),
    Tips: byId(
      [...hints].map(([levelID, ofStages]) => ({
        levelID,
        tips1: ofStages.join('|'),
        tips2: '',
        tipsType: animated.includes(levelID) ? 2 : 1,
      })),
    ),
    ChatLibrary: byId(
      lines
        .filter(line => line.isTrue !== undefined && numberOf(line))
        .map(line => ({ textID: numberOf(line), content: line.zh, isTrue: Number(line.isTrue || -1) })),
    ),
    Dialog: Object.fromEntries(
      lines
        .filter(line => line.where.startsWith('-story') && numberOf(line))
        .map(line => {
          const { where, what, zh, ...given } = line;
          const dialogID = numberOf(line);
          const id = dialogID - LINES_BEFORE;
          return [id, { id, dialogID, content: zh, ...LINE, ...numbers(given) }];
        }),
    ),
  };
}

/** Makes the tables of hints, win lines, bubbles and chat texts out of the text files in `assets/texts`. */
export function tables(): Plugin {
  return {
    name: 'tables',
    resolveId: id => (id === TABLES ? `\0${id}` : undefined),
    load(id) {
      if (id !== `\0${TABLES}`) return;
      for (const file of textFiles()) this.addWatchFile(resolve(file));
      return `export default ${JSON.stringify(gameTables())}`;
    },
  };
}
