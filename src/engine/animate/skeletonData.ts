import type { Picture } from '../show/picture';
import { FRAME } from '../time/time';
import { Asset, type NodeSpec } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    skeleton: Skeletal;
  }
}

/**
 * What an animation can change of a part. Places and angles are added to where the part rests, scales are
 * factors, everything else takes the place of what was there.
 */
export interface PartValues {
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
  active: boolean;
  picture: Picture;
}

/** How one value of one part runs over an animation. */
export interface Motion {
  readonly part: string;
  readonly value: keyof PartValues;
  at(seconds: number, length: number): PartValues[keyof PartValues];
}

export interface SkeletalAnimation {
  readonly seconds: number;
  /** How often it plays by default; 0 loops. */
  readonly times: number;
  readonly motions: readonly Motion[];
}

const animation = (seconds: number, times: number, motions: Motion[][]): SkeletalAnimation => ({
  seconds: Math.max(FRAME, seconds),
  times,
  motions: motions.flat(),
});
export const once = (seconds: number, ...motions: Motion[][]) => animation(seconds, 1, motions);
export const always = (seconds: number, ...motions: Motion[][]) => animation(seconds, 0, motions);

function* namesOf(parts: readonly NodeSpec[]): Generator<string> {
  for (const part of parts) {
    yield part.name;
    yield* namesOf(part.children);
  }
}

/** A tree of parts and their animations. The parts' names are those of the bones and slots. */
export class Skeletal extends Asset {
  constructor(
    readonly parts: readonly NodeSpec[],
    readonly animations: Readonly<Record<string, SkeletalAnimation>>,
    /** The parts that show with each skin; a part that no skin names always shows. */
    readonly skins: Readonly<Record<string, readonly string[]>> = {},
  ) {
    super();
    const names = new Set(namesOf(parts));
    const used = Object.entries(animations).flatMap(([name, { motions }]) => motions.map(({ part }) => [name, part]));
    for (const [name, part] of [...used, ...Object.entries(skins).flatMap(([skin, all]) => all.map(p => [skin, p]))]) {
      if (!names.has(part!)) throw new Error(`"${name}" needs a part "${part}"`);
    }
  }
}
