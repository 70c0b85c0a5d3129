import { audio, burst, inPolygon, type Node, type Point, point, sound } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { Adsorbent, CELL } from './Adsorbent';
import { ColorCover } from './ColorCover';

export const GRID_CELLS = 5;
const SNAP_RANGE = CELL / 2;

/** Colour cover with boards that are made of squares and snap to a grid. */
export class ColoringSquare extends ColorCover {
  /** Its children are the boards. */
  colorBoardNode!: Node;
  /** Its children are the follow items. */
  followNode!: Node;
  /** The square that holds the grid, anchored in its lower left corner. */
  adsorbentNode!: Node;

  boards() {
    return this.colorBoardNode.children;
  }

  followers() {
    return this.followNode.children;
  }

  /** The middles of the grid's cells, in the world. */
  private createAdsorbentPoint() {
    const { adsorbentNode } = this;
    const middles = Array.from({ length: GRID_CELLS }, (_, i) => ((i + 0.5) * adsorbentNode.width) / GRID_CELLS);
    return middles.flatMap(x => middles.map(y => adsorbentNode.toWorld({ x, y })));
  }

  /** Its cells only: a finger in the notch of one board must reach the board that lies there. */
  protected override handlesOf(board: Node) {
    return board.get(Adsorbent)!.cells();
  }

  protected coverOf(board: Node) {
    const corners = board.get(Adsorbent)!.creatorWPoint();
    return (at: Point) => inPolygon(at, corners);
  }

  protected override touchEnd(board: Node) {
    const wasCovered = this.isCovered();
    LogUtils.log('判断吸附');
    this.judgeAdsorbent(board);
    if (wasCovered || this.isCovered()) this.win();
  }

  /** The cells of a board lie as those of the grid do, so the first that is in range brings all of them into line. */
  private judgeAdsorbent(board: Node) {
    const adsorbentPoint = this.createAdsorbentPoint();
    const way = this.handlesOf(board)
      .flatMap(cell => adsorbentPoint.map(target => point.sub(target, cell.toWorld())))
      .find(each => point.length(each) <= SNAP_RANGE);
    audio.effect(sound(way ? 'snap' : 'pop'));
    if (!way) return;
    LogUtils.log('吸附');
    board.moveBy(way);
    this.catchUp(board, way);
    for (const cell of this.handlesOf(board)) {
      burst(this.node, 'stars', cell.toSpaceOf(this.node), { amount: 3, speed: 220, lasts: 0.5 });
    }
  }
}
