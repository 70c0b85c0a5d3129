import { backOut, Label, type Node, type NodeSpec, needs, node, type Place, point, quintOut, tween } from '#engine';
import { vanishesAtEnd } from '#finale';
import { follow, listen, trackFinger } from '#gestures';
import { closeRing } from '#level';
import { speakUp } from '#scenery';
import { Answer } from './Answer';
import { ButtonLevel } from './ButtonLevel';
import { redRing } from './evidence';

/** A case in which every telling feature must be circled before the answer. */
export class vantu_kel_level_75 extends ButtonLevel {
  /** Each is made with `feature`. */
  touchNodeArr!: Node[];
  /** What hides each feature until it is touched. */
  covers!: Node[];
  amountLabel = needs(Label);
  /** What somebody says to a suspect who is dragged about when his key is all that is missing. */
  claim?: Node;
  private touchNodeCount = 0;

  override onLoad() {
    super.onLoad();
    for (const [i, feature] of this.touchNodeArr.entries()) {
      const cover = this.covers[i]!;
      const rules = { when: () => !this.judgesAnswers() };
      trackFinger(this, feature, rules, {
        // whoever pulls at a cover takes it along
        move: touch => feature.child('redCirle')!.active || follow(cover, touch),
        lift: ({ start, point: end }, counts) => counts && this.circle(feature, cover, point.distance(start, end) > 40),
      });
    }
    for (const { area } of this.node.getAll(Answer)) {
      listen(this, area, { cancel: ({ start, point: end }) => point.distance(start, end) > 100 && this.sayAside(0) });
    }
  }

  protected override judgesAnswers() {
    return this.touchNodeCount >= this.touchNodeArr.length;
  }

  /** Somebody tells why it is too early. */
  protected override showEvidenceAnimation() {
    super.showEvidenceAnimation();
    this.sayAside(0);
  }

  /** All asides here ask for the features, and then for the key. */
  protected override sayAside(index: number) {
    if (!this.judgesAnswers()) super.sayAside(index);
    else if (this.claim && !this.winFlag) speakUp(this.claim);
  }

  private circle(feature: Node, cover: Node, isPulled: boolean) {
    this.onBtnSound();
    if (feature.child('redCirle')!.active) return;
    uncover(feature, cover, isPulled);
    this.amountLabel.text = `${++this.touchNodeCount}/${this.touchNodeArr.length}`;
  }
}

/** A touch area over something in the scene, and its `ring`, if that differs. Its notes wait at scale 0 until it is touched. */
export const feature = (name: string, { ring, ...place }: Place & { ring?: Place }, ...notes: NodeSpec[]) =>
  node(
    name,
    place,
    vanishesAtEnd(),
    redRing('redCirle', { width: place.width, height: place.height, ...ring, active: false }, 1),
    ...notes,
  );

/** The cover lifts off, unless it has been pulled away, and a ring closes around what it hid. */
export function uncover(feature: Node, cover: Node, isPulled = false) {
  closeRing(feature.child('redCirle')!, { from: 1.8, seconds: 0.25, easing: backOut, rise: 0 });
  tween(cover)
    .to(0.4, { y: cover.y + (isPulled ? 0 : 130), opacity: 0 }, quintOut)
    .hide();
  for (const note of feature.children.slice(1)) tween(note).wait(0.2).to(0.3, { scale: 1 }, backOut);
}
