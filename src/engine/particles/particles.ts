import type { Picture } from '../show/picture';
import { everyFrameEach } from '../time/loop';
import { FRAME, TOLERANCE } from '../time/time';
import type { Color } from '../tree/color';
import { Component } from '../tree/component';
import { matrix, point } from '../tree/geometry';
import { forms } from './forms';

/** One flying particle. Positions and speeds are in the space of the node's parent, as it doesn't follow the node. */
export interface Spark {
  /** The emitter's `frame` in which it was thrown. */
  readonly born: number;
  readonly lasts: number;
  readonly x: number;
  readonly y: number;
  readonly speedX: number;
  readonly speedY: number;
  readonly scale: number;
  readonly turn: number;
  readonly spin: number;
  /** A random number from 0 to 1 that makes the particles differ. */
  readonly chance: number;
}

let state = 1;
/** Particles have their own random source, so that they don't change the game's seeded numbers. */
function chance() {
  state = (state * 16807) % 2147483647;
  return state / 2147483647;
}
const about = (value: number, share: number) => value * (1 + (chance() * 2 - 1) * share);

const running = everyFrameEach<Particles>('animate', particles => particles.step());

/** A particle emitter as large as its node. Showing the node restarts it, hiding the node clears it. */
export class Particles extends Component {
  static override readonly copiesAll = true;
  picture: Picture | null = forms.disc;
  /** How many particles are emitted, or how many are alive at once when the emitter never ends. */
  amount = 30;
  endless = false;
  /** The seconds over which particles are emitted; 0 emits all at once. */
  during = 0;
  /** The longest life of a particle, in seconds. */
  lasts = 1;
  /** In px/s. */
  speed = 300;
  /** In degrees; 90 is up. */
  direction = 90;
  /** How far particles stray from the direction, to either side. */
  spread = 30;
  /** In px/s², downwards. */
  gravity = 600;
  /** How much the air slows the particles. */
  drag = 0;
  size = 24;
  endSize = 24;
  /** In degrees per second. */
  spin = 0;
  /** Particles flip over and over like paper. */
  flutters = false;
  startColor: Color = '#ffffff';
  endColor: Color = '#ffffff00';
  /** Each particle takes one of these in place of the first colour. */
  colors: Color[] = [];
  /** Destroys the node when the last particle of a burst has gone. */
  removesNode = false;
  /** How many frames it has run. */
  frame = 0;
  private flying: Spark[] = [];
  private thrown = 0;
  private owed = 0;

  override onEnable() {
    running.add(this);
    this.restart();
  }
  override onDisable() {
    running.delete(this);
    this.flying = [];
  }

  /** Restarts the emitter. */
  restart() {
    this.flying = [];
    this.frame = this.thrown = this.owed = 0;
  }

  /** The particles, for the renderer; some of them may have ended. */
  get sparks(): readonly Spark[] {
    return this.flying;
  }

  step() {
    this.frame++;
    const { amount, lasts, during, endless, flying } = this;
    const sending = endless ? lasts : during;
    this.owed += sending > 0 ? (amount * FRAME) / sending : amount;
    while (this.owed > 1 - TOLERANCE && (endless || this.thrown < amount)) {
      this.owed--;
      this.thrown++;
      flying.push(this.newSpark());
    }
    while (flying[0] && this.secondsSince(flying[0].born) >= lasts) flying.shift();
    if (this.removesNode && !endless && this.secondsSince(0) >= during + lasts) this.node.destroy();
  }

  private secondsSince(frame: number) {
    return (this.frame - frame) * FRAME + TOLERANCE;
  }

  private newSpark(): Spark {
    const { node, spread, speed, spin, lasts } = this;
    const place = matrix.of(node);
    const { x, y, width, height } = node.rect;
    const start = matrix.apply(place, { x: x + chance() * width, y: y + chance() * height });
    const way = point.turned({ x: about(speed, 0.4), y: 0 }, this.direction + (chance() * 2 - 1) * spread);
    return {
      ...start,
      born: this.frame,
      lasts: lasts * (1 - chance() * 0.4),
      speedX: place.a * way.x + place.c * way.y,
      speedY: place.b * way.x + place.d * way.y,
      scale: about(Math.hypot(place.c, place.d), 0.3),
      turn: spin ? chance() * 360 : 0,
      spin: spin * (chance() * 2 - 1),
      chance: chance(),
    };
  }
}
