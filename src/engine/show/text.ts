/** East Asian letters, signs of full width, and emoji. */
const FULL =
  /[\u1100-\u115f\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6]|[\u{1f000}-\u{3ffff}]/u;

export type TextMeasure = (text: string, size: number, font: string) => number;

/** The same on every machine. */
const byCount: TextMeasure = (text, size) => {
  let width = 0;
  for (const letter of text) width += FULL.test(letter) ? size : size * 0.55;
  return width;
};

let measure = byCount;

/** The width of a line; the page measures with the real font. */
export const widthOf: TextMeasure = (text, size, font) => measure(text, size, font);

export function measureWith(other: TextMeasure | null) {
  measure = other ?? byCount;
}

/** The pieces a line may not be broken in: a word or one East Asian letter, with its brackets, stops and blanks. */
const PIECE = /[“‘（《「『【(]*(?:[^\s\u2e80-\u9fff\uff00-\uffef]+|\S)[，。、！？：；）》」』】”’…]*\s*/gu;
export const piecesOf = (text: string): string[] => text.match(PIECE) ?? [];

/** Breaks a text where a line is full. */
export function breakLines(text: string, width: number, widthFor: (line: string) => number): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    let line = '';
    for (const piece of piecesOf(paragraph)) {
      if (line && widthFor((line + piece).trimEnd()) > width) {
        lines.push(line.trimEnd());
        line = '';
      }
      line += piece;
    }
    lines.push(line.trimEnd());
  }
  return lines;
}
