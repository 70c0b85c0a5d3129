/*
 * Turns recorded drawings into PixiJS graphics calls and measures how much room they take. Drawing
 * flips y on the way out, while the measured bounds stay in the design's own coordinates.
 */
import type { Graphics } from 'pixi.js';
import type { Drawn, Figure } from '../../show/drawing';
import type { Color } from '../../tree/color';
import { type Box, box, type Point } from '../../tree/geometry';

/** The design's y runs up, the screen's runs down. */
export const flat = (points: readonly Point[]) => points.flatMap(({ x, y }) => [x, -y]);

function trace(on: Graphics, figure: Figure) {
  if (figure.form === 'circle') on.circle(figure.x, -figure.y, figure.radius);
  else if (figure.form === 'path') on.poly(flat(figure.points), figure.closed);
  else {
    const { x, y, width, height, radius } = figure;
    // A box is held by its lower left corner but PixiJS wants the upper left one, hence the
    // height: y 10 with height 30 spans -40 to -10 on the screen.
    radius ? on.roundRect(x, -y - height, width, height, radius) : on.rect(x, -y - height, width, height);
  }
}

/** Adds what one call of `fill` or `stroke` left, in its own colour or in another one. */
export function drawOn(on: Graphics, { kind, figures, color, lineWidth }: Drawn, other: Color = color) {
  for (const figure of figures) {
    // A path of a single point has no length to stroke, so it becomes a filled circle as wide as
    // the line.
    const dot = figure.form === 'path' && figure.points.length === 1 && figure.points[0];
    if (kind === 'fill') {
      trace(on, figure);
      on.fill(other);
    } else if (dot) on.circle(dot.x, -dot.y, lineWidth / 2).fill(other);
    else {
      trace(on, figure);
      on.stroke({ color: other, width: lineWidth, cap: 'round', join: 'round' });
    }
  }
}

/** The bounds of the figures, line widths included. */
export function areaOf(drawn: readonly Drawn[]): Box {
  const corners = drawn.flatMap(({ kind, figures, lineWidth }) => {
    const edge = kind === 'stroke' ? lineWidth / 2 : 0;
    return figures.flatMap(figure => {
      if (figure.form === 'box') return grow(figure, edge);
      if (figure.form === 'path') return grow(box.around(figure.points), edge);
      return grow({ x: figure.x, y: figure.y, width: 0, height: 0 }, figure.radius + edge);
    });
  });
  return box.around(corners);
}

const grow = ({ x, y, width, height }: Box, by: number) => [
  { x: x - by, y: y - by },
  { x: x + width + by, y: y + height + by },
];
