/*
 * Turns a marked-up string into child nodes: a label for each stretch of one colour within a line,
 * a sprite for each picture. Each layout destroys the old pieces, lets breakUp sort the string
 * into lines of measured runs, sizes the node by them and has addPiece place each run. Nothing is
 * laid out before fitNode has run; later, a new text does it at once.
 */
import type { Color } from '../tree/color';
import { Component } from '../tree/component';
import { Node } from '../tree/node';
import { FONT, Label, labels } from './label';
import type { Picture } from './picture';
import { Sprite } from './sprite';
import { phrasesOf, widthOf } from './text';

/** Shown as it stands: rich text is translated before it gets here. */
class PieceLabel extends Label {
  override onLoad() {}
  protected override translated(text: string) {
    return text;
  }
}

type Run = { text: string; color: Color | null; width: number } | { picture: Picture; width: number };

const TAG = /<color=(#[0-9a-f]{6})>|<\/(?:color|c)>|<br\s*\/?>|<img src=["']?([^"'>\s/]+)["']?\s*\/?>/gi;

/**
 * A text with colours and pictures: `<color=#rrggbb>…</color>` or `…</c>`, `<br/>`, `<img src="name"/>`.
 * The node's size follows the text.
 */
export class RichText extends Component {
  static override readonly copiesAll = true;
  size = 42;
  /** 0 is 1.25 times the size. */
  lineHeight = 0;
  align: 'left' | 'center' | 'right' = 'left';
  font = FONT;
  /** Longer lines wrap; 0 sets no limit. */
  maxWidth = 0;
  /** The pictures that its `<img>` tags name. */
  pictures: Record<string, Picture> = {};
  private written = '';
  private pieces: Node[] = [];
  private ready = false;

  override fitNode() {
    this.ready = true;
    this.layOut();
  }

  override start() {
    labels.onRichStart(this);
    this.layOut();
  }

  get text(): string {
    return this.written;
  }
  set text(text: string) {
    this.written = `${text}`;
    if (this.ready) this.layOut();
  }

  /**
   * Fields such as size, align and maxWidth don't trigger this when they change; it reads them
   * afresh at each call.
   */
  layOut() {
    for (const piece of this.pieces.splice(0)) {
      piece.removeFromParent();
      piece.destroy();
    }
    const { node, align } = this;
    const lineHeight = this.lineHeight || this.size * 1.25;
    const lines = this.written ? this.breakUp() : [];
    const widths = lines.map(line => line.reduce((sum, run) => sum + run.width, 0));
    // The 0 keeps the width from becoming −Infinity when there are no lines.
    node.width = Math.max(0, ...widths);
    node.height = lines.length * lineHeight;
    const { x: left, y: bottom } = node.rect;
    for (const [i, line] of lines.entries()) {
      const free = node.width - widths[i]!;
      let x = left + (align === 'left' ? 0 : align === 'right' ? free : free / 2);
      for (const run of line) {
        // The y is the middle of the line: at size 42 with lineHeight 0, two lines are 105 high
        // and their middles lie 78.75 and 26.25 above the bottom.
        this.addPiece(run, x, bottom + node.height - (i + 0.5) * lineHeight);
        x += run.width;
      }
    }
  }

  private addPiece(run: Run, x: number, y: number) {
    const piece = Object.assign(new Node('RICHTEXT_PIECE'), { x, y, anchorX: 0 });
    if ('picture' in run) {
      Object.assign(piece, { width: this.size, height: this.size });
      piece.addComponent(Sprite, { picture: run.picture });
    } else {
      piece.color = run.color ?? this.node.color;
      piece.addComponent(PieceLabel, { size: this.size, lineHeight: this.lineHeight, font: this.font, text: run.text });
    }
    this.pieces.push(this.node.addChild(piece));
  }

  private breakUp(): Run[][] {
    let line: Run[] = [];
    const lines = [line];
    // Open colours, innermost last: a closing tag returns to the one around it, a surplus one
    // changes nothing, and an unclosed one lasts to the end.
    const colors: Color[] = [];
    let filled = 0;
    const newLine = () => {
      lines.push((line = []));
      filled = 0;
    };
    const put = (run: Run) => {
      // A run wider than maxWidth stays on an empty line, since wrapping would only leave a blank
      // one before it. With maxWidth 100 and 60 filled, a run of 40 stays and one of 50 wraps.
      if (this.maxWidth && filled && filled + run.width > this.maxWidth) newLine();
      const last = line.at(-1);
      // Phrases are apart only for wrapping; neighbours of one colour join into a single label.
      if (last && 'text' in last && 'text' in run && last.color === run.color) {
        last.text += run.text;
        last.width += run.width;
      } else line.push(run);
      filled += run.width;
    };
    const putText = (text: string) => {
      for (const [i, part] of text.split('\n').entries()) {
        // Two breaks in a row leave an empty line, which still counts in the height.
        if (i) newLine();
        // the blank before a coloured word counts too
        for (const text of phrasesOf(part)) {
          put({ text, color: colors.at(-1) ?? null, width: widthOf(text, this.size, this.font) });
        }
      }
    };
    let at = 0;
    for (const tag of this.written.matchAll(TAG)) {
      putText(this.written.slice(at, tag.index));
      at = tag.index + tag[0].length;
      const [whole, color, name] = tag;
      const picture = name && this.pictures[name];
      if (color) colors.push(color as Color);
      else if (picture) put({ picture, width: this.size });
      else if (name) console.warn(`rich text "${this.node.path}": no picture "${name}"`);
      else if (whole.startsWith('</')) colors.pop();
      else newLine();
    }
    putText(this.written.slice(at));
    return lines;
  }
}
