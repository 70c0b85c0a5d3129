/** East Asian letters, signs of full width, and emoji. */
const FULL =
  /[\u1100-\u115f\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6]|[\u{1f000}-\u{3ffff}]/u;

export type TextMeasure = (text: string, size: number, font: string) => number;

/** An estimated text width, the same on every machine. */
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

const words = new Intl.Segmenter('zh', { granularity: 'word' });
const OPENS = /[“‘（《「『【(]$/u;
const CLINGS = /^[\s，。、！？：；）》」』】”’…,.!?:;)%]/u;

/** The pieces a line may not be broken in: a word with its brackets, stops and blanks. */
export function piecesOf(text: string): string[] {
  const pieces: string[] = [];
  for (const { segment } of words.segment(text)) {
    const last = pieces.at(-1);
    // text without blanks stays together, except for East Asian words
    const goesOn = last && (CLINGS.test(segment) || OPENS.test(last) || !(/\s$/.test(last) || isFull(last, segment)));
    if (goesOn) pieces[pieces.length - 1] = last + segment;
    else pieces.push(segment);
  }
  return pieces;
}

const isFull = (before: string, after: string) => FULL.test(before.at(-1)!) || FULL.test(after);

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

/** The same number of lines, but of about the same length: no word is left alone. */
export function breakEvenly(text: string, width: number, widthFor: (line: string) => number): string[] {
  return text.split('\n').flatMap(paragraph => {
    const lines = breakLines(paragraph, width, widthFor);
    let tooLittle = widthFor(paragraph) / lines.length - 1;
    let enough = width;
    while (lines.length > 1 && enough - tooLittle > 4) {
      const middle = (tooLittle + enough) / 2;
      if (breakLines(paragraph, middle, widthFor).length > lines.length) tooLittle = middle;
      else enough = middle;
    }
    return lines.length > 1 ? breakLines(paragraph, enough, widthFor) : lines;
  });
}
