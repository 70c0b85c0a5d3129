import { readFileSync } from 'node:fs';
import { Converter } from 'opencc-js';
import { filesIn } from './files.ts';

export type Line = Record<string, string>;

/** All languages but Chinese, the source. */
export const LANGUAGES = ['tw', 'en', 'ja', 'ko', 'de'] as const;
/** One text in the languages that it has. */
export type Text = { zh: string } & Partial<Record<(typeof LANGUAGES)[number], string>>;

export const SCREEN_TEXTS = 'assets/texts/screens.tsv';
export const textFiles = () => filesIn('assets/texts', '.tsv');

/** The lines of a table of texts, by the names of its columns. */
export function readLines(file: string): Line[] {
  const [head = [], ...rows] = readFileSync(file, 'utf8')
    .trimEnd()
    .split(/\r?\n/)
    .map(line => line.split('\t'));
  return rows.map(cells => Object.fromEntries(head.map((column, i) => [column, cells[i] ?? ''])));
}

let convert: ((text: string) => string) | undefined;

/** A Chinese text in traditional letters. */
export function inTraditional(text: string) {
  convert ??= Converter({ from: 'cn', to: 'twp' });
  return convert(text);
}

/** A column is named by its language, or by its subject and language; "|" parts several texts in one cell. */
export function textsOf(line: Line): Text[] {
  return Object.keys(line)
    .filter(column => /(^|_)zh$/.test(column) && line[column])
    .flatMap(column =>
      line[column]!.split('|').map((zh, i) => {
        const cells = LANGUAGES.map(language => [language, line[column.replace(/zh$/, language)]?.split('|')[i]]);
        return { zh, ...Object.fromEntries(cells.filter(([, text]) => text)) };
      }),
    );
}

/** Every text of the game by its Chinese source. */
export function allTexts() {
  const all = new Map<string, Text>();
  for (const text of textFiles().flatMap(readLines).flatMap(textsOf))
    all.set(text.zh, { ...all.get(text.zh), ...text });
  return all;
}

/** Traditional Chinese that nobody wrote by hand is converted. */
export const withTraditional = (text: Text): Text => ({ ...text, tw: text.tw ?? inTraditional(text.zh) });

/** The Chinese texts that stand in quotes in a file, but for what goes to the console. */
export const quotedIn = (file: string): string[] =>
  readFileSync(file, 'utf8')
    .replace(/^\s*console\.\w+\(.*\);$/gm, '')
    .match(/(?<=["'`])[^"'`\n]+(?=["'`])/g)
    ?.filter(text => /\p{Script=Han}/u.test(text)) ?? [];

/** The ID of the level that a file holds, if it holds one. */
export const levelIn = (file: string) => /vantu_kel_level([^/\\]+)\.ts$/.exec(file)?.[1];

/** By level ID, the Chinese texts that the tables hold for it: title, hints, win line and what is said in it. */
export function textsByLevel() {
  const byLevel = new Map<string, string[]>();
  for (const line of textFiles().flatMap(readLines)) {
    const level = line.levelID ?? line.story ?? line.chat;
    if (level) byLevel.set(level, [...(byLevel.get(level) ?? []), ...textsOf(line).map(({ zh }) => zh)]);
  }
  return byLevel;
}
