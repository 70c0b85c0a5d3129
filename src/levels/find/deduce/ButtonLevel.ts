/*
 * Judges a tapped answer button by its faces: `answerButton` gives `imgBlue` only to the one whose
 * sign is `right`. While `judgesAnswers` is false, a tap just pops up the tip. A right answer sets
 * `winFlag`, after which neither taps nor moves count.
 */
import { audio, type Node, type NodeSpec, type Touch } from '#engine';
import { clicks } from '#gestures';
import { Answer, type AnswerPlace, answerButton } from './Answer';
import { CaseLevel } from './CaseLevel';
import { popTip } from './evidence';

/** A case that is answered with buttons, made by `answerButtons`. */
export class ButtonLevel extends CaseLevel {
  imgEvidenceBg!: Node;
  protected winFlag = false;

  /** False while an answer only brings up the tip. */
  protected judgesAnswers() {
    return true;
  }

  override takesMoves() {
    return !this.winFlag;
  }

  onBtnClick({ current: button }: Touch) {
    this.onBtnSound();
    // The click still sounds after the win, but nothing is judged again.
    if (this.winFlag) return;
    if (!this.judgesAnswers()) return this.showEvidenceAnimation();
    const answer = button.get(Answer)!;
    const imgBlue = answer.face.child('imgBlue');
    // A wrong button has only the face "plain", so this lookup finds nothing.
    if (!imgBlue) {
      answer.protest();
      return this.gameError(button.position, { why: answer.why });
    }
    // Set before the finale, so that another tap can't close the case twice.
    this.winFlag = true;
    imgBlue.active = false;
    answer.face.child('imgGreen')!.active = true;
    this.closeCase();
    this.celebrate();
  }

  protected celebrate() {
    this.winOnce();
  }

  protected showEvidenceAnimation() {
    audio.effect(this.errorSound);
    popTip(this.imgEvidenceBg, 0.8);
  }
}

/** A button below each suspect, named by its sign. */
export const answerButtons = (suspects: Record<string, NodeSpec>, right: string, place: AnswerPlace = {}) =>
  Object.entries(suspects).map(([sign, suspect]) =>
    answerButton(sign, suspect, sign === right, place, clicks(ButtonLevel, 'onBtnClick')),
  );
