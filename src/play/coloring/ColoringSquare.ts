import { audio, burst, inPolygon, type Node, type Point, point, sound } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { distanceBetween } from '../gestures/space';
import { Adsorbent, CELL } from './Adsorbent';
import { ColorCover } from './ColorCover';

export const GRID_CELLS = 5;
const SNAP_RANGE = CELL / 2;
/** Cells that are nearer to each other, in px, look like one. */
const SAME_PLACE = 12;

/** Colour cover with boards that are made of squares and snap to a grid. */
export class ColoringSquare extends ColorCover {
  /** Its children are the boards. Each has a child "on top", a smaller pane. */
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
    this.showPiles();
    if (wasCovered || this.isCovered()) this.win();
  }

  protected override catchUp(board: Node, way: Point) {
    super.catchUp(board, way);
    this.showPiles(board);
  }

  /** Shows a board that lies wholly on others as a smaller pane, so that neither it nor they are out of sight. */
  private showPiles(moving?: Node) {
    const below: Node[] = [];
    for (const board of [...this.boards()].sort((a, b) => a.zIndex - b.zIndex)) {
      const cells = board === moving ? [] : this.handlesOf(board);
      const isHidden = (cell: Node) => below.some(other => distanceBetween(cell, other) < SAME_PLACE);
      const isOnTop = cells.length > 0 && cells.every(isHidden);
      board.child('on top')!.active = isOnTop;
      board.children[0]!.active = this.followerOf(board).active = !isOnTop;
      below.push(...cells);
    }
  }

  /** From each cell of a board to each of the grid. */
  private waysToGrid(board: Node) {
    const adsorbentPoint = this.createAdsorbentPoint();
    return this.handlesOf(board).flatMap(cell => adsorbentPoint.map(target => point.sub(target, cell.toWorld())));
  }

  override isCrooked(board: Node) {
    return this.coveredBy([board]) > 0 && this.waysToGrid(board).every(way => point.length(way) > SAME_PLACE);
  }

  /** The cells of a board lie as those of the grid do, so the first that is in range brings all of them into line. */
  private judgeAdsorbent(board: Node) {
    const way = this.waysToGrid(board).find(each => point.length(each) <= SNAP_RANGE);
    const isTapped = this.isTapped(board);
    if (!isTapped) audio.effect(sound(way ? 'snap' : 'pop'));
    if (!way) return;
    LogUtils.log('吸附');
    board.moveBy(way);
    this.catchUp(board, way);
    if (isTapped) return;
    for (const cell of this.handlesOf(board)) {
      burst(this.node, 'stars', cell.toSpaceOf(this.node), { amount: 3, speed: 220, lasts: 0.5 });
    }
  }
}
