import { type EventName, fingers, type Node, type Point, type Size } from '#engine';
import type { Sign, Spot } from './moves';
import { seenAt, showsSign } from './spots';
import { isWon, takesMoves } from './watching';

/** What plays moves on a level. Points are on the screen, in design px with y up. */
export abstract class Hands {
  /** The fingers that are down. */
  readonly held = new Map<number, Point>();

  /** The level as it stands now; a restart brings a new one. */
  protected abstract level(): Node;
  /** Lets the game run, for at least one frame. */
  abstract wait(seconds: number): Promise<void>;
  /** Whether an event has been sent since the moves began. */
  abstract heard(event: EventName): boolean;

  takesMoves() {
    return takesMoves(this.level());
  }
  get isWon() {
    return isWon(this.level());
  }

  find(spot: Spot): Point & Size {
    return seenAt(this.level(), spot);
  }
  sees(sign: Sign) {
    return typeof sign === 'string' ? this.heard(sign) : showsSign(this.level(), sign);
  }

  /** Where a finger really lands when it aims at a spot; a steady hand hits it. */
  landing(at: Point, _spot: Spot): Point {
    return at;
  }
  /** The same for the end of a drag. */
  release(at: Point): Point {
    return at;
  }

  where(finger: number): Point {
    return this.held.get(finger) ?? { x: 0, y: 0 };
  }
  down(finger: number, at: Point) {
    this.held.set(finger, at);
    this.send('down', finger, at);
  }
  move(finger: number, at: Point) {
    this.held.set(finger, at);
    this.send('move', finger, at);
  }
  up(finger: number) {
    this.send('up', finger, this.where(finger));
    this.held.delete(finger);
  }

  protected send(kind: 'down' | 'move' | 'up', finger: number, at: Point) {
    fingers[kind](finger, at);
  }
}
