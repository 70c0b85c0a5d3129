import {
  audio,
  box,
  Component,
  copy,
  inPolygon,
  jiggle,
  type Node,
  needs,
  OverlapPolygon,
  overlap,
  type Point,
  point,
  sound,
} from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { follow } from '../gestures/follow';
import { trackFinger } from '../gestures/gesture';
import { worldCornersOf } from '../polygons/polygon';
import { STAGE } from '../scenery/stageSize';

/** How far the edges of a board may go to either side. */
const SIDEWAYS = 370;
/** Px by which a tapping finger may slip. */
const TREMBLE = 12;
/** The tilt of a board that was only tapped, in degrees. */
const WOBBLE = 4;

/**
 * A grey picture is coloured by covering it with boards. Each board is a window whose first child, the coloured
 * picture, stays lined up with the grey one; a follow item travels with it and shows where it is.
 */
export abstract class ColorCover extends Component {
  /** The area to cover. Its node's first child is the grey picture, anchored in its lower left corner. */
  colorAreaPolygonCollider = needs(OverlapPolygon);
  /** With `isDebug`, a copy of it marks each sample point. */
  debugNode?: Node;
  isDebug = false;
  /** Px between the sample points. */
  debugDistance = 40;
  /** The share of the sample points that must be covered. */
  winRatio = 1;
  /** Called at every release at which enough is covered. */
  gameRight = () => {};
  /** Called after every release, also when that wins. A tap only makes the board wobble. */
  laid = (_isTap: boolean) => {};
  /** Where the board that was last taken lay. */
  private takenAt: Point = { x: 0, y: 0 };
  /** The node whose place the coloured pictures keep: the area's, unless the level names another. */
  private anchor!: Node;
  /** In the grey picture's space, so that they stay right when the window changes its size. */
  private checkPoint: Point[] = [];

  abstract boards(): readonly Node[];
  /** A board's follow item is the one at the last digit of its name. */
  abstract followers(): readonly Node[];
  /** Gives a test for whether a point of the world lies under a board as it stands now. */
  protected abstract coverOf(board: Node): (at: Point) => boolean;

  get colorAreaWPos() {
    return this.anchor.toWorld();
  }

  private get greyPicture() {
    return this.colorAreaPolygonCollider.node.children[0]!;
  }

  override onLoad() {
    overlap.on = true;
    this.alignWith(this.colorAreaPolygonCollider.node);
    for (const board of this.boards()) {
      LogUtils.log('更新位置1111');
      const { x, y, width, height } = board;
      Object.assign(this.followerOf(board), { x, y, width, height });
    }
    this.updateDebugDraw();
    this.getCheckPoint();
  }

  updateDebugDraw() {
    overlap.debugDraw = this.isDebug;
  }

  override start() {
    for (const board of this.boards()) for (const handle of this.handlesOf(board)) this.listenTo(board, handle);
  }

  /** Lines the coloured pictures up with a node from now on. */
  alignWith(anchor: Node) {
    this.anchor = anchor;
    for (const board of this.boards()) this.updateThingsPos(board);
  }

  /** The nodes by which a board is taken. */
  protected handlesOf(board: Node): readonly Node[] {
    return [board];
  }

  protected followerOf(board: Node) {
    return this.followers()[Number(board.name.at(-1))]!;
  }

  /** Whether the finger that lets go of a board has only tapped it. Such a board wobbles, without a sound. */
  protected isTapped(board: Node) {
    return point.distance(board, this.takenAt) < TREMBLE;
  }

  /** Whether a board colours a part of the picture, but lies where it fits nowhere. */
  isCrooked(_board: Node) {
    return false;
  }

  protected touchEnd(board: Node) {
    if (!this.isTapped(board)) audio.effect(sound('pop'));
    if (this.isCovered()) this.win();
  }

  protected win() {
    LogUtils.log('胜利');
    this.gameRight();
  }

  get sampleCount() {
    return this.checkPoint.length;
  }

  /** How many of the sample points some boards cover. */
  coveredBy(boards: readonly Node[]) {
    return this.samples.filter(this.coverOfAll(boards)).length;
  }

  /** Whether a thing in the picture has no grey left. Its node has an `OverlapPolygon`. */
  isColoured(thing: Node) {
    const corners = worldCornersOf(thing);
    return this.samples.filter(sample => inPolygon(sample, corners)).every(this.coverOfAll(this.boards()));
  }

  private get samples() {
    return this.checkPoint.map(sample => this.greyPicture.toWorld(sample));
  }

  private coverOfAll(boards: readonly Node[]) {
    const covers = boards.map(board => this.coverOf(board));
    return (at: Point) => covers.some(holds => holds(at));
  }

  protected isCovered() {
    const covered = this.coveredBy(this.boards());
    const share = covered / this.sampleCount;
    LogUtils.log('res', covered, '比例', share);
    return share >= this.winRatio;
  }

  /** After a board has moved: brings its follow item along and puts its picture back in line. */
  protected catchUp(board: Node, way: Point) {
    this.followerOf(board).moveBy(way);
    this.updateThingsPos(board);
  }

  private updateThingsPos(board: Node) {
    board.children[0]!.position = board.fromWorld(this.colorAreaWPos);
  }

  private listenTo(board: Node, handle: Node) {
    // wherever its anchor is, the board's sides stay in sight and its middle keeps to the stage
    const { x, width } = board.rect;
    const middle = box.centre(board.rect);
    const { y } = middle;
    const bounds = { x: [-SIDEWAYS - x, SIDEWAYS - x - width], y: [STAGE.bottom - y, STAGE.top - y] } as const;
    const rules = { oneFinger: true, hearsCancel: false };
    trackFinger(this, handle, rules, {
      start: () => this.take(board),
      move: touch => this.catchUp(board, follow(board, touch, bounds)),
      lift: (_, counts) => {
        this.restack();
        if (!counts) return;
        const isTap = this.isTapped(board);
        if (isTap) for (const each of [board, this.followerOf(board)]) jiggle(each, middle, WOBBLE);
        this.touchEnd(board);
        this.laid(isTap);
      },
    });
  }

  private take(board: Node) {
    audio.effect(sound('click'));
    this.takenAt = board.position;
    board.zIndex = this.followerOf(board).zIndex = Math.max(...this.boards().map(each => each.zIndex)) + 1;
  }

  /** Small boards lie on large ones, so that none gets lost under another. */
  private restack() {
    const stack = [...this.boards()].sort((a, b) => b.width * b.height - a.width * a.height || a.zIndex - b.zIndex);
    for (const [layer, board] of stack.entries()) board.zIndex = this.followerOf(board).zIndex = layer;
  }

  private getCheckPoint() {
    const { greyPicture, debugDistance: step } = this;
    const pWPoints = worldCornersOf(this.colorAreaPolygonCollider.node);
    for (let column = 0; column < greyPicture.width / step; column++) {
      for (let row = 0; row < greyPicture.height / step; row++) {
        const sample = { x: step * (column + 1), y: step * (row + 1) };
        if (!inPolygon(greyPicture.toWorld(sample), pWPoints)) continue;
        this.checkPoint.push(sample);
        if (this.isDebug && this.debugNode)
          Object.assign(greyPicture.addChild(copy(this.debugNode)), sample, { active: true });
      }
    }
    LogUtils.log('checkPoint===', this.checkPoint.length);
  }
}
