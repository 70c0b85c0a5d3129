import { Component, type Node, type NodeSpec, type Place, part, shape } from '#engine';
import { ink } from './palette';

/** Icons leave this share of their height free below what they show. */
const ICON_MARGIN = 0.06;

/** A place for something as wide as high. */
export const square = (x: number, y: number, size: number): Place => ({ x, y, width: size, height: size });

/** A place for an icon whose foot is at the height `ground`. */
export const standingAt = (x: number, ground: number, size: number) =>
  square(x, ground + size * (0.5 - ICON_MARGIN), size);

const SHADE = 46;

/** Fades with its thing, and goes when that has gone. */
class GroundShadow extends Component {
  thing!: Node;

  override lateUpdate() {
    // a thing that turns round has a scaleX of 0 for a moment
    const { isLive, opacity, scaleY } = this.thing;
    this.node.opacity = isLive && scaleY ? (SHADE * opacity) / 255 : 0;
  }
}

/**
 * A soft oval on the ground. List it before what stands on it. With a `thing` it is that one's shadow: it stays when the
 * thing moves, and goes when the thing has gone.
 */
export const groundShadow = (x: number, y: number, width: number, thing?: NodeSpec) =>
  shape(
    thing ? `${thing.name} shadow` : 'ground shadow',
    { x, y, width, height: Math.min(60, width * 0.2), opacity: SHADE },
    { form: 'circle', fill: ink },
    ...(thing ? [part(GroundShadow, { thing })] : []),
  );

/** A picture with a shadow at its foot: `...shadowed(vase)`. */
export function shadowed(thing: NodeSpec): NodeSpec[] {
  const { x = 0, y = 0, width = 130, height = 130, anchorX = 0.5, anchorY = 0.5, scale = 1 } = thing.props;
  const middle = x + (0.5 - anchorX) * width * scale;
  const foot = y - (anchorY - ICON_MARGIN) * height * scale;
  return [groundShadow(middle, foot, width * scale * 0.85, thing), thing];
}
