/*
 * Builds short opacity and scale tweens, either on a new chain or on one passed in.
 */
import { type Node, type Tween, tween } from '#engine';

const BEAT = 0.3;

/** Shows a node and fades it in from nothing. */
export function fadeIn(node: Node, seconds: number, delay = 0) {
  Object.assign(node, { opacity: 0, active: true });
  const steps = tween(node);
  // During a delay the node is already active, though still invisible.
  return (delay ? steps.wait(delay) : steps).to(seconds, { opacity: 255 });
}

/**
 * Adds 2 × (0.3 + 0.3) = 1.2 seconds and ends opaque.
 */
export const blinkTwice = (steps: Tween<Node>) =>
  steps.repeat(2, blink => blink.to(BEAT, { opacity: 0 }).to(BEAT, { opacity: 255 }));

export const pulseTwice = (steps: Tween<Node>) =>
  steps.repeat(2, pulse => pulse.to(BEAT, { scale: 1.1 }).to(BEAT, { scale: 1 }));
