import { audio, box, Component, type Node, type Sound, type Touch, type Tween, tween } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { type Bounds, follow } from '../gestures/follow';
import { trackFinger } from '../gestures/gesture';
import { tellWin } from '../level/levelScript';
import { CELL, Chess, ChessType } from './Chess';

const EXIT_ROW = 3;
/** A lying piece that is let go beyond `from` leaves the board. */
const EXIT = { from: 500, to: 800, speed: 300 };

/** Sliding blocks: each piece moves along its own axis, and one must leave through the gap on the right. */
export class Klotski extends Component {
  /** The board; its children are the pieces. */
  touchNode!: Node;
  xiu?: Sound;
  /** Px a second at which a piece snaps into its cell. */
  speed = 150;
  gameRight = () => {};
  /** Called when a piece is taken and when it is let go. */
  onHold = (_piece: Node, _isHeld: boolean) => {};
  /** In cells, the walls included. */
  private readonly mapWidth = 8;
  private readonly mapHeight = 8;
  /** By row and column: true for walls and pieces. */
  private readonly mapData = Array.from({ length: this.mapHeight }, (_, row) =>
    Array.from({ length: this.mapWidth }, (_, column) => this.isWall(column, row)),
  );
  /** The piece that is dragged. */
  private currentNode: Node | null = null;
  private leaving: Chess | null = null;
  private readonly snaps = new Map<Chess, Tween<Node>>();

  override start() {
    for (const piece of this.touchNode.getAll(Chess)) {
      piece.init();
      this.book(piece, true);
    }
    LogUtils.log(this.mapData);
    trackFinger(
      this,
      this.touchNode,
      {},
      { start: touch => this.touchStart(touch), move: touch => this.touchMove(touch), lift: () => this.touchEnd() },
    );
  }

  private isWall(column: number, row: number) {
    return (
      column === 0 || row === 0 || row === this.mapHeight - 1 || (column === this.mapWidth - 1 && row !== EXIT_ROW)
    );
  }

  private touchStart(touch: Touch) {
    const piece = this.touchNode.children.find(child => box.holds(child.plainBox(), touch.point))?.get(Chess);
    this.touchEnd();
    if (!piece || piece === this.leaving) return;
    this.currentNode = piece.node;
    this.snaps.get(piece)?.stop();
    this.onHold(piece.node, true);
  }

  private touchMove(touch: Touch) {
    const piece = this.currentNode?.get(Chess);
    if (piece) follow(piece.node, touch, { edge: 'drop', ...this.boundsOf(piece) });
  }

  private touchEnd() {
    const piece = this.currentNode?.get(Chess);
    if (!piece) return;
    this.currentNode = null;
    audio.effect(this.xiu);
    this.onHold(piece.node, false);
    if (!this.finish(piece)) this.snap(piece);
  }

  /** Books the nearest cell at once, so that no other piece can enter it while this one slides there. */
  private snap(piece: Chess) {
    const { node } = piece;
    this.book(piece, false);
    piece.leftX = Math.round(node.x / CELL);
    piece.leftY = Math.round(-node.y / CELL);
    this.book(piece, true);
    const [x, y] = [CELL * piece.leftX, -CELL * piece.leftY];
    this.snaps.set(piece, tween(node).to(Math.hypot(x - node.x, y - node.y) / this.speed, { x, y }));
  }

  /** Sends a piece out if it has entered the gap. */
  private finish(piece: Chess) {
    const { node } = piece;
    if (piece.chessType !== ChessType.Horizontal || node.x <= EXIT.from) return false;
    LogUtils.log('胜利');
    this.leaving = piece;
    tellWin(this);
    tween(node)
      .to((EXIT.to - node.x) / EXIT.speed, { x: EXIT.to })
      .call(() => this.gameRight());
    return true;
  }

  private boundsOf({ chessType, leftX, leftY, lengthX, lengthY }: Chess): Bounds {
    if (chessType === ChessType.Horizontal) {
      const [first, last] = freeRun(this.mapData[leftY]!, leftX, lengthX);
      return { axis: 'x', x: [CELL * first, last === null ? EXIT.to : CELL * last] };
    }
    const column = this.mapData.map(row => row[leftX]!);
    const [first, last] = freeRun(column, leftY, lengthY);
    return { axis: 'y', y: [-CELL * last!, -CELL * first] };
  }

  private book({ leftX, leftY, lengthX, lengthY }: Chess, isTaken: boolean) {
    for (const row of this.mapData.slice(leftY, leftY + lengthY)) row.fill(isTaken, leftX, leftX + lengthX);
  }
}

/** The first and the last cell of a lane at which a piece can begin; null for a lane that is open at its end. */
function freeRun(lane: readonly boolean[], at: number, length: number) {
  const blocker = lane.indexOf(true, at + length);
  return [lane.lastIndexOf(true, at - 1) + 1, blocker < 0 ? null : blocker - length] as const;
}
