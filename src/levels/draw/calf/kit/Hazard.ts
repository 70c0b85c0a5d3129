import { audio, burst, type Point, point, Skeleton, type Sound, sound, tween } from '#engine';
import { ContactRelay, LINE_TAG } from '#lines';
import { Body, Collider, type Contact } from '#physics';
import { WOOL } from './art';
import type { Mess } from './calf';

/** A slower impact makes no sound, in px/s. */
const LOUD_SPEED = 110;
const LEAP_SECONDS = 0.6;
/** From one remembered place of its way to the next, and how many it remembers. */
const STEP = 32;
const STEPS = 50;

/** Something that must not reach the calf. It is heard when it strikes, and bursts into its mess. */
export class Hazard extends ContactRelay {
  mess: Mess = 'water';
  knockSound?: Sound = sound('thud');
  /** Bursts at the next thing that it touches. */
  isFragile = false;
  /** A line was in its way. */
  hasMetLine = false;
  /** Where it has lately been, up to now. */
  readonly way: Point[] = [];
  private hasBurst = false;
  /** Contacts are told after the step, when the impact has already stopped the body. */
  private lastVelocity: Point = { x: 0, y: 0 };

  /** Whether it is on the move. */
  get isThreat() {
    return !this.hasBurst && point.length(this.lastVelocity) > LOUD_SPEED / 2;
  }

  override update() {
    const { node, way } = this;
    this.lastVelocity = node.get(Body)!.velocity;
    const last = way.at(-1);
    if (last && point.distance(last, node.position) < STEP) return;
    way.push(node.position);
    if (way.length > STEPS) way.shift();
  }

  override onBeginContact({ normal, points }: Contact, _own: Collider, other: Collider) {
    if (other.tag === LINE_TAG) this.hasMetLine = true;
    if (this.isFragile) return this.burst();
    if (this.hasBurst || point.dot(this.lastVelocity, normal) < LOUD_SPEED || !points[0]) return;
    const parent = this.node.parent!;
    audio.effect(this.knockSound);
    burst(parent, 'dust', parent.fromWorld(points[0]), { amount: 6, spread: 180 });
  }

  /** Leaps to a point of the world, where it is gone. */
  leapTo(goal: Point, arrived = () => {}, height = 180) {
    this.hasBurst = true;
    const { node } = this;
    node.get(Collider)!.enabled = false;
    node.get(Body)!.kind = 'static';
    const way = point.sub(node.parent!.fromWorld(goal), node.position);
    tween(node)
      .together(
        leap => leap.jump(LEAP_SECONDS, way, height),
        shrink => shrink.to(LEAP_SECONDS, { scale: 0.4 }),
      )
      .hide()
      .call(arrived);
  }

  /** A bomb plays its bang and stays where it is from the next frame on; anything else is gone. */
  burst() {
    if (this.hasBurst) return;
    this.hasBurst = true;
    const { node, mess } = this;
    const [parent, at] = [node.parent!, node.position];
    if (mess === 'confetti') {
      this.after(0, () => void (node.get(Body)!.kind = 'static'));
      node.get(Skeleton)!.set(0, 'baozha');
      burst(parent, 'confetti', at, { amount: 45, speed: 950, spread: 180 });
      return;
    }
    if (mess === 'wool')
      burst(parent, 'dust', at, { colors: [WOOL], endColor: `${WOOL}00`, speed: 420, spread: 180, size: 36 });
    else burst(parent, 'water', at, { amount: Math.round(node.width / 4), speed: 380 });
    node.active = false;
  }
}
