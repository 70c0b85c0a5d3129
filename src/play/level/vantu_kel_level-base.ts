import {
  audio,
  bus,
  Component,
  type Node,
  type Picture,
  type Point,
  type Sound,
  Sprite,
  type Touch,
  type TouchHandler,
} from '#engine';
import { draggable } from '../gestures/dragging';
import { listen } from '../gestures/listening';
import { shake } from '../gestures/shake';
import { boxesMeet, distanceBetween, placeInWorld } from '../gestures/space';
import { type LevelScript, tellWin } from './levelScript';
import { popWrong, showRight } from './marks';
import type { Reason } from './reason';

/**
 * A base that decides the level itself: `gameRight` wins, `showWrong` marks a wrong move, and `isGame` tells whether the
 * level still goes on. Scripts extend it or hold it as their `gameBase`. It works without its `onLoad`, which many
 * levels replace.
 */
export class vantu_kel_level_base extends Component implements LevelScript {
  rightNode!: Node;
  wrongNode!: Node;
  rightSound?: Sound;
  wrongSound?: Sound;
  clickSound?: Sound;
  rightStarSound?: Sound;
  xiuSoundAudio?: Sound;
  /** Further pictures for the wrong mark. */
  wrongFrams?: Picture[];
  needClickAudioNode?: Node[];
  /** The children of this node can be dragged, and slide home. */
  moveResetNode?: Node | null;
  /** Touching one of these nodes shows the wrong mark. */
  bgNode?: Node[];

  isGame = true;
  /** For the levels' own use. */
  isWin = false;
  isWon = false;
  /** True from `decideWin` until `gameRight`. */
  private isWinDue = false;
  protected shakeOriginPos = new Map<Node, Point>();
  protected goodsStartPos: Point[] = [];
  protected clickSoundInterval = 0.1;
  protected clickSoundTimer = 0;
  protected onLongClick = false;

  override onLoad() {
    for (const node of this.bgNode ?? []) listen(this, node, { start: touch => this.onTouchStart2(touch) });
    for (const node of this.needClickAudioNode ?? []) listen(this, node, { start: touch => this.onTouchStart(touch) });
    for (const thing of this.moveResetNode?.children ?? []) {
      this.goodsStartPos.push(draggable(this, thing, { always: true }).home);
    }
  }

  override onDestroy() {
    bus.offTarget(this);
  }

  override update(seconds: number) {
    this.clickSoundTimer += seconds;
  }

  takesMoves() {
    return this.isGame;
  }

  onTouchStart2(touch: Touch) {
    if (this.isGame) this.showWrong(touch);
  }

  onTouchStart(_touch: Touch) {
    this.onClickSound();
  }

  /** Decides the level as won, before a last scene that ends in `gameRight`. */
  decideWin() {
    this.isGame = false;
    this.isWinDue = true;
    tellWin(this);
  }

  /** Decides the level at once; the mark shows after the delay, at a node's place when one is given. */
  gameRight(delay = 0, node?: Node | null) {
    if (!this.isGame && !this.isWinDue) return;
    this.isGame = this.isWinDue = false;
    const times = { start: delay, before: 0.2, after: 1.7 };
    showRight(this, this.rightNode, this.rightSound, times, () => {
      if (node) placeInWorld(this.rightNode, node.toWorld());
    });
  }

  /** Shows the wrong mark at a touch or a node, with a reason or for some seconds; a fatal one decides the level. */
  showWrong(target?: Touch | Node | null, how: number | Reason = {}, fatal = false, index?: number) {
    if (fatal) this.isGame = false;
    const mark = this.wrongNode;
    if (target) placeInWorld(mark, 'fingers' in target ? target.point : target.toWorld());
    const other = index === undefined ? undefined : this.wrongFrams?.[index];
    const sprite = mark.get(Sprite);
    if (other && sprite) sprite.picture = other;
    popWrong(mark, this.wrongSound, typeof how === 'object' ? how : { hold: how });
  }

  onClickSound() {
    audio.effect(this.clickSound);
  }

  playClickSound() {
    audio.effect(this.clickSound);
  }

  /** Plays the click at most once in `clickSoundInterval`, for move handlers. */
  playClickSoundInterval() {
    if (this.clickSoundTimer < this.clickSoundInterval) return;
    this.clickSoundTimer = 0;
    audio.effect(this.clickSound);
  }

  playRightStarSound() {
    audio.effect(this.rightStarSound);
  }

  /** Plays the click at most once in half a second. */
  onLongClickSound() {
    if (this.onLongClick) return;
    this.onLongClick = true;
    audio.effect(this.clickSound);
    this.after(0.5, () => void (this.onLongClick = false));
  }

  /** Resolves when the sound of the hearts is over; at once when none is played. */
  playLikeAnimSound(): Promise<void> {
    return new Promise(over => {
      const isPlaying = audio.effect(this.rightStarSound);
      isPlaying ? this.after(this.rightStarSound!.seconds, over) : over();
    });
  }

  regTouchEvent(node: Node, start?: TouchHandler | null, move?: TouchHandler | null, end?: TouchHandler | null) {
    listen(this, node, { start: start ?? undefined, move: move ?? undefined, lift: end ?? undefined });
  }

  /** Shakes a node about the place that it had before its first shake. */
  shakeNode(node: Node, times = 2) {
    const home = this.shakeOriginPos.get(node) ?? node.position;
    this.shakeOriginPos.set(node, home);
    node.position = home;
    shake(node, { times });
  }

  getInstance(a: Node, b: Node) {
    return distanceBetween(a, b);
  }

  // ---- fixed names; the game itself never calls them

  isIntersects(a: Node, b: Node) {
    return boxesMeet(a, b);
  }
}

/** The base as a component of its own, for levels that hold it. */
export class vantu_kel_level_template extends vantu_kel_level_base {}
