import type { Picture } from '../show/picture';
import { type Easing, smooth } from '../time/easings';
import { clamp } from '../tree/geometry';
import { type Key, valueAt } from './clip';
import type { Motion, PartValues } from './skeletonData';

type Values = { [K in keyof PartValues]?: readonly (Key<PartValues[K]> | PartValues[K])[] };

/** Keys with their times in seconds, or plain values spread evenly over the animation. */
export function keys(part: string, values: Values, easing: Easing = smooth): Motion[] {
  return Object.entries(values).map(([value, given]) => {
    const timed = Array.isArray(given[0]);
    const track = given.map(
      (each, i): Key<unknown> =>
        timed ? (each as Key<unknown>) : [given.length > 1 ? i / (given.length - 1) : 0, each, easing],
    );
    return {
      part,
      value: value as keyof PartValues,
      at: (seconds, length) => valueAt(track, timed ? seconds : seconds / length) as number,
    };
  });
}

const wave = (part: string, value: keyof PartValues, size: (share: number) => number): Motion => ({
  part,
  value,
  at: (seconds, length) => size(seconds / length),
});
const turn = (share: number) => Math.sin(share * Math.PI * 2);

// Ready-made motions. Each takes the part, the amount, and how often it repeats within the animation.

/** Swings to and fro around the part's anchor, in degrees. */
export const wobble = (part: string, degrees = 8, times = 1) => [wave(part, 'angle', t => degrees * turn(t * times))];

/** To one side and back. */
export const nod = (part: string, degrees = 12, times = 1) => [
  wave(part, 'angle', t => -degrees * Math.sin(t * times * Math.PI) ** 2),
];

export const spin = (part: string, turns = 1) => [wave(part, 'angle', t => turns * 360 * t)];

/** Sideways and back, quick and small. */
export const shake = (part: string, width = 8, times = 4) => [wave(part, 'x', t => width * turn(t * times))];

/** Up and down like something that floats. */
export const float = (part: string, height = 10, times = 1) => [wave(part, 'y', t => height * turn(t * times))];

/** Bends, jumps, and gives a little when it lands. */
export function hop(part: string, height = 40, times = 1) {
  const round = (t: number) => (t * times) % 1;
  const up = (t: number) => clamp((round(t) - 0.15) / 0.65, 0, 1);
  const press = (t: number) => {
    const at = round(t);
    if (at < 0.15) return 0.08 * Math.sin((at / 0.15) * Math.PI);
    return at > 0.8 ? 0.14 * Math.sin(((at - 0.8) / 0.2) * Math.PI) : 0;
  };
  return [
    wave(part, 'y', t => 4 * height * up(t) * (1 - up(t))),
    wave(part, 'scaleX', t => 1 + press(t)),
    wave(part, 'scaleY', t => 1 - press(t)),
  ];
}

/** Grows a little and narrows, like something alive. */
export const breathe = (part: string, share = 0.03, times = 1) => [
  wave(part, 'scaleY', t => 1 + share * turn(t * times)),
  wave(part, 'scaleX', t => 1 - (share / 2) * turn(t * times)),
];

/** Swells and shrinks back. */
export function pulse(part: string, factor = 1.15, times = 1) {
  const size = (t: number) => 1 + (factor - 1) * Math.sin(t * times * Math.PI) ** 2;
  return [wave(part, 'scaleX', size), wave(part, 'scaleY', size)];
}

/** Moves by an offset and stays there. */
export const go = (part: string, way: { x?: number; y?: number; angle?: number }, easing: Easing = smooth) =>
  keys(part, Object.fromEntries(Object.entries(way).map(([value, by]) => [value, [0, by]])), easing);

export const fadeOut = (part: string) => keys(part, { opacity: [255, 0] });

/** Shown or hidden as long as the animation plays. */
export const show = (...parts: string[]) => parts.flatMap(part => keys(part, { active: [true] }));
export const hide = (...parts: string[]) => parts.flatMap(part => keys(part, { active: [false] }));

/** One picture after the other, each for the same time. */
export const frames = (part: string, ...pictures: Picture[]): Motion[] => [
  {
    part,
    value: 'picture',
    at: (seconds, length) => pictures[Math.min(pictures.length - 1, Math.floor((seconds / length) * pictures.length))]!,
  },
];
