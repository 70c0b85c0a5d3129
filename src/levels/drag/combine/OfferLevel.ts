import { needs, type Touch } from '#engine';
import { BagDrag } from '#level';
import { Friend } from '#puppet';
import { setGlow } from '#scenery';

/** Several things can be dropped on the target, and only the first is welcome. */
export abstract class OfferLevel extends BagDrag {
  /** The figure that the things are offered to. */
  woman = needs(Friend);
  /** A finger that travels less has tapped. */
  protected abstract readonly tapTravel: number;

  protected pressed(index: number) {
    super.pressed(index);
    this.swell(this.bagArray[index]!, index);
  }

  protected moved(index: number, touch: Touch) {
    super.moved(index, touch);
    setGlow(this.bagArray[index]!, this.isOnTarget(index, 1 / 2));
  }

  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.bagArray[index]!;
    const isOn = this.isOnTarget(index, 1 / 2);
    setGlow(node, false);
    this.shrink(node, index);
    if (!isOn && travel >= this.tapTravel) {
      this.clickMusic();
      return this.slideHome(index);
    }
    this.isFinsh = isOn && index === 0;
    this.onBtn({ node }, index);
    if (this.isFinsh) return;
    this.woman.feel(isOn ? 'sick' : 'think', 1);
    this.jumpHome(index, travel);
  }
}
