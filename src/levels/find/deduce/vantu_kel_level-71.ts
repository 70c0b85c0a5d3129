import { audio, backOut, label, type Node, type NodeSpec, needs, node, picture, pop, sound, tween } from '#engine';
import { appearsAtEnd, endsUp, vanishesAtEnd } from '#finale';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import {
  type Animal,
  animals,
  Friend,
  friend,
  headPicture,
  inked,
  lighter,
  mirrored,
  type OwnAnimalLook,
  oval,
  patterned,
  tube,
} from '#puppet';
import { breathing, clinic, coral, ink, leaf, lilac, square, swaying, white } from '#scenery';
import { tap, wait } from '#solving';
import { answerButtons, ButtonLevel } from './ButtonLevel';
import { lines } from './CaseLevel';
import { evidenceTip } from './evidence';

/** Three kangaroos wait for their babies, but one pouch holds a pillow. */
export class vantu_kel_level_71 extends ButtonLevel {
  touchPillowNode!: Node;
  /** Stands where it will land. */
  imgPillow!: Node;
  /** The sweat and the cry that come with the pillow. */
  ANode!: Node;
  BNode!: Node;
  stuffedPouch!: Node;
  pretender = needs(Friend);
  private touchPillowFlag = false;

  override onLoad() {
    super.onLoad();
    onTap(this, this.touchPillowNode, () => this.pullPillow(), { on: 'lift', when: () => !this.touchPillowFlag });
  }

  protected override judgesAnswers() {
    return this.touchPillowFlag;
  }

  private pullPillow() {
    const { imgPillow } = this;
    const pillowOldPos = imgPillow.position;
    this.touchPillowFlag = true;
    this.onBtnSound();
    audio.effect(sound('boing'));
    imgPillow.position = this.touchPillowNode.position;
    tween(imgPillow)
      .to(0.5, { ...pillowOldPos, scale: 1 }, pop)
      .call(() => void (this.ANode.active = this.BNode.active = true));
    this.stuffedPouch.child('corner')!.active = false;
    tween(this.stuffedPouch).to(0.4, { scaleX: 0.75, scaleY: 0.5 }, backOut);
    this.pretender.feel('cry').poseHands('cheeks');
  }
}

const kangaroo: Animal = {
  ...animals.rabbit,
  name: 'kangaroo',
  fur: '#D99A5B',
  tail: fur => tube('M0 0C-40 50-90 50-130 20', 30, fur),
  draw: fur =>
    mirrored(inked('M3 12Q4 2 12.5 .5Q15 9 8.5 15Z', fur, 0.9) + inked('M6 11Q7 5 11.4 3Q12 8 8.5 12Z', '#FFB3BA', 0)) +
    patterned(
      'M0 9C7 9 11 13 11 19C11 25 6.5 30 0 30C-6.5 30-11 25-11 19C-11 13-7 9 0 9Z',
      fur,
      oval(0, 26, 6, 6, lighter(fur)),
      0.9,
    ) +
    oval(0, 22, 2.3, 1.5, ink),
};

const pouch = (inside: NodeSpec) =>
  node('pouch', { y: -60 }, inside, picture('pocket', 'round-pouch', {}, breathing()));
const joey = () =>
  picture('joey', headPicture(kangaroo, 'happy'), { ...square(0, 112, 160), scale: 0 }, appearsAtEnd());

const mother = (name: string, x: number, look: Partial<OwnAnimalLook>, ending = endsUp('love')) =>
  friend(
    name,
    { animal: kangaroo, wears: 'apron', accessory: 'lashes', carries: { chest: pouch(joey()) }, ...look },
    { x, y: -300, size: 500 },
    ending,
  );

const stuffedPouch = pouch(
  picture('corner', 'pillow-corner', { x: 10, y: 100, width: 170, height: 170 }, swaying(5, 1.4)),
);
const first = mother('first', -240, { color: leaf });
const pretender = mother('pretender', 0, { color: coral, carries: { chest: stuffedPouch } }, endsUp('blush'));
const third = mother('third', 240, { color: lilac, looks: 'left' });
const touchPillowNode = node('belly', { y: -105, width: 210, height: 240 });
const imgPillow = picture('pillow', 'tasselled-pillow', { y: -280, angle: -6, scale: 0 });
const ANode = picture('sweat', 'sweat-droplets', { ...square(105, 125, 70), active: false }, vanishesAtEnd());
const BNode = label(
  'oops',
  '哎呀！',
  { x: -125, y: -240, angle: 12, active: false },
  { size: 44, outline: { color: white, width: 8 } },
);
const imgEvidenceBg = evidenceTip(-270);

const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['我的宝宝快出来啦！', { x: -240, y: 205, width: 300 }],
    ['我也是，请让个座。', { x: 10, y: 205, shift: 110 }],
  ],
  punchLine: ['可它从来不哭不闹呀！', { x: 0, y: 205 }],
});

export default level(
  vantu_kel_level_71,
  '谁是假怀孕？',
  { ...fields, touchPillowNode, imgPillow, ANode, BNode, stuffedPouch, pretender, imgEvidenceBg },
  clinic({ variant: 2, horizon: -170 }),
  pretender,
  first,
  third,
  ...answerButtons({ 1: first, 2: pretender, 3: third }, '2'),
  touchPillowNode,
  imgPillow,
  ANode,
  BNode,
  ...bubbles,
  imgEvidenceBg,
  rightMark(square(70, -400, 130)),
);

export const solve = [tap('belly'), wait(0.6), tap('2')];
export const wrong = [tap('belly'), wait(0.6), tap('1')];
