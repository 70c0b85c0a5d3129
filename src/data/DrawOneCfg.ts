// ---- fixed names; the game itself never uses them

import grids from '../../assets/one-stroke.json';
import type { Row } from './IConfig';
import { TConfig } from './TConfig';

export interface DrawOneRow extends Row {
  /** Columns and rows. */
  step: number[];
  /** Row by row: 0 no cell, 1 a plain one, 2 one with a coin. */
  map: number[];
  /** The cell where the walker starts. */
  roleIndex: number;
}

/** The one row whose walker starts elsewhere than in its level. */
const OTHER_STARTS: Record<number, number> = { [-238]: 3 };

/** A row's id is its level's ID plus 3. */
const rows = Object.entries(grids).map(([levelID, { mapLayout, map, roleIndex }]): DrawOneRow => {
  const id = Number(levelID) + 3;
  return { id, step: mapLayout, map, roleIndex: OTHER_STARTS[id] ?? roleIndex };
});

/** The grids of the one-stroke levels. This table needs no loading. */
export class DrawOneCfgReader extends TConfig<DrawOneRow> {
  constructor() {
    super('DrawOne');
    this.initByMap(Object.fromEntries(rows.map(row => [row.id, row])));
  }
}
