import { ClipPlayer, clip, type Place, part, smooth, track } from '../engine';

type Value = 'angle' | 'scaleX' | 'scaleY' | 'opacity';

/** Goes to and fro between two states for as long as it is seen. */
function toAndFro(seconds: number, states: { [K in Value]?: readonly [from: number, to: number] }) {
  const keys = Object.entries(states).map(([value, [from, to]]) => [
    value,
    [
      [0, from],
      [seconds / 2, to, smooth],
      [seconds, from, smooth],
    ],
  ]);
  const idle = clip('idle', { tracks: [track('', Object.fromEntries(keys))], times: Number.POSITIVE_INFINITY });
  return part(ClipPlayer, { clips: [idle], playsOnLoad: true });
}

// Small motions that make a still scene alive. Each stands among the things inside a node.

export const swaying = (degrees = 4, seconds = 2) => toAndFro(seconds, { angle: [-degrees, degrees] });

/** Calls for a touch. */
export const beckoning = (by = 0.08, seconds = 1) => toAndFro(seconds, { scaleX: [1, 1 + by], scaleY: [1, 1 + by] });

/** Around a size that is not 1 when the node has another scale. */
export const breathing = ({ scaleX = 1, scaleY = 1 }: Place = {}, seconds = 2.4) =>
  toAndFro(seconds, { scaleX: [scaleX, scaleX * 0.99], scaleY: [scaleY, scaleY * 1.03] });
