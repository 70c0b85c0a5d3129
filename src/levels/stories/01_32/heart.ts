import { tracing } from '#drawing';
import { node, type Point, picture } from '#engine';
import { paint } from '#scenery';

const MIDDLE = { x: 0, y: 215 };
const HALF_WIDTH = 180;

/** Clockwise from the notch. */
const outline = paint.times(60, (i): Point => {
  const t = (2 * Math.PI * i) / 60;
  const y = 13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t);
  return { x: HALF_WIDTH * Math.sin(t) ** 3, y: (HALF_WIDTH * y) / 16 };
});

export const heart = tracing('heart', MIDDLE, outline, { lineColor: '#F8312F', fill: '#FFE3EAE0' });
export const redHeart = picture('red heart', 'red-heart', { ...MIDDLE, width: 160, height: 160, active: false });
/** Feels touches on the fox at the cake, from which a line can begin as well. */
export const nibbler = node('nibbler', { x: -148, y: 40, width: 114, height: 176, touchesGoThrough: true });
