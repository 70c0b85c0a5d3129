import { nameIn, resources } from '../load/resources';
import { type Color, INK } from '../tree/color';
import { Component } from '../tree/component';
import { type Fields, type NodeSpec, node, type PartSpec, type Place, part } from '../tree/scene';
import type { RichText } from './richText';
import { breakLines, widthOf } from './text';

export const FONT = 'Kestrin';

declare module '../load/resources' {
  interface Resources {
    /** The font family; the page loads the font. */
    font: string;
  }
}
resources.shelve('font', { find: path => (nameIn(path) === FONT ? async () => FONT : undefined) });

/** The game's text service replaces these once. */
export const labels = {
  /** What a label shows for the text assigned to it. */
  onText: (text: string, _label: Label): string => text,
  /** The load step of all labels. */
  onLoad: (_label: Label): void => {},
  /** The start step of all rich texts; they lay themselves out after it. */
  onRichStart: (_text: RichText): void => {},
};

export interface Outline {
  color: Color;
  width: number;
}

/** A text in its node's colour. The node's size follows the text, or the text wraps within the node's size. */
export class Label extends Component {
  static override readonly copiesAll = true;
  font = FONT;
  align: 'left' | 'center' | 'right' = 'center';
  outline: Outline | null = null;
  /** While the text is typed, how many of its letters show. Its lines stand as they will in the end. */
  typed = Number.POSITIVE_INFINITY;
  /** What was assigned last, before any translation. */
  source = '';
  private shown = '';
  private ready = false;
  private look = { size: 42, lineHeight: 0, wraps: false };

  override fitNode() {
    this.ready = true;
    this.fit();
  }

  override onLoad() {
    labels.onLoad(this);
  }

  /** Reading gives the text that is shown. */
  get text(): string {
    return this.shown;
  }
  set text(text: string | number) {
    this.source = `${text}`;
    this.shown = this.translated(this.source);
    this.typed = Number.POSITIVE_INFINITY;
    this.fit();
  }

  /** The font size. */
  get size() {
    return this.look.size;
  }
  set size(size: number) {
    this.look.size = size;
    this.fit();
  }

  get lineHeight() {
    return this.look.lineHeight || this.look.size * 1.25;
  }
  /** 0 derives it from the font size. */
  set lineHeight(height: number) {
    this.look.lineHeight = height;
    this.fit();
  }

  get wraps() {
    return this.look.wraps;
  }
  set wraps(wraps: boolean) {
    this.look.wraps = wraps;
    this.fit();
  }

  brokenLines(): string[] {
    if (!this.wraps) return this.shown.split('\n');
    return breakLines(this.shown, this.node.width, line => this.widthOf(line));
  }

  protected translated(text: string) {
    return labels.onText(text, this);
  }

  /** The width of the longest of some lines. */
  widthOf(...lines: string[]) {
    return Math.max(0, ...lines.map(line => widthOf(line, this.size, this.font)));
  }

  private fit() {
    if (this.wraps || !this.ready) return;
    const lines = this.shown ? this.brokenLines() : [];
    this.node.width = this.widthOf(...lines);
    this.node.height = lines.length * this.lineHeight;
  }
}

/** A node with a text. */
export const label = (
  name: string,
  text: string | number,
  place: Place = {},
  look: Fields<Label> = {},
  ...inside: (NodeSpec | PartSpec)[]
): NodeSpec => node(name, { color: INK, ...place }, part(Label, { ...look, text: `${text}` }), ...inside);
