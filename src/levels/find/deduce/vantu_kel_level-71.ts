/*
 * Finds the kangaroo with a pillow in her pouch. Lifting the finger from her belly runs
 * pullPillow, which sets touchPillowFlag, and that flag is also what makes judgesAnswers() true.
 * So the evidence has to come out before an answer is judged. The kangaroos and the pillow's
 * movement come from the waiting room module, while the touch area, the sweat and the cry are
 * added here.
 */
import { audio, label, type Node, needs, node, picture, sound } from '#engine';
import { vanishesAtEnd } from '#finale';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend } from '#puppet';
import { square, white } from '#scenery';
import { tap, wait } from '#solving';
import { answerButtons, ButtonLevel } from './ButtonLevel';
import { evidenceTip } from './evidence';
import {
  BELLY,
  bubbles,
  corner,
  fields,
  first,
  imgPillow,
  pretender,
  pullPillow,
  third,
  waitingRoom,
} from './waitingRoom';

/** Three kangaroos wait for their babies, but one pouch holds a pillow. */
export class vantu_kel_level_71 extends ButtonLevel {
  touchPillowNode!: Node;
  imgPillow!: Node;
  /** The sweat and the cry that come with the pillow. */
  ANode!: Node;
  BNode!: Node;
  corner!: Node;
  pretender = needs(Friend);
  private touchPillowFlag = false;

  override onLoad() {
    super.onLoad();
    onTap(this, this.touchPillowNode, () => this.pullPillow(), { on: 'lift', when: () => !this.touchPillowFlag });
  }

  /**
   * Ties the answers to the evidence: false until the pillow has been pulled, and true from then
   * on.
   */
  protected override judgesAnswers() {
    return this.touchPillowFlag;
  }

  private pullPillow() {
    // Set before the animation, because the tap's condition reads it: a second tap cannot pull the
    // pillow again.
    this.touchPillowFlag = true;
    this.onBtnSound();
    audio.effect(sound('boing'));
    // nobody would believe her words now; the bubble may still be typing, and does so unseen
    this.openingLines[1]!.opacity = 0;
    // The sweat and the cry wait for the end of the pull, so they do not give the pillow away
    // early.
    pullPillow(this.imgPillow, this.corner, this.pretender).call(
      () => void (this.ANode.active = this.BNode.active = true),
    );
  }
}

/**
 * It has no picture of its own and serves only as a touch area over the belly.
 */
const touchPillowNode = node('belly', { ...BELLY, width: 210, height: 240 });
const ANode = picture('sweat', 'sweat-droplets', { ...square(105, 125, 70), active: false }, vanishesAtEnd());
const BNode = label(
  'oops',
  '哎呀！',
  { x: -125, y: -240, angle: 12, active: false },
  { size: 44, outline: { color: white, width: 8 } },
);
const imgEvidenceBg = evidenceTip(-270);

/**
 * The answer '2' has to remain the key of the pretender in the button map.
 */
export default level(
  vantu_kel_level_71,
  '谁是假怀孕？',
  { ...fields, touchPillowNode, imgPillow, ANode, BNode, corner, pretender, imgEvidenceBg },
  ...waitingRoom,
  ...answerButtons({ 1: first, 2: pretender, 3: third }, '2'),
  touchPillowNode,
  imgPillow,
  ANode,
  BNode,
  ...bubbles,
  imgEvidenceBg,
  rightMark(square(95, -400, 130)),
);

export const solve = [tap('belly'), wait(0.6), tap('2')];
export const wrong = [tap('belly'), wait(0.6), tap('1')];
