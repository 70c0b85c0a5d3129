import { fingers, type Node, type Point } from '../src/engine';
import { Hands } from '../src/play/solving/hands';
import type { Spot } from '../src/play/solving/moves';
import { seenAt } from '../src/play/solving/spots';
import type { Run } from './run';

/** Plays moves on the stepped clock. */
export class SteppedHands extends Hands {
  constructor(
    private readonly run: Run,
    private readonly root: () => Node,
    private readonly events: readonly string[],
  ) {
    super();
  }
  async find(spot: Spot) {
    return seenAt(this.root(), spot);
  }
  wait(seconds: number) {
    return this.run.frames(Math.max(1, Math.round(seconds * 60)));
  }
  heard(event: string) {
    return this.events.includes(event);
  }
  protected send(kind: 'down' | 'move' | 'up', finger: number, at: Point) {
    fingers[kind](finger, at);
  }
}
