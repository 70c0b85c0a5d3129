import { audio, bus, Component, copy, type Node, type Point, type Sound } from '#engine';
import { Front } from '../../frame/layers';
import { type LevelScript, tellWin } from './levelScript';
import { popWrong, showRight } from './marks';
import { type Reason, sayWhy } from './reason';

/** Seconds after which an unsolved level sends "game_tip3". */
const IDLE = 60;
/** The marks show where they stand, and fade in before they grow. */
const LOOK = { front: false, fade: 0.1 };

/**
 * The base of the numbered levels: they call `decideWin` and `playRightAction` when they are solved, and
 * `playWrongAction` after a wrong move. Each mark is a fresh copy, and a long wait is reported once.
 */
export abstract class NumberedLevel extends Component implements LevelScript {
  wrongNode!: Node;
  rightNode!: Node;
  btnAudio?: Sound;
  errorAudio?: Sound;
  rightAudio?: Sound;
  isWon = false;
  protected timer = 0;
  protected isTip = false;
  /** Set once the level is decided; nothing clears it. */
  protected isEnd = false;
  /** True when `playWrongAction` takes points of the world, not of the parent. */
  protected marksInWorld = false;
  /** Whether a wrong mark ends with a quake of the screen. */
  protected quakes = true;
  /** Whether the level sends "game_tip3" after a minute. */
  protected tellsIdle = true;

  takesMoves() {
    return !this.isEnd && !this.isWon;
  }

  clickMusic() {
    audio.effect(this.btnAudio);
  }

  playBtnSound() {
    this.clickMusic();
  }

  init() {}

  /** Decides the level as won; `playRightAction` follows, at once or after a last scene. */
  protected decideWin() {
    this.isEnd = true;
    tellWin(this);
  }

  notifyGameSuccess1() {
    this.isWon = true;
    bus.emit('game_success1');
  }

  notifyGameQuakeScreen() {
    bus.emit('game_quake');
  }

  playRightAction(parent = this.node, at: Point = { x: 25, y: -150 }, stay = 1) {
    this.showRight(this.newMark(this.rightNode, parent, at), stay);
  }

  playWrongAction(parent = this.node, at: Point = { x: 0, y: 0 }, { why }: Reason = {}) {
    const mark = this.newMark(this.wrongNode, parent, this.marksInWorld ? parent.fromWorld(at) : at);
    this.showWrong(mark).remove();
    if (why) sayWhy(mark, why);
  }

  /** Plays the win with a mark that stands in the scene. */
  protected showRight(mark = this.rightNode, stay = 1) {
    showRight(this, mark, this.rightAudio, { start: 0, before: 0, after: stay, ...LOOK });
  }

  /** Shows a wrong mark that stands in the scene; steps added to the returned tween run when it has gone. */
  protected showWrong(mark = this.wrongNode, scale = 1) {
    return popWrong(mark, this.errorAudio, { ...LOOK, scale, hold: 0, shrink: 0.1 }).call(
      () => this.quakes && this.notifyGameQuakeScreen(),
    );
  }

  override update(seconds: number) {
    if (this.isEnd) return;
    this.timer += seconds;
    if (!this.tellsIdle || this.isTip || this.timer <= IDLE) return;
    this.isTip = true;
    bus.emit('game_tip3');
  }

  private newMark(template: Node, parent: Node, { x, y }: Point) {
    const mark = copy(template);
    Object.assign(mark, { x, y, zIndex: Front.Mark });
    bus.emit('mark-copied', template);
    return parent.addChild(mark);
  }

  // ---- fixed names; the game itself never calls them

  getTip() {
    this.clickMusic();
  }

  notifyGameSuccess2() {
    bus.emit('game_success2');
  }
}
