import { audio, bus, Component, copy, type Node, type Point, pop, type Sound, tween } from '#engine';
import { Front } from '../../frame/layers';

/** Seconds after which an unsolved level sends "game_tip3". */
const IDLE = 60;

/** Fades and grows a mark in where it stands. */
function grow(mark: Node, scale = 1) {
  Object.assign(mark, { scale: 0.3, opacity: 0, active: true });
  return tween(mark).to(0.1, { opacity: 255 }).to(0.3, { scale }, pop);
}

/**
 * The base of the numbered levels: they set `isEnd` and call `playRightAction` when they are solved, and
 * `playWrongAction` after a wrong move. Each mark is a fresh copy, and a long wait is reported once.
 */
export abstract class NumberedLevel extends Component {
  wrongNode!: Node;
  rightNode!: Node;
  btnAudio?: Sound;
  errorAudio?: Sound;
  rightAudio?: Sound;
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

  /** Gestures pause while this is false. */
  takesMoves() {
    return !this.isEnd;
  }

  clickMusic() {
    audio.effect(this.btnAudio);
  }

  playBtnSound() {
    this.clickMusic();
  }

  getTip() {
    this.clickMusic();
  }

  init() {}

  notifyGameSuccess1() {
    bus.emit('game_success1');
  }

  notifyGameSuccess2() {
    bus.emit('game_success2');
  }

  notifyGameQuakeScreen() {
    bus.emit('game_quake');
  }

  playRightAction(parent = this.node, at: Point = { x: 25, y: -150 }, stay = 1) {
    this.showRight(this.newMark(this.rightNode, parent, at), stay);
  }

  playWrongAction(parent = this.node, at: Point = { x: 0, y: 0 }) {
    const place = this.marksInWorld ? parent.fromWorld(at) : at;
    this.showWrong(this.newMark(this.wrongNode, parent, place)).remove();
  }

  /** Plays the win with a mark that stands in the scene. */
  protected showRight(mark = this.rightNode, stay = 1) {
    audio.effect(this.rightAudio);
    const steps = grow(mark);
    this.notifyGameSuccess1();
    steps.wait(stay).call(() => this.notifyGameSuccess2());
  }

  /** Shows a wrong mark that stands in the scene; steps added to the returned tween run when it has gone. */
  protected showWrong(mark = this.wrongNode, scale = 1) {
    audio.effect(this.errorAudio);
    return grow(mark, scale)
      .to(0.1, { scale: 0.3 })
      .to(0.1, { opacity: 0 })
      .call(() => this.quakes && this.notifyGameQuakeScreen());
  }

  update(seconds: number) {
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
}
