import type { Color } from '#engine';
import { polygon } from './paint/art';

/** A plump arrow around 0, 0, 60 px long, to paint on a handle. `paint.at` turns it. */
export const downArrow = (color: Color) => polygon(color, -10, 30, 10, 30, 10, 2, 26, 2, 0, -30, -26, 2, -10, 2);
