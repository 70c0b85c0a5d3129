import { audio, burst, label, type Node, needsAll, node, type Point, picture, shape, tween } from '#engine';
import { clicks, draggable, onTap, popUp } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bubbleTail, glow, groundShadow, ink, park, remark, saying, speakUp, square, sun, white } from '#scenery';
import { drag } from '#solving';

const isInGap = ({ x, y }: Point) => x > -117 && x < 60 && y > 21 && y < 90;

/** One word has fallen out of the sentence: drag it back into the gap. The dog hears another one. */
export class vantu_kel_level_1 extends ClassicLevel {
  /** The word as it is printed in the gap. */
  imgMeet!: Node;
  btnMeet!: Node;
  guideHand!: Node;
  imgFrame!: Node;
  wordShadow!: Node;
  /** What the dog understands. */
  meat!: Node;
  /** What the two say when the word is handed to them. */
  advice!: Node;
  question!: Node;
  /** The two who meet: first she who speaks. */
  pair = needsAll(Friend);

  override start() {
    draggable(this, this.btnMeet, {
      home: false,
      hearsCancel: false,
      start: () => this.take(),
      fits: () => isInGap(this.btnMeet),
      hit: () => this.fillGap(),
      miss: () => this.comment(),
    });
    const [cat, dog] = this.pair as [Friend, Friend];
    // until the word is first taken, the hand shows more than words
    const when = () => !this.guideHand.active;
    onTap(this, [this.imgFrame, cat.node], () => this.say(this.advice), { when });
    onTap(this, dog.node, () => this.say(this.question), { when });
    this.guide();
  }

  /** The click itself does nothing; the word is there to be dragged. */
  onBtnMeetClick() {}

  private guide() {
    const hand = this.guideHand;
    // the first round begins a frame later
    Object.assign(hand, { active: true, position: beside(this.btnMeet) });
    hand.stopTweens();
    tween(hand).forever(round =>
      round
        .call(() => void (hand.position = beside(this.btnMeet)))
        .to(1, beside(this.imgFrame))
        .wait(1),
    );
  }

  private take() {
    audio.effect(this.buttonSound);
    this.guideHand.stopTweens();
    this.guideHand.active = this.wordShadow.active = false;
    tween(this.btnMeet.child('face')!).to(0.15, { angle: 0 });
  }

  /** The cat knows where the word belongs; the dog is hungry. */
  private comment() {
    const [cat, dog] = this.pair as [Friend, Friend];
    const isForDog = this.btnMeet.x > 60;
    if (isForDog) dog.feel('yum', 2).act('sniff', 2);
    else cat.feel('surprise', 2);
    this.say(isForDog ? this.question : this.advice);
    tween(this.imgFrame).repeat(2, beat => beat.to(0.15, { scale: 1.15 }).to(0.15, { scale: 1 }));
  }

  private say(bubble: Node) {
    const isInTheWay = Math.abs(this.btnMeet.y - BETWEEN.y) < CLEARANCE;
    bubble.y = isInTheWay ? BETWEEN.y - 2 * CLEARANCE : BETWEEN.y;
    speakUp(bubble);
  }

  private fillGap() {
    this.imgMeet.active = true;
    this.btnMeet.active = false;
    burst(this.node, 'stars', this.imgFrame.position);
    for (const one of this.pair) {
      const shakeHands = () => void one.act('nod').poseHands('point');
      one.feel('happy').walkTo({ x: Math.sign(one.node.x) * 122 }, shakeHands, 0.35);
    }
    this.after(0.5, () => this.mishear());
    this.gameRight();
  }

  private mishear() {
    const [cat, dog] = this.pair as [Friend, Friend];
    popUp(this.meat);
    dog.feel('yum');
    cat.feel('surprise');
  }
}

const beside = ({ x, y }: Node) => ({ x: x + 100, y });

const words = { size: 54 };
const GAP = { x: -28, y: 55 };
const meet = label('imgMeet', 'meet', { ...GAP, active: false }, words);
const gap = shape('imgFrame', { ...GAP, width: 166, height: 92 }, { fill: '#FFF1C9', line: ink, radius: 24 });
/** It holds the tilted face at any angle: a finger on the word still lies on it when the face has turned. */
const button = node(
  'btnMeet',
  { y: -395, width: 232, height: 138 },
  clicks(vantu_kel_level_1, 'onBtnMeetClick'),
  shape(
    'face',
    { width: 220, height: 112, angle: -7 },
    { fill: sun, line: ink, radius: 54 },
    label('word', 'meet', {}, words),
  ),
);
const hand = picture('guideHand', 'hand', { anchorX: 0.7, anchorY: 1.1, active: false });

const wordShadow = groundShadow(0, -452, 230);
const meat = shape(
  'meat',
  { x: 297, y: -105, width: 126, height: 122, active: false },
  { fill: white, line: ink, radius: 44 },
  bubbleTail('tail', { x: -60, angle: -90, scale: 0.55 }, 0),
  picture('on the bone', 'meat-on-bone', square(0, 0, 102)),
);
const BETWEEN = { x: 28, y: -105, width: 200, height: 120 };
/** From the middle of a bubble to that of a word that lies above or below it. */
const CLEARANCE = 120;
const advice = remark('advice', '放进空格里！', BETWEEN, 'left');
const question = remark('question', '能吃吗？', BETWEEN, 'right');
const pair = [
  friend('cat', { animal: 'cat', wears: 'sundress', does: 'wave' }, { x: -225, y: -450, size: 400 }),
  friend('dog', { animal: 'dog', wears: 'dungarees', feels: 'think', looks: 'left' }, { x: 235, y: -450, size: 410 }),
];

export default level(
  vantu_kel_level_1,
  '把句子补完整。',
  { imgMeet: meet, btnMeet: button, guideHand: hand, imgFrame: gap, wordShadow, meat, advice, question, pair },
  park({ variant: 1 }),
  ...pair,
  saying('bubble', { x: -45, y: GAP.y + 10, width: 610, height: 170 }, { tail: -70, lean: -24 }),
  label('before', 'Nice to', { x: GAP.x - 100, y: GAP.y, anchorX: 1 }, { ...words, align: 'right' }),
  label('after', 'you.', { x: GAP.x + 100, y: GAP.y, anchorX: 0 }, { ...words, align: 'left' }),
  gap,
  meet,
  wordShadow,
  advice,
  question,
  glow(button, { width: 180, height: 130 }),
  button,
  meat,
  hand,
  rightMark({ y: 250 }),
);

export const solve = [drag('btnMeet', { to: [0, 50] })];
