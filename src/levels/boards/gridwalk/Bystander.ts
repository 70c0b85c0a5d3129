import {
  audio,
  backOut,
  Component,
  cubicIn,
  type Node,
  node,
  type Picture,
  type Point,
  part,
  picture,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { groundShadow } from '#scenery';

const SIZE = 104;
/** How far somebody who hides in a thing looks out of it, and for how many seconds. */
const PEEK = { rise: 62, seconds: 1.3 };
/** When a thing leaves after the end, and for how long it is on its way, in seconds. */
const DEPARTURE = { delay: 0.3, seconds: 1.5 };

export interface BystanderLook {
  shows: Picture;
  /** Who looks out of it. */
  hides?: Picture;
  /** How far that one looks out. */
  rise?: number;
  calls?: Sound;
  /** How large it gets when it is startled. */
  grows?: number;
  /** What is left of it at the end. */
  becomes?: Picture;
  /** How far it goes away at the end, with whoever hides in it. */
  leaves?: Point;
}

/** A thing beside the path. It starts when a finger or the cow comes by, and so does whoever hides in it. */
export class Bystander extends Component {
  /** The gap of the grid in which it stands. */
  cell!: number;
  thing!: Node;
  guest?: Node;
  rise!: number;
  calls!: Sound;
  grows!: number;
  becomes?: Picture;
  leaves?: Point;
  private isStartled = false;

  poke() {
    if (this.isStartled) return;
    audio.effect(this.calls);
    this.greet();
  }

  greet() {
    if (this.isStartled) return;
    this.isStartled = true;
    tween(this.thing)
      .to(0.08, { scaleX: 1.14, scaleY: 0.8 })
      .to(0.16, { scaleX: this.grows * 0.94, scaleY: this.grows * 1.12 })
      .wait(this.grows === 1 ? 0 : 0.6)
      .to(0.25, { scaleX: 1, scaleY: 1 }, backOut)
      .call(() => void (this.isStartled = false));
    this.lookOut()
      ?.wait(PEEK.seconds)
      .to(0.2, { y: SIZE / 2, scale: 0 });
  }

  /** At the end everybody comes out to stay, but not as far as the cow's knees. */
  celebrate(isBelowCow: boolean) {
    this.lookOut(isBelowCow ? this.rise * 0.7 : this.rise);
    if (this.becomes) this.thing.get(Sprite)!.picture = this.becomes;
    if (this.leaves) tween(this.node).wait(DEPARTURE.delay).by(DEPARTURE.seconds, this.leaves, cubicIn);
    tween(this.thing).forever(hop => hop.by(0.14, { y: 16 }).by(0.14, { y: -16 }).wait(0.3));
  }

  private lookOut(rise = this.rise) {
    if (!this.guest) return;
    this.guest.stopTweens();
    return tween(this.guest)
      .show()
      .to(0.25, { y: SIZE / 2 + rise, scale: 1 }, backOut);
  }
}

export function bystander(
  { shows, hides, rise = PEEK.rise, calls = sound('pop'), grows = 1, becomes, leaves }: BystanderLook,
  cell: number,
  { x, y }: Point,
) {
  const guest = hides && picture('guest', hides, { y: SIZE / 2, width: 76, height: 76, scale: 0 });
  const thing = picture('thing', shows, { width: SIZE, height: SIZE, anchorY: 0.06 });
  return node(
    'obstacle',
    { x, y: y - 44 },
    part(Bystander, { cell, thing, guest, rise, calls, grows, becomes, leaves }),
    groundShadow(0, 0, SIZE * 0.85),
    ...(guest ? [guest] : []),
    thing,
  );
}
