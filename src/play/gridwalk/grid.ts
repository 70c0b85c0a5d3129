import type { Point } from '#engine';

/** The distance between the centres of two neighbouring cells. */
export const CELL = 128;

/** The values of a map; 1 is a cell without a coin. */
export const NO_CELL = 0;
export const COIN_CELL = 2;

export interface GridMap {
  /** Columns and rows. */
  mapLayout: readonly number[];
  /** Row by row from the top left. */
  map: readonly number[];
  /** The cell where the walker stands and the path begins. */
  roleIndex: number;
}

/** Up, down, left and right; then the corners, named after the two edges that they join. */
export const Dir = { T: 0, B: 1, L: 2, R: 3, LT: 4, RT: 5, LB: 6, RB: 7 } as const;
export type Dir = (typeof Dir)[keyof typeof Dir];

/** The centre of a cell, from the middle of its grid. */
export function cellCentre({ mapLayout: [columns = 0, rows = 0] }: GridMap, index: number): Point {
  return {
    x: ((index % columns) - (columns - 1) / 2) * CELL,
    y: ((rows - 1) / 2 - Math.floor(index / columns)) * CELL,
  };
}
