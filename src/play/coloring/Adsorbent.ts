import { Component, inPolygon, instantiate, type Node, node } from '#engine';
import { cornersOf, worldCornersOf } from '../polygons/polygon';

/** The side of a cell, of the boards as of the grid that they snap to. */
export const CELL = 130.8;

/** Finds the cells of a board that is made of squares. The board is anchored in its lower left corner. */
export class Adsorbent extends Component {
  /** A child in the middle of each cell. It is as large as the cell, so that it can take the touches on it. */
  private readonly adsorbentPoint: Node[] = [];

  cells(): readonly Node[] {
    return this.adsorbentPoint;
  }

  override onLoad() {
    this.createAdsorbentPoint();
  }

  /** The board's polygon in the world, as the board stands now. */
  creatorWPoint() {
    return worldCornersOf(this.node);
  }

  private createAdsorbentPoint() {
    const corners = cornersOf(this.node);
    for (let x = CELL / 2; x < this.node.width; x += CELL) {
      for (let y = CELL / 2; y < this.node.height; y += CELL) {
        if (!inPolygon({ x, y }, corners)) continue;
        this.adsorbentPoint.push(this.node.addChild(instantiate(node('item', { x, y, width: CELL, height: CELL }))));
      }
    }
  }
}
