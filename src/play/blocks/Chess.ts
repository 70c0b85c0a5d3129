import { Component } from '#engine';

/** The side of a cell. Column c, row r lies at (c, −r) cells from the board's top left corner. */
export const CELL = 100;

export enum ChessType {
  Horizontal,
  Vertical,
}

/** One piece of a `Klotski` board; its node is anchored at the top left. */
export class Chess extends Component {
  chessType = ChessType.Horizontal;
  /** Column and row of its top left cell. */
  leftX = 1;
  leftY = 1;
  /** Its size in cells. */
  lengthX = 1;
  lengthY = 1;

  init() {
    this.node.position = { x: CELL * this.leftX, y: -CELL * this.leftY };
  }
}
