import type { Color, Place } from '#engine';
import { cream, paint, painting, white } from '#scenery';

const { block, outlined, shade, at, star } = paint;

/** A bed from the side, with its head on the left. Its place is the middle of the mattress's top. */
export const bedstead = (place: Place, frame: Color) =>
  painting('bedstead', place, [
    at(0, -140, shade(720)),
    outlined(block(-335, -140, 36, 350, frame, 18), block(335, -140, 36, 260, frame, 18)),
    outlined(block(0, -100, 640, 50, frame, 8), block(0, -54, 636, 60, cream, 24), block(-215, -4, 200, 70, white, 34)),
  ]);

const HEIGHT = 272;

/** Covers a figure, lying or sitting, up to its chin. */
export const quilt = (place: Place, color: Color) =>
  painting('quilt', place, [
    outlined(block(120, -70, 400, HEIGHT, color, 56), block(-66, -74, 56, HEIGHT + 8, white, 26)),
    paint.times(6, i => star(30 + i * 48, -70 + HEIGHT * (i % 2 ? 0.3 : 0.68), 44, paint.lighter(color, 0.6))),
  ]);
