import type { Node, Touch } from '#engine';
import { setGlow } from '../scenery/Glow';
import { BagDrag } from './BagDrag';

/**
 * Things are offered to the target, and only the first can win. A tap, or any other thing on the target, gets the wrong
 * mark; a thing that is dropped elsewhere slides home.
 */
export abstract class OfferLevel extends BagDrag {
  /** A finger that travels less has tapped. */
  protected abstract readonly tapTravel: number;
  /** The share of its size that the target reaches to each side. */
  protected targetShare = 1 / 2;
  /** Whether a held thing is drawn above its siblings. */
  protected raisesHeld = false;

  protected override pressed(index: number) {
    super.pressed(index);
    this.swell(this.pressedBy(index), index);
    if (this.raisesHeld) this.raise(index);
  }

  protected override moved(index: number, touch: Touch) {
    super.moved(index, touch);
    setGlow(this.bagArray[index]!, index === 0 ? this.isAnswered() : this.isOffered(index));
  }

  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.bagArray[index]!;
    setGlow(node, false);
    this.shrink(this.pressedBy(index), index);
    if (this.raisesHeld) this.lower(index);
    this.isFinsh = index === 0 && this.isAnswered();
    if (!this.isFinsh && !this.isOffered(index) && travel >= this.tapTravel) {
      this.clickMusic();
      return this.slideHome(index);
    }
    this.onBtn({ node }, index);
    if (this.isFinsh) return;
    this.refused(index);
    this.jumpHome(index, travel);
  }

  protected isOffered(index: number) {
    return this.isOnTarget(index, 1 / 2, this.targetShare);
  }

  /** True while letting go of the first thing would win. */
  protected isAnswered() {
    return this.isOffered(0);
  }

  /** The node that swells while a thing is held. */
  protected pressedBy(index: number): Node {
    return this.bagArray[index]!;
  }

  /** The scene's reaction to a thing that got the wrong mark; it still lies where it was dropped. */
  protected abstract refused(index: number): void;
}
