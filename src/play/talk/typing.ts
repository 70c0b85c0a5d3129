import type { Component, Label, Schedule } from '#engine';

/** Puts a label's lines in the middle of its box; those of a left-aligned one begin below each other. */
export function centreLines(label: Label) {
  const lines = label.brokenLines();
  const width = label.widthOf(...lines);
  if (label.wraps && label.align === 'left') label.node.x = (label.node.width - width) / 2;
  return { count: lines.length, width };
}

/** Types a text into a label, letter by letter. */
export class Typing {
  /** The width of the longest line. */
  width = 0;
  private label!: Label;
  private running: Schedule | null = null;

  constructor(private readonly owner: Component) {}

  /** Gives the text its final place without showing a letter. Returns the number of lines. */
  set(label: Label, text: string): number {
    this.running?.stop();
    this.label = label;
    label.text = text;
    label.typed = 0;
    const { count, width } = centreLines(label);
    this.width = width;
    return count;
  }

  /** The first letter comes after one interval. */
  start(interval: number, done: () => void) {
    const { label } = this;
    const { length } = label.text;
    if (!length) return done();
    let typed = 0;
    const next = () => {
      label.typed = ++typed < length ? typed : Number.POSITIVE_INFINITY;
      if (typed === length) done();
    };
    this.running = this.owner.every(interval, next, length);
  }
}
