export type TextMeasure = (text: string, size: number, font: string) => number;

/** Widths in parts of the letter size: Korean letters, then East Asian ones, signs of full width and emoji. */
const WIDTHS: [letters: RegExp, width: number][] = [
  [/[\uac00-\ud7a3]/, 0.92],
  [/[\u1100-\u115f\u2e80-\ua4cf\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6]|[\u{1f000}-\u{3ffff}]/u, 1],
  [/[ .,:;!'’|()[\]ijlI]/, 0.3],
  [/[A-Zmw%@…—]/, 0.68],
  [/./u, 0.55],
];
const letterWidths = new Map<string, number>();

/** An estimated text width, the same on every machine. */
const byCount: TextMeasure = (text, size) => {
  let width = 0;
  for (const letter of text) {
    let own = letterWidths.get(letter);
    if (own === undefined) letterWidths.set(letter, (own = WIDTHS.find(([letters]) => letters.test(letter))?.[1] ?? 0));
    width += own * size;
  }
  return width;
};

let measure = byCount;

/** The width of a line; the page measures with the real font. */
export const widthOf: TextMeasure = (text, size, font) => measure(text, size, font);

export function measureWith(other: TextMeasure | null) {
  measure = other ?? byCount;
}

const words = typeof Intl.Segmenter === 'function' ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;
/** Stands in for the words where the device can't tell them. */
const SYLLABLES = /\s+|[\p{Script=Han}\p{Script=Hiragana}]|[^\s\p{Script=Han}\p{Script=Hiragana}]+/gu;
const wordsOf = (text: string) =>
  words ? [...words.segment(text)].map(({ segment }) => segment) : (text.match(SYLLABLES) ?? []);

/** No line ends with one of these. */
const OPENS = /[“‘（《「『【(„っッ]$|^[おご]$/u;
/** No line begins with one of these. */
const CLINGS = /^[\s，。、！？：；）》」』】”’…,.!?:;)%ー・々～っゃゅょッャュョ]/u;
/** Belongs to the word before it. */
const PARTICLE = /^[的了着吗呢吧啊呀们はがを]$/u;
/** The Korean "not" belongs to the verb after it. */
const NOT = /(^|\P{L})안\s+$/u;
/** After these a line ends best. */
const PAUSE = /[，。、！？…：；,.!?:;][”’」』）)]*\s*$|\p{Script=Han}\s+$/u;
/** Chinese and Japanese have no blanks between words. */
const UNSPACED = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\u3000-\u30ff\uff00-\uff60]/u;
const KANA = /\p{Script=Hiragana}/u;
const KATAKANA = /[\p{Script=Katakana}ー]/u;
const SHORT = /^\p{Script=Han}$/u;

/** What a break costs, where one more line costs 1. */
const COST = { pause: 0, word: 0.3, part: 0.6, ending: 3 };

/** What it costs to break a line between two words; undefined where there must be no break. */
function costBetween(line: string, last: string, next: string, isJapanese: boolean): number | undefined {
  const isSpaced = /\s$/.test(line);
  if (CLINGS.test(next) || OPENS.test(last) || NOT.test(line)) return;
  if (PARTICLE.test(next) && !PAUSE.test(line)) return;
  if (KATAKANA.test(line.at(-1)!) && KATAKANA.test(next[0]!)) return;
  if (!isSpaced && !UNSPACED.test(line.at(-1)! + next[0]) && !/\p{L}-$/u.test(line)) return;
  if (PAUSE.test(line)) return COST.pause;
  if (isSpaced || line.endsWith('-')) return COST.word;
  // a letter or digit belongs to what follows, as in "T恤" and "3回"
  if (/\w$/.test(last)) return;
  // a Japanese phrase ends in hiragana, and the next one seldom begins with it
  if (isJapanese && KANA.test(next[0]!)) return /^[をにはが]$/.test(last) && next.length > 1 ? COST.word : COST.ending;
  if (isJapanese) return KANA.test(last) ? COST.word : COST.part;
  return [last, next].some(word => SHORT.test(word) && !PARTICLE.test(word)) ? COST.part : COST.word;
}

/** A text that stays in one line, and what it costs to break the line after it. */
interface Piece {
  text: string;
  cost: number;
}

function piecesOf(text: string): Piece[] {
  const pieces: Piece[] = [];
  const isJapanese = KANA.test(text);
  let last = '';
  for (const word of wordsOf(text)) {
    const piece = pieces.at(-1);
    const cost = piece && costBetween(piece.text, last, word, isJapanese);
    if (piece && cost === undefined) piece.text += word;
    else {
      if (piece) piece.cost = cost!;
      pieces.push({ text: word, cost: 0 });
    }
    last = word;
  }
  return pieces;
}

/** The phrases of a text, for lines that are filled one by one. */
export function phrasesOf(text: string): string[] {
  const phrases: string[] = [];
  let isOpen = false;
  for (const { text: piece, cost } of piecesOf(text)) {
    if (isOpen) phrases[phrases.length - 1] += piece;
    else phrases.push(piece);
    isOpen = cost === COST.ending;
  }
  return phrases;
}

/** Breaks a text into as few lines as it needs, of about the same length, and rather between phrases than words. */
export function breakLines(text: string, width: number, widthFor: (line: string) => number): string[] {
  return text.split('\n').flatMap(paragraph => {
    const pieces = piecesOf(paragraph);
    const best = [{ cost: 0, lines: [] as string[] }];
    for (const [i, { cost }] of pieces.entries()) {
      let line = '';
      for (let start = i; start >= 0; start--) {
        line = pieces[start]!.text + line;
        const share = widthFor(line.trimEnd()) / width;
        if (share > 1 && start < i) break;
        const before = best[start]!;
        const total = before.cost + 1 + share ** 2 + cost;
        const known = best[i + 1];
        if (!known || total < known.cost) best[i + 1] = { cost: total, lines: [...before.lines, line.trimEnd()] };
      }
    }
    return pieces.length ? best.at(-1)!.lines : [''];
  });
}
