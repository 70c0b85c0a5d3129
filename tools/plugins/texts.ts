import { readFileSync } from 'node:fs';
import { Converter } from 'opencc-js';

export type Line = Record<string, string>;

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
