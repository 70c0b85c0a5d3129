/*
 * Draws reusable props and the frame round a painting. The props stand on y 0 and are placed by
 * their foot, while the frame is centred on the canvas. Stand works out its positions from FRAMED
 * and LEDGE, so changing either moves whole levels.
 */
import type { Color } from '#engine';
import { ink, paint, wood } from '#scenery';
import { CANVAS, inked, scattered } from './sketching';

const { block, bothSides, darker, disc, lighter, line } = paint;

export const STEEL: Color = '#C9D2DC';
export const TIMBER: Color = '#B9834F';

const FRAME_WIDTH = 22;
/** The size of a painting with its frame. */
export const FRAMED = { width: CANVAS.width + 2 * FRAME_WIDTH, height: CANVAS.height + 2 * FRAME_WIDTH };
/** How high the lower edge of a painting is above the foot of its stand. */
export const LEDGE = 238;

export const easel: paint.Art = [
  inked(line(darker(wood, 0.2), 20, 0, 30, 0, LEDGE)),
  inked(bothSides(line(wood, 24, 170, 0, 130, LEDGE)), line(wood, 18, -150, LEDGE * 0.4, 150, LEDGE * 0.4)),
  inked(block(0, LEDGE - 22, 470, 22, wood, 8)),
];

export const bale = [
  inked(block(0, 0, 190, 116, '#F7D774', 18)),
  scattered(line('#DDB04A', 4, -14, 0, 14, 3), -70, 30, -66, 84, 0, 24, 6, 58, -4, 92, 70, 40, 68, 80),
  bothSides(line(TIMBER, 6, 42, 2, 42, 114)),
];

/**
 * The lid is 16 wider than the box and its top is exactly at `height`, so presents can be stacked
 * by adding up heights.
 */
export const present = (width: number, height: number, paper: Color, ribbon: Color) => [
  inked(block(0, 0, width, height, paper, 6)),
  block(0, 0, 26, height, ribbon),
  inked(block(0, height - 26, width + 16, 26, lighter(paper, 0.25), 6)),
  block(0, height - 26, 26, 26, ribbon),
];

/**
 * The corners run along the middle of the frame's width, so x is (540 + 22) / 2 = 281. Each rail
 * is narrower than the one below it, which leaves ink showing on both sides of the colour.
 */
export function pictureFrame(color: Color): paint.Art {
  const width = FRAME_WIDTH;
  const [x, y] = [(CANVAS.width + width) / 2, (CANVAS.height + width) / 2];
  const rail = (fill: Color, lineWidth: number) => ({
    ...paint.polygon(fill, -x, -y, x, -y, x, y, -x, y),
    lineWidth,
    isEdge: true,
  });
  const stud = (up: number) => inked(disc(x, up * y, width, lighter(color, 0.5)));
  return [rail(ink, width + 10), rail(color, width - 1), rail(lighter(color, 0.35), 4), bothSides([stud(1), stud(-1)])];
}
