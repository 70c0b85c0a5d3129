import { type Color, INK } from '../tree/color';
import { Component } from '../tree/component';
import type { Box, Point } from '../tree/geometry';

/** One figure of a drawing. */
export type Figure =
  | { form: 'path'; points: Point[]; closed: boolean }
  | { form: 'circle'; x: number; y: number; radius: number }
  | ({ form: 'box'; radius: number } & Box);

/** What one call of `fill` or `stroke` left. */
export interface Drawn {
  readonly kind: 'fill' | 'stroke';
  readonly figures: readonly Figure[];
  readonly color: Color;
  readonly lineWidth: number;
}

/** Lines and areas that code draws, in the space of its node. They stay until they are cleared. */
export class Drawing extends Component {
  static override readonly copiesAll = true;
  lineWidth = 6;
  lineColor = INK;
  fillColor: Color = '#ffffff';
  /** Everything drawn since the last `clear`. */
  drawn: Drawn[] = [];
  private figures: Figure[] = [];
  /** True after a fill or stroke: the next figure starts a new set. */
  private used = false;

  moveTo(x: number, y: number) {
    this.begin({ form: 'path', points: [{ x, y }], closed: false });
  }

  /** Goes on from the last point, also when that has been stroked already. */
  lineTo(x: number, y: number) {
    const path = this.path();
    if (!path) return this.moveTo(x, y);
    if (this.used) this.begin({ form: 'path', points: [path.points.at(-1)!], closed: false });
    this.path()!.points.push({ x, y });
  }

  close() {
    const path = this.path();
    if (path && !this.used) path.closed = true;
  }

  circle(x: number, y: number, radius: number) {
    this.begin({ form: 'circle', x, y, radius });
  }

  /** x and y are its lower left corner. */
  rect(x: number, y: number, width: number, height: number) {
    this.roundRect(x, y, width, height, 0);
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number) {
    this.begin({ form: 'box', x, y, width, height, radius });
  }

  fill() {
    this.keep('fill', this.fillColor);
  }

  stroke() {
    this.keep('stroke', this.lineColor);
  }

  clear() {
    this.drawn = [];
    this.figures = [];
  }

  /** The open path that the next point continues; a closed path is not continued. */
  private path() {
    const last = this.figures.at(-1);
    return last?.form === 'path' && !last.closed ? last : undefined;
  }

  private begin(figure: Figure) {
    if (this.used) this.figures = [];
    this.used = false;
    this.figures.push(figure);
  }

  private keep(kind: Drawn['kind'], color: Color) {
    if (!this.figures.length) return;
    this.drawn.push({ kind, figures: this.figures, color, lineWidth: this.lineWidth });
    this.used = true;
  }
}
