import { Component, type Node, needs, type Picture, Sprite, type Tween, tween } from '#engine';

/** The step bar: a marker for each step, and the progress of the current one. */
export class MakeUpProgress extends Component {
  progressSprite = needs(Sprite);
  /** One child for each step; its first child shows while the step is open, its second is the tick. */
  stepRootNode!: Node;
  /** The backgrounds of the current step and of a finished one. */
  bgSpriteFrame: Picture[] = [];
  private filling?: Tween<Sprite>;

  checkOff(step: number) {
    const [current, finished] = this.bgSpriteFrame;
    const marker = this.stepRootNode.child(step)!;
    marker.child(0)!.active = false;
    marker.child(1)!.active = true;
    marker.get(Sprite)!.picture = finished!;
    const next = this.stepRootNode.child(step + 1);
    if (next) next.get(Sprite)!.picture = current!;
  }

  updateProgress(value: number, animate = false) {
    this.filling?.stop();
    if (animate) this.filling = tween<Sprite>(this.progressSprite, this).to(0.1, { share: value });
    else this.progressSprite.share = value;
  }
}
