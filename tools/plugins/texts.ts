import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Converter, CustomConverter } from 'opencc-js';
import { normalizePath } from 'vite';
import type { LanguageCode } from '../../src/data/rows.ts';
import { filesIn } from './files.ts';
import { TAIWAN } from './taiwan.ts';

/** A row of a text file: where the text is shown, and the text in Chinese or also in other languages. */
export type Line = { where: string; what: string; zh: string } & Record<string, string>;

/** All languages but Chinese, the source. */
export const LANGUAGES = ['en', 'ja', 'ko', 'de', 'tw'] as const satisfies LanguageCode[];
export type Translation = (typeof LANGUAGES)[number];
/** One text in the languages that it has. */
export type Text = { zh: string } & Partial<Record<Translation, string>>;

/** Stands before a translation whose Chinese has changed since it was written. */
export const OUTDATED = '(old) ';

const TEXTS = 'assets/texts';
export const textFiles = () => filesIn(TEXTS, '.tsv');

/** The names of the Chinese text files, as "levels/drag/slide.tsv". Those of other languages have the same ones. */
export const sourceNames = () =>
  filesIn(textFile('zh', ''), '.tsv').map(file => normalizePath(file).slice(`${TEXTS}/zh/`.length));
export const textFile = (language: string, name: string) => join(TEXTS, language, name);

/** The rows of a text file, by the names of its columns. */
export function readLines(file: string): Line[] {
  const [head = [], ...rows] = readFileSync(file, 'utf8')
    .trimEnd()
    .split(/\r?\n/)
    .map(line => line.split('\t'));
  return rows.map((cells, row) => {
    if (cells.length > head.length) throw new Error(`${file}:${row + 2} has more cells than columns`);
    return Object.fromEntries(head.map((column, i) => [column, cells[i] ?? ''])) as Line;
  });
}

export const linesOf = (language: LanguageCode) =>
  textFiles()
    .filter(file => file.startsWith(textFile(language, '')))
    .flatMap(readLines);

/** Chats also send pictures, by their names. */
export const isPicture = (text: string) => text.endsWith('.png');

let convert: ((text: string) => string) | undefined;
const inTaiwan = CustomConverter(TAIWAN);

/** A Chinese text in traditional letters and the words of Taiwan. */
export function inTraditional(text: string) {
  convert ??= Converter({ from: 'cn', to: 'twp' });
  return inTaiwan(convert(text));
}

export const withoutMark = (translation: string) =>
  translation.startsWith(OUTDATED) ? translation.slice(OUTDATED.length) : translation;

/** Every text of the game by its Chinese source. */
export function allTexts() {
  const sources = linesOf('zh').filter(({ zh }) => !isPicture(zh));
  const all = new Map<string, Text>(sources.map(({ zh }) => [zh, { zh }]));
  for (const language of LANGUAGES) {
    for (const line of linesOf(language)) {
      const text = all.get(line.zh);
      const translation = line[language];
      if (text && translation) text[language] = withoutMark(translation);
    }
  }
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

/** A level's file, and the files of its family that it imports. */
export function withImports(file: string, found = new Set<string>()) {
  if (found.has(file) || !existsSync(file)) return found;
  found.add(file);
  for (const [, path] of readFileSync(file, 'utf8').matchAll(/from '(\.[^']+)'/g)) {
    const imported = `${join(dirname(file), path!)}.ts`;
    if (imported.startsWith(join('src', 'levels'))) withImports(imported, found);
  }
  return found;
}

/** The ID of the level that a file holds, if it holds one. */
export const levelIn = (file: string) => /vantu_kel_level([^/\\]+)\.ts$/.exec(file)?.[1];

/** By level ID, the Chinese texts that the tables hold for it: title, hints, win line and what is said in it. */
export function textsByLevel() {
  const byLevel = new Map<string, string[]>();
  for (const { where, zh } of linesOf('zh')) byLevel.set(where, [...(byLevel.get(where) ?? []), zh]);
  return byLevel;
}
