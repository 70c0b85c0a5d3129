import { breakEvenly, type Component, type Label, type Schedule, widthOf } from '#engine';

const PAUSE = /([，。！？…：]+”?\s*|[,.!?:]+["”]? )(?=.)/gu;

/** Two lines where a speaker would pause, if both have room; otherwise lines of about the same length. */
function spokenLines(label: Label): string[] {
  const lines = label.brokenLines();
  if (!label.wraps || lines.length < 2) return lines;
  const { text, size, font } = label;
  if (text.includes('\n')) return lines;
  const { width } = label.node;
  const long = (line: string) => widthOf(line, size, font);
  const halves = [...text.matchAll(PAUSE)].map(({ index, 0: { length } }) =>
    [text.slice(0, index + length), text.slice(index + length)].map(half => half.trim()),
  );
  const longest = (half: string[]) => Math.max(...half.map(long));
  const [best] = halves.sort((a, b) => longest(a) - longest(b));
  return best && longest(best) <= width ? best : breakEvenly(text, width, long);
}

/** Writes a text into a label, letter by letter. */
export class Typing {
  /** The width of the longest line once it is typed. */
  width = 0;
  private label!: Label;
  private text = '';
  /** The indices of the line breaks, fixed in advance so that no half-typed word jumps to the next one. */
  private breaks: number[] = [];
  private running: Schedule | null = null;

  constructor(private readonly owner: Component) {}

  /** Empties the label and prepares the text as the label would show it. Returns the number of lines. */
  set(label: Label, text: string): number {
    this.running?.stop();
    this.label = label;
    label.text = text;
    this.text = label.text;
    const lines = spokenLines(label);
    let end = 0;
    this.breaks = lines.slice(0, -1).map(line => (end = this.text.indexOf(line, end) + line.length));
    // the lines begin where they will stand once they are full
    this.width = Math.max(...lines.map(line => widthOf(line, label.size, label.font)));
    if (label.wraps && label.align === 'left') label.node.x = (label.node.width - this.width) / 2;
    label.text = '';
    return lines.length;
  }

  /** The first letter comes after one interval. */
  start(interval: number, done: () => void) {
    const { length } = this.text;
    if (!length) return done();
    let typed = 0;
    const next = () => {
      this.label.text = this.upTo(++typed);
      if (typed === length) done();
    };
    this.running = this.owner.every(interval, next, length);
  }

  private upTo(count: number) {
    const letters = [...this.text.slice(0, count).split('')];
    for (const at of this.breaks) if (at < count && letters[at] !== '\n') letters[at] = `\n${letters[at]!.trim()}`;
    return letters.join('');
  }
}
