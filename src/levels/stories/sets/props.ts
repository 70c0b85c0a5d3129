import { type Color, shape } from '#engine';
import { ink, sun } from '#scenery';

/** The knob of a door or a drawer. */
export const knob = (x: number, y: number, size = 34) =>
  shape('knob', { x, y, width: size, height: size }, { form: 'circle', fill: sun, line: ink, lineWidth: 5 });

/** A cake crumb. */
export const crumb = (x: number, y: number, size = 17, fill: Color = '#C98A55') =>
  shape(
    `crumb ${x} ${y}`,
    { x, y, width: size, height: size * 0.8 },
    { form: 'circle', fill, line: ink, lineWidth: 3 },
  );
