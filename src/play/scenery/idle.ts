import { ClipPlayer, clip, evenly, linear, part, smooth, type Track, track } from '#engine';

/** Loops a track while its node is active. */
const idle = (round: Track) =>
  part(ClipPlayer, {
    clips: [clip('idle', { tracks: [round], times: Number.POSITIVE_INFINITY })],
    playsOnLoad: true,
  });

// Small motions that make a still scene alive. List one inside the node that it moves. Those that change the
// scale expect a node of scale 1.

export const swaying = (degrees = 4, seconds = 2) =>
  idle(track('', evenly(seconds, { angle: [-degrees, degrees, -degrees] }, smooth)));

/** Pulses, to invite a tap. */
export const beckoning = (by = 0.08, seconds = 1) =>
  idle(track('', evenly(seconds, { scale: [1, 1 + by, 1] }, smooth)));

/** Turns round and round, clockwise. */
export const turning = (seconds: number) => idle(track('', evenly(seconds, { angle: [0, -360] }, linear)));

export const breathing = (seconds = 2.4) =>
  idle(track('', evenly(seconds, { scaleX: [1, 0.99, 1], scaleY: [1, 1.03, 1] }, smooth)));
