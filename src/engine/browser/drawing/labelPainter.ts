/*
 * Shows a label as one sprite whose texture holds the finished text, and asks for new letters only
 * when a watched value has changed. The texture is held through a loan, which `end` empties.
 */
import { Sprite } from 'pixi.js';
import type { Label } from '../../show/label';
import { lettersOf, typefaces } from './letters';
import { type Painter, Watch } from './painters';
import { Loan } from './textures';

export class LabelPainter implements Painter {
  readonly display = new Sprite();
  private readonly letters = new Loan();
  private readonly look = new Watch();

  constructor(private readonly label: Label) {}

  get isColored() {
    return this.label.outline !== null;
  }

  copy(sharp: number) {
    const { label } = this;
    const { text, size, lineHeight, font, align, wraps, outline, typed, node } = label;
    const { x, y, width, height } = node.rect;
    const color = outline && node.color;
    const box = [x, y, width, height];
    if (!this.look.changed(text, size, lineHeight, font, align, wraps, outline, typed, color, sharp, typefaces, ...box))
      return;
    const letters = text ? lettersOf(label, label.brokenLines(), sharp) : null;
    const { display } = this;
    display.texture = this.letters.take(letters);
    if (!letters) return;
    display.scale.set(1 / letters.scale);
    // The sprite's width includes `room` on both sides, so it is added back: a node 200 wide with
    // a sprite 120 wide and room 10 leaves 100 free, 50 on each side when centred.
    const free = width - display.width + 2 * letters.room;
    const left = align === 'left' ? 0 : align === 'right' ? free : free / 2;
    display.position.set(x + left - letters.room, -y - height / 2 - display.height / 2);
  }

  end() {
    this.letters.take(null);
  }
}
