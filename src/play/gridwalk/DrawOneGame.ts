import {
  audio,
  bus,
  Component,
  instantiate,
  Layout,
  type Node,
  type Point,
  type Prefab,
  type Touch,
  tween,
} from '#engine';
import { listen } from '../gestures/listening';
import { tellWin } from '../level/levelScript';
import { WINDOW } from '../scenery/stageSize';
import { DrawOneCoin } from './DrawOneCoin';
import { DrawOneGridItem } from './DrawOneGridItem';
import { DrawOneRole } from './DrawOneRole';
import { CELL, COIN_CELL, Dir, type GridMap, NO_CELL } from './grid';
import { noteOfCoin } from './scale';

const STEP_SECONDS = 0.2;
/** End pieces and corners stand this far behind their direction in a cell's list of pieces. */
const PIECE_OFFSET = 4;
const LONE_PIECE = PIECE_OFFSET + Dir.B;
/** Seconds from cell to cell of the wave that runs along the finished path. */
const WAVE_SECONDS = 0.025;

const isVertical = (dir: Dir) => dir === Dir.T || dir === Dir.B;

/** The corner between the move into a cell and the move out of it. */
function cornerOf(into: Dir, out: Dir) {
  const isLeft = into === Dir.R || out === Dir.L;
  const isTop = into === Dir.B || out === Dir.T;
  if (isTop) return isLeft ? Dir.LT : Dir.RT;
  return isLeft ? Dir.LB : Dir.RB;
}

/** The player draws one path through a grid; once it takes in every coin, the walker walks it. */
export class DrawOneGame extends Component {
  pGrid!: Prefab;
  pCoin!: Prefab;
  nRole!: Node;
  nGridLayer!: Node;
  /** Takes the touches. */
  nLineLayer!: Node;
  nCoinLayer!: Node;

  /** The walker has reached the end of the path. */
  onFinishCallBack = () => {};
  /** The walker sets off. */
  onStartMove = () => {};
  /** The path has run into a dead end, with coins left over. */
  onDeadEnd = () => {};
  /** A finger has come down beside the cells, or leads the path against a gap. */
  onTouchBeside = (_touch: Touch) => {};
  /** The walker has reached a cell. */
  onStep = (_index: number) => {};

  /** The cells of the path, from the start cell on. */
  pathList: number[] = [];
  lastGridIndex = 0;
  allCoinNum = 0;
  /** How many coins lie on the path. */
  coinNum = 0;
  /** True from the moment the path is complete. */
  isResult = false;
  private mapData!: GridMap;
  private readonly gridList: DrawOneGridItem[] = [];
  private readonly coinList = new Map<number, DrawOneCoin>();
  private readonly isUseTable = new Map<number, boolean>();
  /** The centre of cell 0 in the touch layer. */
  private startPos: Point = { x: 0, y: 0 };
  /** Whether moves draw. Only a touch that begins on a cell changes it, so it outlives a touch. */
  private isAccepted = false;

  private get columns() {
    return this.mapData.mapLayout[0]!;
  }

  setMap(mapData: GridMap) {
    this.mapData = mapData;
    this.initMap();
    this.initDrawLineLayer();
    this.initGridStartPos();
    this.initRole();
    this.lastGridIndex = mapData.roleIndex;
    this.addPath(mapData.roleIndex);
  }

  initMap() {
    for (const value of this.mapData.map) {
      const cell = this.nGridLayer.addChild(instantiate(this.pGrid)).get(DrawOneGridItem)!;
      cell.node.name = `cell ${this.gridList.length}`;
      cell.setType(value);
      this.gridList.push(cell);
    }
    this.nGridLayer.width = CELL * this.columns;
    const layout = this.nGridLayer.get(Layout)!;
    layout.apply();
    layout.enabled = false;
    for (const [index, cell] of this.gridList.entries()) {
      if (cell.type !== COIN_CELL) continue;
      const coin = this.nCoinLayer.addChild(instantiate(this.pCoin));
      coin.position = cell.node.toSpaceOf(this.nCoinLayer);
      this.coinList.set(index, coin.get(DrawOneCoin)!);
      this.allCoinNum++;
    }
  }

  initDrawLineLayer() {
    Object.assign(this.nLineLayer, WINDOW);
    listen(this, this.nLineLayer, { start: touch => this.touchStart(touch), move: touch => this.touchMove(touch) });
  }

  initGridStartPos() {
    this.startPos = this.gridList[0]!.node.toSpaceOf(this.nLineLayer);
  }

  initRole() {
    const { roleIndex } = this.mapData;
    this.nRole.position = this.rolePlaceOn(roleIndex);
    this.gridList[roleIndex]!.markAsStart();
  }

  /** The index of the cell under a point of the world; -1 outside the grid. */
  convertTouchPosToGridIndex(world: Point) {
    const { x, y } = this.nLineLayer.fromWorld(world);
    const column = Math.floor((x - this.startPos.x) / CELL + 0.5);
    const row = Math.floor((this.startPos.y - y) / CELL + 0.5);
    const index = row * this.columns + column;
    return column >= 0 && column < this.columns && row >= 0 && index < this.gridList.length ? index : -1;
  }

  getGridIsUse(index: number) {
    return !!this.isUseTable.get(index);
  }

  getIsNeighborh(a: number, b: number) {
    const [rowA, columnA] = this.getRowColByGridIndex(a);
    const [rowB, columnB] = this.getRowColByGridIndex(b);
    return Math.abs(rowA - rowB) + Math.abs(columnA - columnB) === 1;
  }

