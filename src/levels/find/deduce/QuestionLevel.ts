import type { Node, Sound } from '#engine';
import { audio } from '#engine';
import { listenToOne } from '#gestures';
import type { WrongForm } from '#level';
import { LogUtils } from '../../../frame/log/LogUtils';
import { Answer } from './Answer';
import { CaseLevel } from './CaseLevel';
import { popTip } from './evidence';

/** The values of `gameState`. */
export const SEARCHING = 0;
export const SOLVED = 1;
export const ANSWERING = 2;

/** A case whose options are judged only once the evidence has been found. */
export abstract class QuestionLevel extends CaseLevel {
  optionRootNode!: Node;
  tipNode!: Node;
  /** The name of the right option. */
  rightOption = '';
  protected override wrongForm: WrongForm = { form: 'locked' };

  override onLoad() {
    super.onLoad();
    for (const option of this.optionRootNode.children)
      listenToOne(this, option, { start: () => this.touchStart(option) });
  }

  override takesMoves() {
    return this.gameState !== SOLVED;
  }

  /** The tip shares its lock with the wrong mark. */
  protected showTip(sound?: Sound) {
    if (this.isTip) return;
    this.isTip = true;
    audio.effect(sound);
    popTip(this.tipNode, 0.7).call(() => void (this.isTip = false));
  }

  private touchStart(option: Node) {
    if (this.gameState === SOLVED) return;
    if (this.gameState === SEARCHING) {
      LogUtils.log('提示');
      return this.showTip();
    }
    const answer = option.get(Answer)!;
    if (option.name !== this.rightOption) {
      answer.protest();
      return this.gameError(option.position, { why: answer.why });
    }
    answer.tint();
    this.closeCase();
    this.winOnce();
  }
}
