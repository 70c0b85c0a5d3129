import type { Point } from '#engine';
import { paint } from '#scenery';

/** Where the parts of a lens level are, for a figure on the right; a figure on the left mirrors it. */
export interface Layout {
  /** The heights of the lenses, of the bystander's feet and of the tick, which share the free side. */
  lenses: [number, number];
  bystander: number;
  tick: number;
  /** In a coat search: the middle of the coat, and of each box. */
  coat: Point;
  boxes: Point[];
}

export const COAT_X = 92;
export const FREE_X = -264;

const boxRow = (x: number, y: number) => paint.times(3, i => ({ x: x + (i - 1) * 156, y }));
const onFloor = { x: COAT_X, y: -164 };

/** The boxes lie before the suspect's feet, and the lenses wait above the bystander. */
export const boxesInFront: Layout = {
  lenses: [290, 44],
  bystander: -462,
  tick: 150,
  coat: { x: COAT_X, y: -46 },
  boxes: boxRow(COAT_X, -424),
};

export const boxesOverhead: Layout = { ...boxesInFront, coat: onFloor, boxes: boxRow(COAT_X + 18, 345) };

/** The bystander stands on the pile of boxes. It leaves room for one lens only. */
export const boxesPiled: Layout = {
  ...boxesInFront,
  bystander: -128,
  tick: 310,
  coat: { x: COAT_X, y: -140 },
  boxes: paint.times(3, i => ({ x: FREE_X, y: -196 - i * 112 })),
};

/** The height of what the bystander stands on in `fromAbove`. */
export const LOOKOUT = 64;
/** The bystander looks down on the search, and the lenses wait below. */
export const fromAbove = (layout: Layout): Layout => ({
  ...layout,
  lenses: [-84, -330],
  bystander: LOOKOUT,
  tick: -130,
});
