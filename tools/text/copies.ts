import {
  inTraditional,
  isPicture,
  type Line,
  linesOf,
  OUTDATED,
  readLines,
  sourceNames,
  type Translation,
  textFile,
  withoutMark,
} from '../plugins/texts.ts';

/** What a translation has as often as the Chinese: places for values, pictures, divisions. */
const FIXED = /%[sd]|<img[^>]*>|\|/g;
/** Without a letter beside it "…" is drawn in its Chinese shape, at half height. */
const LONE_DOTS = /(^|\s)…(?![\p{L}…])/u;

/** A copy's `where` goes on with the number of further places. */
const placeOf = ({ where, what }: Line) => `${where.replace(/ \(\+\d+\)$/, '')} ${what}`;

function inShort(places: string[]) {
  const [first = '', ...others] = new Set(places);
  return others.length ? `${first} (+${others.length})` : first;
}

function gather(lines: Line[], key: (line: Line) => string, value: (line: Line) => string) {
  const all = new Map<string, string[]>();
  for (const line of lines) all.set(key(line), [...(all.get(key(line)) ?? []), value(line)]);
  return all;
}

/**
 * The rows of a language's files, by file name, made from the Chinese ones and from the rows that the language and the
 * English have so far. Each text stands once, in the first file that shows it. A translation moves along with its text;
 * where the Chinese has changed, the old translation stays with a mark.
 */
export function renew(language: Translation, sources: Map<string, Line[]>, lines: Line[], english: Line[]) {
  const places = gather(
    [...sources.values()].flat(),
    ({ zh }) => zh,
    ({ where }) => where,
  );
  const known = new Map(lines.map(line => [line.zh, line[language]]));
  const old = gather(
    lines.filter(line => line[language] && !places.has(line.zh)),
    placeOf,
    line => OUTDATED + withoutMark(line[language]!),
  );
  const inEnglish = new Map(english.map(({ zh, en = '' }) => [zh, withoutMark(en)]));

  const done = new Set<string>();
  const copyOf = (line: Line): Line => {
    const { what, zh } = line;
    done.add(zh);
    const translation = known.get(zh) || old.get(placeOf(line))?.shift() || '';
    return { where: inShort(places.get(zh)!), what, zh, en: inEnglish.get(zh) ?? '', [language]: translation };
  };
  return new Map(
    [...sources].map(([name, ofFile]) => {
      const copies = ofFile.flatMap(line => (isPicture(line.zh) || done.has(line.zh) ? [] : copyOf(line)));
      // traditional Chinese is written only where the converter gets it wrong
      return [name, language === 'tw' ? copies.filter(({ zh, tw }) => tw && tw !== inTraditional(zh)) : copies];
    }),
  );
}

/** The rows that the files of a language should have now. */
export function rowsFor(language: Translation) {
  const sources = new Map(sourceNames().map(name => [name, readLines(textFile('zh', name))]));
  return renew(language, sources, linesOf(language), linesOf('en'));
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
  if (LONE_DOTS.test(translation)) return 'has a "…" that hangs on no word';
}
