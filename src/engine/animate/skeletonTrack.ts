import { TOLERANCE, time } from '../time/time';
import type { Motion, SkeletalAnimation } from './skeletonData';
import type { PartValue, Value } from './skeletonParts';

/** One playback of an animation; `Infinity` times is a loop. */
export interface Play extends SkeletalAnimation {
  readonly name: string;
}

const mix = (from: Value, to: Value, share: number): Value =>
  typeof from === 'number' && typeof to === 'number' ? from + (to - from) * share : to;

/** What one of a skeleton's tracks plays. */
export class SkeletonTrack {
  now: Play | null = null;
  /** True when the animation has ended and holds its last pose. */
  over = false;
  private waiting: Play[] = [];
  private at = 0;
  private begun = -1;
  private shown = new Map<PartValue, Value>();
  /** The pose at the start of the blend. */
  private from = this.shown;
  private blend = 0;
  private blended = 0;

  play(play: Play, blend: number) {
    this.waiting = [];
    this.begin(play, blend);
  }

  /** Queues an animation for when the current one has ended. */
  queue(play: Play) {
    if (this.now && !this.over) this.waiting.push(play);
    else this.play(play, 0);
  }

  clear() {
    this.now = null;
    this.waiting = [];
    this.shown = new Map();
  }

  get isStill() {
    return !this.now || (this.over && !this.isBlending);
  }

  private get isBlending() {
    return this.blended + TOLERANCE < this.blend;
  }

  private begin(play: Play, blend: number, at = 0) {
    this.from = this.shown;
    this.shown = new Map();
    this.blend = blend;
    this.now = play;
    this.over = false;
    this.at = this.blended = at;
    this.begun = time.frame;
  }

  /** Reports the name of an animation when it ends, or after each round of a loop. */
  step(seconds: number, tell: (ended: string) => void, blendOf: (from: string, to: string) => number) {
    const play = this.now;
    if (!play || this.begun === time.frame) return;
    this.blended += seconds;
    if (this.over) return;
    const round = Math.floor((this.at + TOLERANCE) / play.seconds);
    this.at += seconds;
    const isEndless = play.times === Number.POSITIVE_INFINITY;
    // an animation queued behind a loop starts when the round ends
    const left = this.at - play.seconds * (isEndless && this.waiting.length ? round + 1 : play.times);
    if (left < -TOLERANCE) {
      // at high speed many rounds pass in one frame; they are reported once
      const ended = Math.floor((this.at + TOLERANCE) / play.seconds) > round;
      if (ended && isEndless) tell(play.name);
      return;
    }
    this.over = true;
    tell(play.name);
    const next = this.now === play && this.over ? this.waiting.shift() : undefined;
    if (next) this.begin(next, blendOf(play.name, next.name), Math.max(0, left));
  }

  /** Lays its values over those of the tracks below. */
  pose(find: (motion: Motion) => PartValue) {
    const { now: play, from, shown } = this;
    if (!play) return;
    const at = this.over ? play.seconds : this.at % play.seconds;
    shown.clear();
    for (const motion of play.motions) {
      const value = find(motion);
      shown.set(value, value.changed(shown.get(value) ?? value.rest, motion.at(at, play.seconds)));
    }
    if (this.isBlending) {
      const share = this.blended / this.blend;
      for (const [value, to] of shown) shown.set(value, mix(from.get(value) ?? value.now, to, share));
      for (const [value, was] of from) if (!shown.has(value)) shown.set(value, mix(was, value.now, share));
    }
    for (const [value, to] of shown) value.now = to;
  }
}
