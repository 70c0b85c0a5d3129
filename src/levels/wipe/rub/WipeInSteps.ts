import { audio, needs, type Point, ProgressBar, type Sound, sound } from '#engine';
import { CLICK_PAUSE, DaubGameBase } from '#wipe';

/** Layer after layer, each with its own tool, while a bar fills. A wrong tool on the thing is a wrong move. */
export abstract class WipeInSteps extends DaubGameBase {
  progBar = needs(ProgressBar);
  starSound!: Sound;
  /** The share that each layer needs, at least. */
  protected abstract readonly shares: readonly number[];
  /** What is due in each step, said when the player takes the wrong tool. */
  protected abstract readonly due: readonly string[];
  /** The steps before it are not wipes. */
  protected readonly firstWipe: number = 0;
  protected currProg = 0;
  private soundLimmit = CLICK_PAUSE;

  protected get stepAvgeProg() {
    return 1 / (this.firstWipe + this.shares.length);
  }

  /** The index of the layer and of the tool whose turn it is. */
  private get turn() {
    return this.gameStep - this.firstWipe;
  }

  override update(seconds: number) {
    super.update(seconds);
    this.soundLimmit -= seconds;
  }

  updateGameProg() {
    this.progBar.progress = this.currProg;
  }

  override onItemDragStart(index: number) {
    if (index === this.turn) this.daubs[index]!.canDraw = true;
  }

  override onDaubCollisonCallBack() {
    if (this.currTouchItemIndex !== -1 && this.currTouchItemIndex !== this.turn) {
      this.showWrong(null, { why: this.due[this.gameStep] });
    }
  }

  override onDaubCallBack(_at: Point, ratio: number) {
    const done = Math.min(1, ratio / this.shares[this.turn]!);
    this.currProg = (this.gameStep + done) * this.stepAvgeProg;
    if (done === 1) this.finishLayer();
    this.updateGameProg();
    if (this.soundLimmit > 0) return;
    this.soundLimmit = CLICK_PAUSE;
    this.onClickSound();
  }

  /** Shows the stars and the end picture. */
  protected abstract celebrate(): void;

  private finishLayer() {
    this.daubs[this.turn]!.drawFinish();
    this.resetAllItemPos();
    this.gameStep++;
    const next = this.daubs[this.turn];
    audio.effect(next ? sound('ding') : this.starSound);
    if (next) return void (next.node.active = true);
    this.gameRight(1);
    this.celebrate();
  }
}
