import type { Color } from '#engine';
import { coral, leaf, lilac, paint, sun, water, white } from '#scenery';

export const PARTY: Color[] = [coral, sun, leaf, water, lilac];
export const WOOL: Color = '#F58BAE';
/** The colour of single strands of wool. */
export const STRAND = paint.darker(WOOL, 0.25);

/** Areas with an ink outline. */
export const solid = (...art: paint.Art[]) => paint.inked(paint.edged(...art));

/** The same with a finer outline, for what is too small to carry the full one. */
export const trinket = (...art: paint.Art[]): paint.Art =>
  paint.strokesOf(solid(...art)).map(stroke => (stroke.isEdge ? { ...stroke, lineWidth: 3.5 } : stroke));

export const waterBall = (radius: number): paint.Art => [
  solid(paint.disc(0, 0, 2 * radius - 4, '#3FA9E8')),
  paint.curve(white, radius / 5, paint.arc(0, 0, radius * 0.52, radius * 0.52, 100, 165)),
];

/** Arrows in the sky, to the right (1) or left (-1): the way of a monster. */
export const heading = (side: 1 | -1) =>
  paint.row(5, 66, x => paint.line(white, 13, x - 9 * side, 344, x + 9 * side, 326, x - 9 * side, 308));
