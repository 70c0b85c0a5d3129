// `npm run texts` brings the tables of all languages up to date with the Chinese and the English, and numbers the rows of
// the level maps.
// `npm run texts -- ja levels/drag` then tells what is missing or wrong in a language, in all files or some.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { LANGUAGES, textFile } from './plugins/texts.ts';
import { faultOf, rowsFor, tableOf } from './text/copies.ts';
import { levelMaps, numbered } from './text/levelMaps.ts';

const [, , chosen, part = ''] = process.argv;
if (chosen && !LANGUAGES.some(language => language === chosen))
  throw new Error(`no language "${chosen}": ${LANGUAGES}`);

for (const language of LANGUAGES) {
  const files = rowsFor(language);
  rmSync(textFile(language, ''), { recursive: true, force: true });
  for (const [name, rows] of files) {
    if (!rows.length) continue;
    const file = textFile(language, name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, tableOf(rows));
    if (language !== chosen || !name.startsWith(part)) continue;
    const faults = rows.flatMap(({ where, what, zh, [language]: text = '' }) => {
      const fault = faultOf(zh, text);
      return fault ? `  ${where} ${what}: "${text || zh}" ${fault}` : [];
    });
    if (faults.length) console.log([`${file}: ${faults.length} of ${rows.length}`, ...(part ? faults : [])].join('\n'));
  }
}

for (const { file, text } of levelMaps()) if (numbered(text) !== text) writeFileSync(file, numbered(text));
