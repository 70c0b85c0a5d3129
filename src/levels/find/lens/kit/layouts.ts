import type { Point } from '#engine';
import { paint } from '#scenery';

/** Where the parts of a lens level are, for a figure on the right; a figure on the left mirrors it. */
export interface Layout {
  /** The heights of the lenses and of the bystander's feet, which share the free side. Two lenses overlap. */
  lenses: [number, number];
  bystander: number;
  /** What the suspect says: beside or above the head, where no lens waits or searches. */
  bubble: Point & { width: number; height: number };
  /** In a coat search: the middle of the coat, and of each box. */
  coat: Point;
  boxes: Point[];
}

export const COAT_X = 92;
export const FREE_X = -264;

const boxRow = (x: number, y: number) => paint.times(3, i => ({ x: x + (i - 1) * 156, y }));
const onFloor = { x: COAT_X, y: -164 };

const besideHead = { x: -227, y: 290, width: 250, height: 120 };

/** The boxes lie before the suspect's feet, and the lenses wait above the bystander. */
export const boxesInFront: Layout = {
  lenses: [106, -32],
  bystander: -462,
  bubble: besideHead,
  coat: { x: COAT_X, y: -46 },
  boxes: boxRow(COAT_X, -424),
};

export const boxesOverhead: Layout = {
  ...boxesInFront,
  lenses: [-24, -24],
  bubble: { ...besideHead, y: 160 },
  coat: onFloor,
  boxes: boxRow(COAT_X + 18, 345),
};

/** The bystander stands on the pile of boxes. It leaves room for one lens only. */
export const boxesPiled: Layout = {
  lenses: [290, 290],
  bystander: -128,
  bubble: { x: COAT_X, y: 334, width: 330, height: 104 },
  coat: { x: COAT_X, y: -140 },
  boxes: paint.times(3, i => ({ x: FREE_X, y: -196 - i * 112 })),
};

/** The height of what the bystander stands on in `fromAbove`. */
export const LOOKOUT = -70;
/** The bystander looks down on the search, and the lenses wait below. */
export const fromAbove: Layout = {
  ...boxesInFront,
  lenses: [-212, -348],
  bystander: LOOKOUT,
  bubble: { ...besideHead, y: 325 },
};
