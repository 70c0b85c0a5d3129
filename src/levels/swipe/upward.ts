import { point, type Touch } from '#engine';

/** Whether a finger has gone further than this, and rather upwards than sideways. */
export function goesUp(touch: Touch, least: number) {
  const way = point.sub(touch.point, touch.start);
  return point.length(way) > least && way.y >= Math.abs(way.x);
}
