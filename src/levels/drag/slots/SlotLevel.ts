import { audio, bus, linear, type Node, type Sound, tween } from '#engine';
import { bounce, type DragRules, draggable, liesIn } from '#gestures';
import { vantu_kel_Common, vantu_kel_level_normal } from '#level';

const SECONDS_HOME = 0.2;
/** One piece must cover another for longer than this. */
export const HOLD_SECONDS = 2;

/** A short level of one gesture. Its pieces are the numbered slots `m1` to `m7`, which each level explains. */
export abstract class SlotLevel extends vantu_kel_level_normal {
  sister_laugh?: Sound;
  /** 0 playing, 1 solved. */
  protected state = 0;
  /** Seconds that the current hold has lasted. */
  protected timer1 = 0;
  /** Seconds without a solution. */
  private timer = 0;
  private isTip = false;

  override takesMoves() {
    return this.state === 0 && super.takesMoves();
  }

  override update(seconds: number) {
    if (this.state === 1 || this.isTip) return;
    this.timer += seconds;
    this.isTip = this.timer > vantu_kel_Common.tipBtnQuackTime;
    if (this.isTip) bus.emit('game_tip3');
  }

  /** Lets the player drag a piece. Where it fits, the level is solved; elsewhere it springs back with the wrong mark. */
  protected springy(piece: Node, rules: DragRules = {}, solved = () => {}) {
    draggable(this, piece, {
      ...rules,
      home: SECONDS_HOME,
      easing: linear,
      miss: () => this.gameBase.showWrong(piece),
      hit: () => {
        this.decideWin();
        solved();
      },
    });
  }

  /** Call in every frame. Solves the level once `cover` has covered `spot` long enough without a break. */
  protected checkHold(seconds: number, cover: Node, spot: Node, solved: () => void) {
    if (this.state !== 0) return;
    this.timer1 = liesIn(spot, cover) ? this.timer1 + seconds : 0;
    if (this.timer1 <= HOLD_SECONDS) return;
    this.decideWin();
    this.gameBase.isWin = true;
    solved();
  }

  protected decideWin() {
    this.state = 1;
    this.gameBase.decideWin();
  }

  /** The end of most levels: somebody laughs and bounces, and after a pause the level is won. */
  protected rejoice(who: Node, pause: number, { height = 20, times = 4 } = {}) {
    audio.effect(this.sister_laugh);
    bounce(who, { times, height });
    this.after(pause, () => this.win());
  }

  protected win() {
    this.gameBase.gameRight();
  }
}

/** One hop out of the picture. */
export const leapOut = (piece: Node) => tween(piece).jump(0.4, { x: 700, y: 0 }, 250);
