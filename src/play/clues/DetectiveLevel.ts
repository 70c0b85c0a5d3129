import { Component, linear, type Node, type Picture, type Sprite, type Touch, tween } from '#engine';
import { listen } from '../gestures/listening';
import { closeRing } from '../level/marks';

/** Pictures that are pressed like buttons, rings for the clues, and a short hint. */
export class DetectiveLevel extends Component {
  tips?: Node | null;
  buttons!: Sprite[];
  /** The picture of a released button, then of a pressed one. */
  buttonFrames!: Picture[];
  circle!: Node[];
  /** The level sets this once the key clue has been found. */
  isFindEvidence = false;
  /** While true, the buttons change their pictures. */
  isGame = true;
  onBtnTouchStartCallBack = (_touch: Touch, _index: number) => {};
  onBtnTouchEndCallBack = (_touch: Touch, _index: number) => {};

  override onLoad() {
    for (const [i, button] of this.buttons.entries()) {
      const start = (touch: Touch) => this.onTouchStart(touch, i);
      listen(this, button.node, { start, lift: touch => this.onTouchEnd(touch, i) });
    }
  }

  onTouchStart(touch: Touch, index: number) {
    this.onBtnTouchStartCallBack(touch, index);
    if (this.isGame) this.buttons[index]!.picture = this.buttonFrames[1]!;
  }

  onTouchEnd(touch: Touch, index: number) {
    this.onBtnTouchEndCallBack(touch, index);
    if (this.isGame) this.buttons[index]!.picture = this.buttonFrames[0]!;
  }

  showTips() {
    const { tips } = this;
    if (!tips) return;
    tips.active = true;
    tips.scale = 0;
    tips.stopTweens();
    tween(tips).to(0.3, { scale: 1 }).wait(1).to(0.2, { scale: 0 }).hide();
  }

  showCircle(index: number, animate = true) {
    const mark = this.circle[index];
    if (!mark) return;
    mark.stopTweens();
    Object.assign(mark, { active: true, scale: 1 });
    if (animate) closeRing(mark, { from: 3, seconds: 0.2, easing: linear, rise: 0 });
  }
}
