import { audio, bus, Component, type Node, type Point, type Sound, type Touch } from '#engine';
import { fromScreen } from '../gestures/space';
import { type LevelScript, tellWin } from './levelScript';
import { placeWrong, popWrong, showRight, type WinTimes } from './marks';
import type { Reason } from './reason';

/**
 * How the wrong mark shows: `restarting` pops anew each time, `locked` lets the first pop end, `shrinking` pops and
 * shrinks away, `fatal` restarts the level.
 */
export interface WrongForm {
  form: 'restarting' | 'locked' | 'shrinking' | 'fatal';
  grow?: number;
  hold?: number;
  /** Seconds from the end of the mark to the restart. */
  restart?: number;
}

interface WrongSteps extends Reason {
  /** The wrong mark has its full size. */
  grown?: () => void;
  /** It has gone. */
  gone?: () => void;
}

/** The base of all new levels: they call `winOnce` when they are solved, and `gameError` after a wrong move. */
export abstract class ClassicLevel extends Component implements LevelScript {
  rightNode?: Node;
  imgRight?: Node;
  errorNode?: Node;
  imgWrong?: Node;
  rightSound?: Sound;
  errorSound?: Sound;
  clickSound?: Sound;
  buttonSound?: Sound;
  isWon = false;
  /** 0 while the level takes moves, 1 once it is decided, 2 while a move is being shown. */
  protected gameState = 0;
  /** True while a locked wrong mark is showing. */
  protected isTip = false;
  protected winTimes: WinTimes = { start: 0.2, before: 0.2, after: 1 };
  protected wrongForm: WrongForm = { form: 'restarting' };

  takesMoves() {
    return this.gameState === 0 && !this.isWon;
  }

  /** Decides the level as won, before a last scene that ends in `gameRight`. */
  protected decideWin() {
    this.gameState = 1;
    tellWin(this);
  }

  /** Starts the win sequence of a decided level. */
  gameRight(alongside?: () => void) {
    showRight(this, (this.rightNode ?? this.imgRight)!, this.rightSound, this.winTimes, alongside);
  }

  /** Decides the level and starts the win sequence; further calls do nothing. */
  protected winOnce(alongside?: () => void) {
    if (this.gameState === 1) return;
    this.gameState = 1;
    this.gameRight(alongside);
  }

  /** Shows the wrong mark, at a point of its parent's space or where it stands. */
  gameError(at?: Point, then: WrongSteps = {}) {
    const mark = (this.errorNode ?? this.imgWrong)!;
    const { form, grow, hold, restart = 0.1 } = this.wrongForm;
    if (form === 'locked') return this.lockedError(mark, at, then);
    const end = form === 'shrinking' ? { hold: hold ?? 0.2, shrink: 0.2 } : { hold };
    const steps = popWrong(mark, this.errorSound, { at, grow, ...end, grown: then.grown, why: then.why });
    if (form === 'fatal') steps.call(() => this.after(restart, () => bus.emit('onRestartBtn')));
    else if (then.gone) steps.call(then.gone);
  }

  /** Shows the wrong mark under the finger. */
  protected wrongTouch(touch: Pick<Touch, 'point'>, then?: WrongSteps) {
    this.gameError(fromScreen((this.errorNode ?? this.imgWrong)!, touch.point), then);
  }

  private lockedError(mark: Node, at?: Point, { gone = () => {}, why }: WrongSteps = {}) {
    if (this.isTip) return placeWrong(mark, this.errorSound, at);
    this.isTip = true;
    popWrong(mark, this.errorSound, { at, why }).call(() => {
      this.isTip = false;
      gone();
    });
  }

  /** The sound of a button in the scene. */
  onBtnSound() {
    audio.effect(this.buttonSound ?? this.clickSound);
  }
}
