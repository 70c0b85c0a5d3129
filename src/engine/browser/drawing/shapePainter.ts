/*
 * Draws boxes, circles, lines and polygons as vector graphics. `copy` compares the shape's values
 * with those of the last call, and only a difference leads to `draw`, which clears the graphics,
 * traces the path and then fills and outlines it. Gradients are kept in one map for all shapes,
 * under their colours and angle.
 */
import { FillGradient, type FillInput, Graphics } from 'pixi.js';
import type { Gradient, Shape } from '../../show/shape';
import { type Point, point } from '../../tree/geometry';
import { flat } from './figures';
import { type Painter, Watch } from './painters';

const gradients = new Map<string, FillGradient>();

function gradientOf({ from, to, angle = 0 }: Gradient) {
  const key = `${from} ${to} ${angle}`;
  let gradient = gradients.get(key);
  if (!gradient) {
    // Half the way across the unit box, turned by the angle. At angle 0 it is (0, -0.5), so the
    // gradient runs from (0.5, 0) at the top to (0.5, 1) at the bottom.
    const down = point.turned({ x: 0, y: -0.5 }, angle);
    gradient = new FillGradient({
      type: 'linear',
      start: { x: 0.5 - down.x, y: 0.5 + down.y },
      end: { x: 0.5 + down.x, y: 0.5 - down.y },
      colorStops: [
        { offset: 0, color: from },
        { offset: 1, color: to },
      ],
      textureSpace: 'local',
    });
    gradients.set(key, gradient);
  }
  return gradient;
}

/**
 * Shapes already drawn keep their gradient until they are drawn again.
 */
export const forgetGradients = () => gradients.clear();

/** A checksum of the points, which also notices a point that was changed in place. */
const sumOf = (points: readonly Point[]) => points.reduce((sum, { x, y }, i) => sum + (i + 1) * (x + y * 1.7), 0);

export class ShapePainter implements Painter {
  readonly display = new Graphics();
  private readonly look = new Watch();

  constructor(private readonly shape: Shape) {}

  copy() {
    const { form, radius, fill, line, lineWidth, points, closed, round, node } = this.shape;
    const box = [node.anchorX, node.anchorY, node.width, node.height];
    const path = [points.length, points.length && sumOf(points)];
    // `fill` is compared by identity, so a gradient has to be replaced, not edited in place, to be
    // noticed.
    if (this.look.changed(form, radius, fill, line, lineWidth, closed, round, ...box, ...path)) this.draw();
  }

  private draw() {
    const { display, shape } = this;
    const { fill, line, lineWidth, round } = shape;
    display.clear();
    const inks: FillInput | null = fill && (typeof fill === 'string' ? fill : gradientOf(fill));
    this.trace(line ? lineWidth / 2 : 0);
    if (inks && shape.form !== 'line') display.fill(inks);
    if (!line) return;
    const ends = round ? ({ cap: 'round', join: 'round' } as const) : ({ cap: 'butt', join: 'miter' } as const);
    display.stroke({ color: line, width: lineWidth, ...ends });
  }

  /** Boxes and circles keep their outline within the node. */
  private trace(edge: number) {
    const { display, shape } = this;
    const { form, radius, points, closed, node } = shape;
    if (form === 'line' || form === 'polygon') {
      display.poly(flat(points), closed || form === 'polygon');
      return;
    }
    const rect = node.rect;
    const x = rect.x + edge;
    // `rect.y` is the lower edge with y up, while PixiJS wants the upper edge with y down.
    const y = -rect.y - rect.height + edge;
    // An outline thicker than the node would otherwise give a negative size.
    const width = Math.max(0, rect.width - 2 * edge);
    const height = Math.max(0, rect.height - 2 * edge);
    if (form === 'circle') display.ellipse(x + width / 2, y + height / 2, width / 2, height / 2);
    else if (radius > edge) display.roundRect(x, y, width, height, Math.min(radius - edge, width / 2, height / 2));
    else display.rect(x, y, width, height);
  }
}
