import { audio, bus, Component, copy, type Node, type Point, pop, type Sound, tween } from '../engine';

const IDLE = 60;

/** The skeleton of the numbered levels: each mark is a fresh copy of a template, and a long wait is reported once. */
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
  /** Whether a wrong mark ends with a quake of the screen. */
  protected quakes = true;
  /** Whether a level that stays unsolved says so. */
  protected tellsIdle = true;

  clickMusic() {
    audio.effect(this.btnAudio);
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
    audio.effect(this.rightAudio);
    const mark = this.newMark(this.rightNode, parent, at);
    tween(mark)
      .call(() => this.notifyGameSuccess1())
      .to(0.1, { opacity: 255 })
      .to(0.3, { scale: 1 }, pop)
      .wait(stay)
      .call(() => this.notifyGameSuccess2());
  }

  playWrongAction(parent = this.node, at: Point = { x: 0, y: 0 }) {
    audio.effect(this.errorAudio);
    const mark = this.newMark(this.wrongNode, parent, at);
    tween(mark)
      .to(0.1, { opacity: 255 })
      .to(0.3, { scale: 1 }, pop)
      .to(0.1, { scale: 0.3 })
      .to(0.1, { opacity: 0 })
      .call(() => this.quakes && this.notifyGameQuakeScreen())
      .remove();
  }

  update(seconds: number) {
    if (this.isEnd) return;
    this.timer += seconds;
    if (!this.tellsIdle || this.isTip || this.timer <= IDLE) return;
    this.isTip = true;
    bus.emit('game_tip3');
  }

  private newMark(template: Node, parent: Node, at: Point) {
    const mark = copy(template);
    Object.assign(mark, { ...at, scale: 0.3, opacity: 0, active: true });
    return parent.add(mark);
  }
}
