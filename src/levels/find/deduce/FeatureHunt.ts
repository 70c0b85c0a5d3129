import { backOut, Label, type Node, needs, node, type Place } from '#engine';
import { vanishesAtEnd } from '#finale';
import { onTap } from '#gestures';
import { closeRing } from '#level';
import { ButtonLevel } from './ButtonLevel';
import { redRing } from './evidence';

/** A case in which every telling feature must be circled before the answer. */
export class vantu_kel_level_75 extends ButtonLevel {
  /** Each is made with `feature`. */
  touchNodeArr!: Node[];
  amountLabel = needs(Label);
  private touchNodeCount = 0;

  onLoad() {
    super.onLoad();
    onTap(this, this.touchNodeArr, touch => this.circle(touch.current), {
      on: 'lift',
      when: () => !this.judgesAnswers(),
    });
  }

  protected judgesAnswers() {
    return this.touchNodeCount >= this.touchNodeArr.length;
  }

  /** Whoever misses the child asks what the answer goes by. */
  protected override showEvidenceAnimation() {
    super.showEvidenceAnimation();
    if (this.asides.length) this.sayAside(0);
  }

  private circle(feature: Node) {
    this.onBtnSound();
    const ring = feature.child('redCirle')!;
    if (ring.active) return;
    closeRing(ring, { from: 1.8, seconds: 0.25, easing: backOut, rise: 0 });
    this.amountLabel.text = `${++this.touchNodeCount}/${this.touchNodeArr.length}`;
  }
}

/** A touch area over something in the scene. */
export const feature = (name: string, place: Place) =>
  node(
    name,
    place,
    vanishesAtEnd(),
    redRing('redCirle', { width: place.width, height: place.height, active: false }, 1),
  );
