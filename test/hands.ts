/*
 * Lets solving moves run in tests by turning waits into stepped frames and looking up events in a
 * list that the caller keeps filling.
 */
import type { EventName, Node } from '../src/engine';
import { Hands } from '../src/play/solving';
import type { Run } from './run';

/** Plays moves on the stepped clock. */
export class SteppedHands extends Hands {
  constructor(
    private readonly run: Pick<Run, 'frames'>,
    protected readonly level: () => Node,
    private readonly events: readonly EventName[],
  ) {
    super();
  }
  /**
   * Counts 60 frames to a second, so 0.5 s is 30 frames; even 0 s steps one.
   */
  wait(seconds: number) {
    return this.run.frames(Math.max(1, Math.round(seconds * 60)));
  }
  heard(event: EventName) {
    return this.events.includes(event);
  }
}
