import { Component, clamp, type Node, type NodeSpec, part, pic, picture } from '#engine';

const FADE_SECONDS = 0.12;
const PULSE_SECONDS = 0.8;
/** The halo's size as a multiple of its thing's. */
const REACH = 1.7;

/** A pulsing halo that follows a sibling. */
class Glow extends Component {
  thing!: Node;
  lit = false;
  private age = 0;

  override lateUpdate(seconds: number) {
    const { node, thing } = this;
    const step = ((this.lit && thing.active ? 255 : -255) * seconds) / FADE_SECONDS;
    node.opacity = clamp(node.opacity + step, 0, 255);
    if (!node.opacity) return;
    node.zIndex = thing.zIndex;
    // what is hidden or has got another parent leaves its halo behind
    if (!thing.active || thing.parent !== node.parent) return;
    this.age += seconds;
    node.x = thing.x + (0.5 - thing.anchorX) * thing.width * thing.scaleX;
    node.y = thing.y + (0.5 - thing.anchorY) * thing.height * thing.scaleY;
    node.scale = 1 + 0.05 * Math.sin((2 * Math.PI * this.age) / PULSE_SECONDS);
  }
}

/**
 * The halo that says "letting go would count". List it just before its thing; `draggable` switches it, other gestures
 * call `setGlow`. It is a sibling, not a child, so that it doesn't enlarge the box by which the thing is judged.
 */
export function glow(thing: NodeSpec, { width = 130, height = 130 } = thing.props, halo = pic('halo')): NodeSpec {
  const place = { width: width * REACH, height: height * REACH, opacity: 0 };
  return picture(`${thing.name} glow`, halo, place, part(Glow, { thing }));
}

/** For a lens: the halo is hollow, so that it doesn't shine through the glass. */
export const rimGlow = (lens: NodeSpec) => glow(lens, undefined, pic('halo-rim'));

const haloOf = (thing: Node) => thing.parent?.children.map(each => each.get(Glow)).find(halo => halo?.thing === thing);

export const hasGlow = (thing: Node) => !!haloOf(thing);

/** Fades a thing's halo in or out; does nothing for a thing without one. */
export function setGlow(thing: Node, lit: boolean) {
  const halo = haloOf(thing);
  if (halo) halo.lit = lit;
}
