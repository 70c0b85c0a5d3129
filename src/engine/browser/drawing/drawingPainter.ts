import { Container, Graphics } from 'pixi.js';
import type { Drawing, Drawn } from '../../show/drawing';
import { drawOn } from './figures';
import type { Painter } from './painters';

/** A sheet that grows is measured anew each time, so a full one is left alone. */
const SHEET = 64;

export class DrawingPainter implements Painter {
  readonly display = new Container<Graphics>();
  private seen: readonly Drawn[] = [];
  private count = 0;

  constructor(private readonly drawing: Drawing) {}

  copy() {
    const { drawn } = this.drawing;
    if (drawn !== this.seen) {
      this.seen = drawn;
      this.count = 0;
      this.end();
    }
    for (; this.count < drawn.length; this.count++) {
      if (this.count % SHEET === 0) this.display.addChild(new Graphics());
      drawOn(this.display.children.at(-1)!, drawn[this.count]!);
    }
  }

  /** PixiJS keeps the triangles of a sheet until the sheet itself is destroyed. */
  end() {
    for (const sheet of this.display.removeChildren()) sheet.destroy();
  }
}
