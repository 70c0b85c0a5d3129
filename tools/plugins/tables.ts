import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { readLines, textFiles } from './texts.ts';

/** Levels whose hint is an animation. */
const ANIMATED_HINTS = new Set(['17', '217', '313', '323', '714', '725']);
const TABLES = 'virtual:tables';

const byId = <R extends object>(rows: R[]) => Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...row }]));

/** Makes the tables of hints, win lines, bubbles and chat texts out of the text files in `assets/texts`. */
export function tables(): Plugin {
  const gameTables = () => {
    const lines = textFiles().flatMap(readLines);
    const levels = lines.filter(line => line.hint_zh);
    return {
      Result: byId(
        levels
          .filter(level => /^-*\d/.test(level.levelID ?? ''))
          .map(({ levelID = '', win_zh }) => ({
            levelID: Number.isNaN(Number(levelID)) ? levelID : Number(levelID),
            wintext: win_zh,
          })),
      ),
      Tips: byId(
        levels.map(({ levelID = '', hint_zh }) => ({
          levelID,
          tips1: hint_zh,
          tips2: '',
          tipsType: ANIMATED_HINTS.has(levelID) ? 2 : 1,
        })),
      ),
      ChatLibrary: byId(
        lines
          .filter(line => line.chat)
          .map(line => ({ textID: Number(line.textID), content: line.zh, isTrue: Number(line.isTrue || -1) })),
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
