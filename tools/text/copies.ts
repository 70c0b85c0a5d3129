import { filesIn } from '../plugins/files.ts';
import {
  inTraditional,
  isPicture,
  type Line,
  OUTDATED,
  readLines,
  sourceNames,
  type Translation,
  textFile,
  withoutMark,
} from '../plugins/texts.ts';

/** What a translation has as often as the Chinese: places for values, pictures, divisions. */
const FIXED = /%[sd]|<img[^>]*>|\|/g;

const linesOf = (language: string) => filesIn(textFile(language, ''), '.tsv').flatMap(readLines);
/** A copy's `where` goes on with the number of further places. */
const placeOf = ({ where, what }: Line) => `${where.replace(/ \(\+\d+\)$/, '')} ${what}`;

function inShort(places: string[]) {
  const [first = '', ...others] = new Set(places);
  return others.length ? `${first} (+${others.length})` : first;
}

/** The translations of a language by their Chinese, and those whose Chinese is gone by their place. */
function translationsOf(language: Translation, sources: ReadonlyMap<string, unknown>) {
  const known = new Map<string, string>();
  const orphans = new Map<string, string[]>();
  for (const line of linesOf(language)) {
    const translation = line[language];
    if (!translation) continue;
    if (sources.has(line.zh)) known.set(line.zh, translation);
    else orphans.set(placeOf(line), [...(orphans.get(placeOf(line)) ?? []), translation]);
  }
  return { known, orphans };
}

/**
 * The rows that the files of a language should have, by file name: each text once, in the first file that shows it,
 * with the Chinese and the English beside its translation. A translation moves along with its text; where the Chinese
 * has changed, the old translation stays with a mark.
 */
export function rowsFor(language: Translation) {
  const files = sourceNames().map(name => [name, readLines(textFile('zh', name))] as const);
  const places = new Map<string, string[]>();
  for (const { zh, where } of files.flatMap(([, lines]) => lines)) places.set(zh, [...(places.get(zh) ?? []), where]);
  const english = new Map(linesOf('en').map(({ zh, en = '' }) => [zh, withoutMark(en)]));
  const { known, orphans } = translationsOf(language, places);

  const translated = (line: Line) => {
    if (known.has(line.zh)) return known.get(line.zh)!;
    const old = orphans.get(placeOf(line))?.shift();
    return old ? OUTDATED + withoutMark(old) : '';
  };
  const done = new Set<string>();
  const rowOf = (line: Line): Line => {
    done.add(line.zh);
    const { what, zh } = line;
    return { where: inShort(places.get(zh)!), what, zh, en: english.get(zh) ?? '', [language]: translated(line) };
  };
  return new Map(
    files.map(([name, lines]) => {
      const rows = lines.flatMap(line => (isPicture(line.zh) || done.has(line.zh) ? [] : rowOf(line)));
      // traditional Chinese is written only where the converter gets it wrong
      return [name, language === 'tw' ? rows.filter(({ zh, tw }) => tw && tw !== inTraditional(zh)) : rows];
    }),
  );
}

/** The text of a file with these rows. */
export const tableOf = (rows: readonly Line[]) =>
  [Object.keys(rows[0]!), ...rows.map(row => Object.values(row))].map(cells => `${cells.join('\t')}\n`).join('');

/** What is wrong with a translation, if anything. */
export function faultOf(zh: string, translation: string) {
  const fixed = (text: string) => `${(text.match(FIXED) ?? []).sort()}`;
  if (!translation) return 'is missing';
  if (translation.startsWith(OUTDATED)) return 'was written for other Chinese words';
  if (fixed(zh) !== fixed(translation))
    return `needs ${fixed(zh) || 'no signs'}, and has ${fixed(translation) || 'none'}`;
}
