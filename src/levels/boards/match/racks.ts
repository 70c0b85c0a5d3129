import type { Color } from '#engine';
import { paint, painting } from '#scenery';

const { at, block, bothSides, edged, shade, times } = paint;

/** What carries a column of four cards. The art stands on the floor below them. */
export const rack = (side: 'left' | 'right', ...art: paint.Art[]) =>
  painting('rack', { x: side === 'left' ? -255 : 255, y: -490, scaleX: side === 'left' ? 1 : -1 }, [shade(250), art]);

/** The height of a rack. */
export const RACK = 900;

/** The same art below each of the four cards. */
export const underEachCard = (art: paint.Art) => times(4, i => at(0, 32 + i * 222, art));

export const shelves = (color: Color, width = 226) => underEachCard(edged(block(0, -18, width, 18, color, 6)));

export const uprights = (color: Color, x = 104) => bothSides(edged(block(x, 0, 18, RACK, color, 8)));
