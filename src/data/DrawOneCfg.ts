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

/** A grid's row is numbered three above its level. */
const rows = Object.entries(grids).map(([levelID, { mapLayout, map, roleIndex }]): DrawOneRow => {
  return { id: Number(levelID) + 3, step: mapLayout, map, roleIndex };
});

/** The grids of the one-stroke levels; it has its rows from the start. */
export class DrawOneCfgReader extends TConfig<DrawOneRow> {
  constructor() {
    super('DrawOne');
    this.initByMap(Object.fromEntries(rows.map(row => [row.id, row])));
  }
}
