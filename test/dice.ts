import { createHash } from 'node:crypto';
import type { Box, Point } from '../src/engine';

/** A test's own random source, which leaves the game's untouched. The same seed text gives the same numbers. */
export class Dice {
  private state: number;

  constructor(text: string) {
    this.state = createHash('sha1').update(text).digest().readUInt32LE();
  }

  /** From 0 up to, not including, 1. */
  next() {
    this.state = (Math.imul(this.state, 1664525) + 1013904223) >>> 0;
    return this.state / 2 ** 32;
  }
  whole(least: number, most: number) {
    return least + Math.floor(this.next() * (most - least + 1));
  }
  chance(share: number) {
    return this.next() < share;
  }
  /** A random entry; undefined for an empty list. */
  one<T>(list: readonly T[]): T {
    return list[this.whole(0, list.length - 1)]!;
  }
  inside({ x, y, width, height }: Box): Point {
    return { x: x + this.next() * width, y: y + this.next() * height };
  }
}
