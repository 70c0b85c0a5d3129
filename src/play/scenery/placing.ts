import { type NodeSpec, type Place, shape } from '#engine';
import { ink } from './palette';

/** Icons leave this share of their height free below what they show. */
const ICON_MARGIN = 0.06;

/** A place for something as wide as high. */
export const square = (x: number, y: number, size: number): Place => ({ x, y, width: size, height: size });

/** A place for an icon whose foot is at the height `ground`. */
export const standingAt = (x: number, ground: number, size: number) =>
  square(x, ground + size * (0.5 - ICON_MARGIN), size);

/** A soft oval on the ground. List it before what stands on it. */
export const groundShadow = (x: number, y: number, width: number, name = 'ground shadow') =>
  shape(name, { x, y, width, height: Math.min(60, width * 0.2), opacity: 46 }, { form: 'circle', fill: ink });

/** A picture with a shadow at its foot: `...shadowed(vase)`. The shadow, "vase shadow", stays when the vase moves. */
export function shadowed(thing: NodeSpec): NodeSpec[] {
  const { x = 0, y = 0, width = 130, height = 130, anchorX = 0.5, anchorY = 0.5, scale = 1 } = thing.props;
  const middle = x + (0.5 - anchorX) * width * scale;
  const foot = y - (anchorY - ICON_MARGIN) * height * scale;
  return [groundShadow(middle, foot, width * scale * 0.85, `${thing.name} shadow`), thing];
}
