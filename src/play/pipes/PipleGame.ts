import { Component, type Node, tween } from '#engine';
import { listen } from '../gestures/listening';

/** Up, left, down, right; a quarter turn leads from each to the next. */
const TURNS = 4;
const COLUMNS = 3;
const neighbours = [-COLUMNS, -1, COLUMNS, 1];

/** The openings of a piece that has not been turned, by direction. */
export type Openings = Partial<Record<0 | 1 | 2 | 3, unknown>>;

/** Pieces of a pipe or a road on a grid of three columns: a tap turns one, until a way leads from start to end. */
export class PipleGame extends Component {
  piples!: Node[];
  /** While true, taps turn pieces. */
  isGame = true;
  startPos = -1;
  endPos = -1;
  /** How many quarter turns each piece has made. */
  pipleAngle = new Map<number, number>();
  connectData: readonly Openings[] = [];
  /** To which neighbours each piece is joined. */
  connectRelation = new Map<number, Set<number>>();
  /** The way that was found, from the end back towards the start. */
  pathList: number[] = [];
  onPipleDirChangeCallBack = () => {};
  gameSuccess = () => {};

  override onLoad() {
    for (const [i, piece] of this.piples.entries()) listen(this, piece, { lift: () => this.turn(i) });
  }

  /** Sets the layout; the pieces keep their turns. */
  init({ pipleData, startPos, endPos }: { pipleData: readonly Openings[]; startPos: number; endPos: number }) {
    this.connectData = pipleData;
    this.startPos = startPos;
    this.endPos = endPos;
    this.updateConnectRelation();
  }

  getPipleAngleIndex(index: number) {
    return this.pipleAngle.get(index) ?? 0;
  }
  addPipleAngleIndex(index: number, step = 1) {
    this.pipleAngle.set(index, this.getPipleAngleIndex(index) + step);
  }

  updatePipleAngle(index: number, animated = true) {
    const piece = this.piples[index]!;
    const angle = 90 * this.getPipleAngleIndex(index);
    piece.stopTweens();
    if (animated) tween(piece).to(0.2, { angle });
    else piece.angle = angle;
  }
  updateAllPipleAngle() {
    for (const i of this.piples.keys()) this.updatePipleAngle(i);
  }

  /** The directions in which a piece is open after its turns. */
  getRealDir(index: number): Set<number> {
    const turned = (direction: string) => (Number(direction) + this.getPipleAngleIndex(index)) % TURNS;
    return new Set(Object.keys(this.connectData[index] ?? {}).map(turned));
  }

  updateConnectRelation() {
    this.connectRelation.clear();
    for (const piece of this.connectData.keys()) {
      const joined = neighbours
        .map((way, direction) => [piece + way, direction] as const)
        .filter(([other, direction]) => this.isBeside(piece, other) && this.faces(piece, other, direction));
      this.connectRelation.set(piece, new Set(joined.map(([other]) => other)));
    }
  }

  /** Whether a way leads from the start to the end. */
  checkResult(): boolean {
    const from = new Map<number, number>([[this.startPos, -1]]);
    let last = -1;
    const visit = (piece: number) => {
      const joined = this.connectRelation.get(piece) ?? new Set();
      if (joined.has(this.endPos)) {
        last = piece;
        return;
      }
      for (const next of [...joined].sort((a, b) => a - b)) {
        if (from.has(next)) continue;
        from.set(next, piece);
        visit(next);
      }
    };
    visit(this.startPos);
    if (last < 0) return false;
    this.pathList = [this.endPos, last];
    for (let at = from.get(last)!; at >= 0 && at !== this.startPos; at = from.get(at)!) this.pathList.push(at);
    return true;
  }

  resetPiple() {
    this.pipleAngle.clear();
    this.updateAllPipleAngle();
    this.updateConnectRelation();
  }

  private turn(index: number) {
    if (!this.isGame) return;
    this.addPipleAngleIndex(index);
    this.updatePipleAngle(index);
    this.updateConnectRelation();
    if (this.checkResult()) this.gameSuccess();
    this.onPipleDirChangeCallBack();
  }

  /** True when two pieces are open towards each other. */
  private faces(piece: number, neighbour: number, direction: number) {
    return this.getRealDir(piece).has(direction) && this.getRealDir(neighbour).has((direction + 2) % TURNS);
  }

  /** The last piece of a row has no neighbour in the next one. */
  private isBeside(piece: number, other: number) {
    if (!this.connectData[other]) return false;
    return Math.abs(piece - other) === COLUMNS || Math.floor(piece / COLUMNS) === Math.floor(other / COLUMNS);
  }

  // ---- fixed names; the game itself never calls them

  getTopIsConnect(piece: number, neighbour: number) {
    return this.faces(piece, neighbour, 0);
  }
  getLeftIsConnect(piece: number, neighbour: number) {
    return this.faces(piece, neighbour, 1);
  }
  getBottomIsConnect(piece: number, neighbour: number) {
    return this.faces(piece, neighbour, 2);
  }
  getRightIsConnect(piece: number, neighbour: number) {
    return this.faces(piece, neighbour, 3);
  }
  getIsConnectState(index: number) {
    return !!this.connectRelation.get(index)?.size;
  }
}
