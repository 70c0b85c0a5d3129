import { join } from 'node:path';
import type { Plugin } from 'vite';
import { filesIn } from './files.ts';
import { inTraditional, type Line, readLines } from './texts.ts';

/** Levels whose hint is an animation. */
const ANIMATED_HINTS = new Set(['17', '217', '313', '323', '714', '725']);
const TABLES = 'virtual:tables';
/** One module for each language but Chinese, the source. */
const TEXTS = /^virtual:texts\/(tw|en|ja|ko|de)$/;

const byId = <R extends object>(rows: R[]) => Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...row }]));

/** Chinese texts with what they are in a language; a column is named by its language, or by its subject and language. */
function translations(lines: Line[], language: string): [string, string][] {
  return lines.flatMap(line =>
    Object.keys(line)
      .filter(column => /(^|_)zh$/.test(column))
      .flatMap(column => {
        const translated = (line[column.replace(/zh$/, language)] ?? '').split('|');
        return (line[column] ?? '').split('|').map((text, i): [string, string] => [text, translated[i] ?? '']);
      }),
  );
}

/** Makes the tables of hints, win lines, bubbles and translations out of the text files in `assets/texts`. */
export function tables(): Plugin {
  let folder = '';
  const files = () => filesIn(folder, '.tsv');

  const gameTables = () => {
    const lines = files().flatMap(readLines);
    const levels = lines.filter(line => line.hint_zh);
    return {
      Result: byId(
        levels
          .filter(level => /^-?\d+$/.test(level.levelID ?? ''))
          .map(level => ({ levelID: Number(level.levelID), wintext: level.win_zh })),
      ),
      Tips: byId(
        levels.map(({ levelID = '', hint_zh }) => ({
          levelID,
          tips1: hint_zh,
          tips2: '',
          tipsType: ANIMATED_HINTS.has(levelID) ? 2 : 1,
        })),
      ),
      Dialog: byId(
        lines
          .filter(line => line.dialogID)
          .map(line => ({
            dialogID: Number(line.dialogID),
            type: Number(line.type),
            content: line.content_zh,
            contentDir: Number(line.contentDir),
            time: Number(line.time),
            isPause: Number(line.isPause),
            offsetY: Number(line.offsetY),
          })),
      ),
    };
  };

  const texts = (language: string) => {
    const all = files().flatMap(file => translations(readLines(file), language));
    if (language !== 'tw') return Object.fromEntries(all.filter(([, text]) => text));
    return Object.fromEntries(all.map(([source, text]) => [source, text || inTraditional(source)]));
  };

  return {
    name: 'tables',
    configResolved(config) {
      folder = join(config.root, 'assets/texts');
    },
    resolveId: id => (id === TABLES || TEXTS.test(id) ? `\0${id}` : undefined),
    load(id) {
      const name = id.slice(1);
      const language = TEXTS.exec(name)?.[1];
      if (id[0] !== '\0' || (name !== TABLES && !language)) return;
      for (const file of files()) this.addWatchFile(file);
      return `export default ${JSON.stringify(language ? texts(language) : gameTables())}`;
    },
  };
}
