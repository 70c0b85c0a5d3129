import type { Color } from '#engine';
import { ink, paint, wood } from '#scenery';
import { CANVAS, inked } from './sketching';

const { block, bothSides, darker, disc, lighter, line, oval } = paint;

/** How high the lower edge of a painting is above the foot of its stand. */
export const LEDGE = 238;

export const easel: paint.Art = [
  inked(line(darker(wood, 0.2), 20, 0, 30, 0, LEDGE)),
  inked(bothSides(line(wood, 24, 170, 0, 130, LEDGE)), line(wood, 18, -150, LEDGE * 0.4, 150, LEDGE * 0.4)),
  inked(block(0, LEDGE - 22, 470, 22, wood, 8)),
];

/** Stands on its origin, with the dish for the pipette at this height. */
export const stool = (dish: number): paint.Art => [
  inked(bothSides(line(wood, 14, 42, 4, 28, dish - 50)), line(wood, 10, -34, 50, 34, 50)),
  inked(block(0, dish - 52, 112, 20, wood, 9)),
  inked(block(0, dish - 28, 72, 52, '#DCF1F8', 14)),
  oval(0, dish + 14, 56, 12, '#9CCFE3'),
];

export function pictureFrame(color: Color, width: number): paint.Art {
  const [x, y] = [(CANVAS.width + width) / 2, (CANVAS.height + width) / 2];
  const rail = (fill: Color, lineWidth: number) => ({
    ...paint.polygon(fill, -x, -y, x, -y, x, y, -x, y),
    lineWidth,
    isEdge: true,
  });
  const stud = (up: number) => inked(disc(x, up * y, width, lighter(color, 0.5)));
  return [rail(ink, width + 10), rail(color, width - 1), rail(lighter(color, 0.35), 4), bothSides([stud(1), stud(-1)])];
}
