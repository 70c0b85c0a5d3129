import { audio, type Node, type Sound, type Touch } from '#engine';
import type { LevelScript } from '../level/levelScript';
import { popWrong, showLost, showRight, type WinTimes } from '../level/marks';
import { DrawLineBody } from './DrawLineBody';

/** The drawing with the marks of a classic level, for scripts that bring their own rules. */
export class DrawLineLevel extends DrawLineBody implements LevelScript {
  imgRight!: Node;
  imgWrong!: Node;
  rightSound?: Sound;
  buttonSound?: Sound;
  wrongSound?: Sound;
  isGame = false;
  isWon = false;
  protected winTimes: WinTimes = { start: 0.2, before: 0.2, after: 1 };
  private hasVerdict = false;

  override onEnable() {
    this.imgRight.active = this.imgWrong.active = false;
    this.isGame = true;
  }

  takesMoves() {
    return this.isGame;
  }

  override onDrawStartCallBack(_touch: Touch) {
    audio.effect(this.buttonSound);
  }

  override onDrawFailCallBack(_touch: Touch) {
    this.gameWrong(false, true);
  }

  /** Wins, unless the level already has its verdict. */
  gameRight() {
    if (this.hasVerdict) return;
    this.decide();
    showRight(this, this.imgRight, this.rightSound, this.winTimes);
  }

  /** Loses, and the mark stays. With `ends` false the mark only pops and play goes on, whatever the reason. */
  gameWrong(ends = true, _strokeWasTooLong = false): void {
    if (this.hasVerdict) return;
    if (!ends) return void popWrong(this.imgWrong, this.wrongSound);
    this.decide();
    showLost(this.imgWrong, this.wrongSound, this.advice);
  }

  private decide() {
    this.hasVerdict = true;
    this.isGame = false;
    this.setCanDraw(false);
  }
}
