import { audio, burst, clamp, type Node, type Point, point, smooth, sound, type Touch, tween } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { follow } from '../gestures/follow';
import { trackFinger } from '../gestures/gesture';
import { ClassicLevel } from '../level/ClassicLevel';
import { tellWin } from '../level/levelScript';
import { STAGE } from '../scenery/stageSize';
import { PicturePuzzleItem } from './PicturePuzzleItem';

const GLIDE_SECONDS = 1;
/** How far from the middle a piece can be taken. */
const REACH = 360;
/** The note of a link climbs as the picture grows. */
const NOTES = ['letter-1', 'letter-2', 'letter-3', 'letter-4', 'letter-5', 'letter-6', 'letter-7'];

/**
 * A free jigsaw: a piece that is dropped beside its neighbour links to it, anywhere on the table, and linked pieces move
 * as one. The scene lays the pieces out solved, each with its picture where the piece is to start.
 */
export class PicturePuzzle extends ClassicLevel {
  puzzleCardParent!: Node;
  /** The side of the square around its right place in which a piece links. */
  linkRange = 65;
  /** False reports the finish at once, without the glide. */
  isShowAction = true;
  isFinish = false;
  protected puzzleList: PicturePuzzleItem[] = [];
  /** For each piece, its solved offsets from its neighbours, in the order of its `linkTags`. */
  private posList: Point[][] = [];
  private pos0: Point = { x: 0, y: 0 };

  override onLoad() {
    this.puzzleList = this.puzzleCardParent.children.map(child => child.get(PicturePuzzleItem)!);
    this.posList = this.puzzleList.map(({ node, linkTags }) =>
      linkTags.map(tag => point.sub(node.position, this.puzzleList[tag]!.node.position)),
    );
    this.pos0 = this.puzzleList[0]!.node.position;
    for (const piece of this.puzzleList) this.deal(piece);
  }

  /** Called once, when the finished picture is back where it was laid out. */
  onPuzzleFinishCallBack() {}

  private deal(piece: PicturePuzzleItem) {
    const { node, sprite } = piece;
    LogUtils.log('初始化触摸节点大小');
    node.width = node.children[0]!.width;
    node.height = node.children[0]!.height;
    node.position = sprite.node.toSpaceOf(this.puzzleCardParent);
    sprite.node.position = { x: 0, y: 0 };
    const rules = { always: true };
    trackFinger(this, node, rules, {
      start: () => this.take(piece),
      move: touch => this.onTouchMove(piece, touch),
      lift: touch => this.onTouchEnd(piece, touch),
    });
  }

  private take(piece: PicturePuzzleItem) {
    if (this.isFinish) return;
    audio.effect(this.clickSound);
    const front = Math.max(...this.puzzleList.map(({ node }) => node.zIndex)) + 1;
    for (const { node } of [piece, ...piece.linkedPieces()]) node.zIndex = front;
  }

  private onTouchMove(piece: PicturePuzzleItem, touch: Touch) {
    piece.addLinkNodePos(follow(piece.node, touch, { offStage: true }), new Set([piece.index]));
  }

  private onTouchEnd(piece: PicturePuzzleItem, touch: Touch) {
    if (this.isFinish) return;
    const before = piece.linkedPieces().length;
    this.checkPuzzle(piece, new Set());
    if (piece.linkedPieces().length === before) this.returnToStage(piece, touch);
    const linked = piece.linkedPieces().length;
    if (linked > before) this.celebrateLink(piece, linked / (this.puzzleList.length - 1));
    this.keepInReach(piece);
    this.restack();
  }

  /** The picture may grow over the edge of the stage, but a piece that finds no neighbour out there comes back. */
  private returnToStage(piece: PicturePuzzleItem, touch: Touch) {
    piece.addLinkNodePos(follow(piece.node, touch), new Set([piece.index]));
    this.checkPuzzle(piece, new Set());
  }

  /** Two pieces can meet off the stage: somewhere the finger must still find them. */
  private keepInReach(piece: PicturePuzzleItem) {
    const onStage = ({ x, y }: Point) => ({ x: clamp(x, -REACH, REACH), y: clamp(y, STAGE.bottom, STAGE.top) });
    const isOut = ({ node }: PicturePuzzleItem) => point.distance(node, onStage(node)) > 0;
    if (![piece, ...piece.linkedPieces()].every(isOut)) return;
    const shift = point.sub(onStage(piece.node), piece.node);
    piece.node.moveBy(shift);
    piece.addLinkNodePos(shift, new Set([piece.index]));
  }

  /** Small groups lie on large ones, so that no piece gets lost under the picture. */
  private restack() {
    const stack = this.puzzleList
      .map(piece => ({ node: piece.node, links: piece.linkedPieces().length }))
      .sort((a, b) => b.links - a.links || a.node.zIndex - b.node.zIndex);
    for (const [layer, { node }] of stack.entries()) node.zIndex = layer;
  }

  private celebrateLink({ node }: PicturePuzzleItem, progress: number) {
    audio.effect(sound('snap'));
    audio.effect(sound(NOTES[Math.round(progress * (NOTES.length - 1))]!));
    burst(this.node, 'stars', node.toSpaceOf(this.node), { amount: 8 });
  }

  /** Links a piece, and all of its group, to the neighbours that lie near enough. */
  private checkPuzzle(piece: PicturePuzzleItem, visited: Set<number>) {
    visited.add(piece.index);
    // every neighbour is judged from where the piece was dropped, not from where an earlier link has pulled it
    const dropped = piece.node.position;
    for (const [i, tag] of piece.linkTags.entries()) {
      const neighbour = this.puzzleList[tag]!;
      if (piece.getIsLink(tag)) {
        if (!visited.has(tag)) this.checkPuzzle(neighbour, visited);
        continue;
      }
      const place = point.add(neighbour.node.position, this.posList[piece.index]![i]!);
      const off = point.sub(place, dropped);
      if (Math.max(Math.abs(off.x), Math.abs(off.y)) >= this.linkRange / 2) continue;
      visited.add(tag);
      this.link(piece, neighbour, place);
    }
  }

  private link(piece: PicturePuzzleItem, neighbour: PicturePuzzleItem, place: Point) {
    const shift = point.sub(place, piece.node.position);
    piece.node.position = place;
    piece.addLinkNodePos(shift, new Set([piece.index, neighbour.index]));
    piece.linkNodeList.set(neighbour.index, neighbour.node);
    neighbour.linkNodeList.set(piece.index, piece.node);
    piece.stopFloat();
    neighbour.stopFloat();
    this.checkIsFinish();
  }

  private checkIsFinish() {
    if (this.isFinish || this.puzzleList[0]!.linkedPieces().length < this.puzzleList.length - 1) return;
    this.isFinish = true;
    tellWin(this);
    if (this.isShowAction) void this.showFinishAction().then(() => this.onPuzzleFinishCallBack());
    else this.onPuzzleFinishCallBack();
  }

  private showFinishAction() {
    const shift = point.sub(this.pos0, this.puzzleList[0]!.node.position);
    return Promise.all(this.puzzleList.map(({ node }) => tween(node).by(GLIDE_SECONDS, shift, smooth).done()));
  }
}