  addPath(index: number) {
    this.pathList.push(index);
    this.isUseTable.set(index, true);
    this.drawPath();
  }

  getRowColByGridIndex(index: number): [row: number, column: number] {
    return [Math.floor(index / this.columns), index % this.columns];
  }

  getDrawDir(to: number, from: number): Dir {
    const [toRow, toColumn] = this.getRowColByGridIndex(to);
    const [fromRow, fromColumn] = this.getRowColByGridIndex(from);
    if (toRow === fromRow) return toColumn > fromColumn ? Dir.R : Dir.L;
    return toRow < fromRow && toColumn === fromColumn ? Dir.T : Dir.B;
  }

  drawPath() {
    const path = this.pathList;
    const moves = path.slice(1).map((index, i) => this.getDrawDir(index, path[i]!));
    for (const [i, index] of path.entries()) {
      const cell = this.gridList[index]!;
      const [into, out] = [moves[i - 1], moves[i]];
      if (into === undefined) cell.showLine(out ?? LONE_PIECE);
      else if (out === undefined) cell.showLine(PIECE_OFFSET + into);
      else {
        const isCorner = into !== out;
        cell.showLine(isCorner ? PIECE_OFFSET + cornerOf(into, out) : out);
        cell.setArrowFlip(cell.currLine!, isCorner && isVertical(into));
      }
    }
  }

  moveRoleToGrid(index: number) {
    this.nRole.stopTweens();
    return tween(this.nRole).to(STEP_SECONDS, this.rolePlaceOn(index)).done();
  }

  private rolePlaceOn(index: number) {
    return this.gridList[index]!.node.toSpaceOf(this.nRole.parent!);
  }

  private isWalkable(index: number) {
    return (this.mapData.map[index] ?? NO_CELL) !== NO_CELL;
  }

  private touchStart(touch: Touch) {
    const index = this.convertTouchPosToGridIndex(touch.point);
    if (!this.isWalkable(index)) this.onTouchBeside(touch);
    if (this.isResult || !this.isWalkable(index)) return;
    this.isAccepted = this.getGridIsUse(index) || this.getIsNeighborh(index, this.lastGridIndex);
    if (this.isAccepted) this.leadTo(index);
    else this.showWhereToGoOn(index);
  }

  private touchMove(touch: Touch) {
    if (this.isResult || !this.isAccepted) return;
    const index = this.convertTouchPosToGridIndex(touch.point);
    if (!this.getIsNeighborh(index, this.lastGridIndex)) return;
    if (this.isWalkable(index)) this.leadTo(index);
    else this.onTouchBeside(touch);
  }

  private leadTo(index: number) {
    this.lastGridIndex = index;
    this.gridList[index]!.press();
    if (this.getGridIsUse(index)) this.cutBackTo(index);
    else this.extendTo(index);
    bus.emit('click-sound');
    audio.effect(noteOfCoin(this.coinNum, this.allCoinNum));
  }

  private cutBackTo(index: number) {
    for (const freed of this.pathList.splice(this.pathList.indexOf(index) + 1)) {
      this.isUseTable.delete(freed);
      this.gridList[freed]!.hideAllLine();
      this.coinList.get(freed)?.setShadowVisible(true);
      if (this.coinList.has(freed)) this.coinNum--;
    }
    this.drawPath();
  }

  private extendTo(index: number) {
    this.addPath(index);
    const coin = this.coinList.get(index);
    coin?.setShadowVisible(false);
    coin?.playReached();
    if (coin) this.coinNum++;
    if (this.coinNum === this.allCoinNum) void this.walk();
    else if (!this.hasWayOn(index)) this.showDeadEnd();
  }

  private hasWayOn(from: number) {
    return this.gridList.some(
      (_, to) => this.isWalkable(to) && !this.getGridIsUse(to) && this.getIsNeighborh(from, to),
    );
  }

  private showDeadEnd() {
    for (const [index, coin] of this.coinList) if (!this.getGridIsUse(index)) coin.playMissed();
    this.onDeadEnd();
  }

  /** The path can't jump: the coin shakes its head, and the path's end steps forward. */
  private showWhereToGoOn(refused: number) {
    this.coinList.get(refused)?.playMissed();
    this.gridList[this.lastGridIndex]!.press();
  }

  private async walk() {
    this.isResult = true;
    tellWin(this);
    const route = [...this.pathList];
    const role = this.nRole.get(DrawOneRole)!;
    let from = this.pathList.shift()!;
    let facing: Dir | undefined;
    this.gridList[from]!.hideAllLine();
    while (this.pathList.length) {
      const to = this.pathList.shift()!;
      const dir = this.getDrawDir(to, from);
      if (dir !== facing) role.setDir(dir);
      facing = dir;
      const arrival = this.moveRoleToGrid(to);
      this.gridList[from]!.bloom(STEP_SECONDS / 2);
      if (from === route[0]) this.onStartMove();
      await arrival;
      if (!this.isValid) return;
      this.collect(to);
      this.onStep(to);
      from = to;
    }
    role.setDir(Dir.B);
    for (const [i, index] of route.entries()) {
      this.gridList[index]!.press(i * WAVE_SECONDS);
      this.gridList[index]!.sway(i * WAVE_SECONDS);
    }
    this.onFinishCallBack();
  }

  private collect(index: number) {
    const coin = this.coinList.get(index);
    if (!coin) return;
    coin.playGetCoin();
    bus.emit('gold-sound');
    this.gridList[index]!.hideAllLine();
    this.gridList[index]!.press();
  }
}
