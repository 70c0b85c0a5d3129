import {
  audio,
  clamp,
  keys,
  Label,
  label,
  type Motion,
  type Node,
  needs,
  needsAll,
  node,
  once,
  type Picture,
  pic,
  pics,
  picture,
  pop,
  Skeletal,
  Skeleton,
  shape,
  skeletal,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, draggable, onTap, shake, squash } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { type ActionWord, Friend, friend, type Mood } from '#puppet';
import { blue, cream, ink, paint, painting, remark, saying, shadowed, speakUp, square, street, white } from '#scenery';
import { repeat, tap } from '#solving';

const STAGES = 3;
/** He shows off more with each act. */
const JOYS: [Mood, ActionWord][] = [
  ['wink', 'point'],
  ['laugh', 'clap'],
  ['happy', 'cheer'],
];

/** A hero who can't fly: each tap on his money bag starts a richer act. */
export class vantu_kel_level_174 extends vantu_kel_level_base {
  bubble!: Node;
  btnMoney!: Node;
  /** How many of the taps have been counted, shown from the first one on. */
  tally = needs(Label);
  hero = needs(Friend);
  cape!: Node;
  /** Why he doesn't fly. */
  excuse!: Node;
  /** His head, and what he says when it is touched. */
  mane!: Node;
  hairdo!: Node;
  /** What looks like a hero's work, and why it isn't. */
  barbell!: Node;
  dayOff!: Node;
  /** One skeleton for each act; the first plays the animation "1". */
  armatures = needsAll(Skeleton);
  protected clickNum = 0;
  protected curAnimNum = 0;
  protected isAnim = false;

  start() {
    // a bag that is held out to him counts as a tap, for the finger lifts on it
    draggable(this, this.btnMoney, { front: false });
    onTap(this, this.cape, () => this.tryToFly(), { when: () => !this.isAnim, lock: 1 });
    onTap(this, this.barbell, () => this.rest(), { when: () => !this.isAnim });
    onTap(this, this.mane, () => this.guardHair(), { when: () => !this.isAnim });
  }

  override onTouchStart2(touch: Touch) {
    if (this.isGame) this.showWrong(touch, { why: '那只是贴纸。' });
  }

  private guardHair() {
    this.hero.feel('surprise', 1.5);
    speakUp(this.hairdo);
  }

  private rest() {
    shake(this.barbell);
    this.hero.feel('sweat', 2).act('shrug');
    speakUp(this.dayOff);
  }

  private tryToFly() {
    audio.effect(sound('boing'));
    this.hero.feel('afraid', 2.4).act('jump', 0.9);
    speakUp(this.excuse);
  }

  /** Taps during an act are kept for later. */
  onBtnMoneyClick() {
    if (++this.clickNum === STAGES) this.decideWin();
    this.tally.text = `${Math.min(this.clickNum, STAGES)}/${STAGES}`;
    const plate = this.tally.node.parent!;
    plate.active = true;
    squash(plate);
    this.playAnim();
  }

  playAnim() {
    if (this.isAnim) return;
    this.isAnim = true;
    const act = this.armatures[this.curAnimNum]!;
    this.curAnimNum++;
    act.onEnd = () => this.endAct();
    act.play(`${this.curAnimNum}`, 1);
    act.node.opacity = 255;
    this.playMoneySound();
    const [mood, action] = JOYS[this.curAnimNum - 1]!;
    this.hero.feel(mood).poseHands(null).act(action);
  }

  playMoneySound() {
    this.every(0.1, () => audio.effect(this.clickSound), 14);
  }

  showResult() {
    this.gameRight(1);
    this.bubble.active = true;
    this.bubble.scale = 0;
    this.hero.wear({ accessory: 'shades' }).act('cheer');
    tween(this.bubble).to(0.2, { scale: 1 }, pop);
  }

  private endAct() {
    if (this.curAnimNum === STAGES) return this.showResult();
    this.hero.act('stand');
    this.isAnim = false;
    if (this.curAnimNum < this.clickNum) this.playAnim();
  }
}

const BAG = { x: 228, y: -335 };
const FLIGHT = 0.8;

/** The money flies out of the bag in a high arc and lands on its heap. */
function thrown(name: string, begin: number, to: { x: number; y: number }, height: number): Motion[] {
  const share = (seconds: number) => clamp((seconds - begin) / FLIGHT, 0, 1);
  const motion = (value: Motion['value'], at: (share: number) => number): Motion => ({
    part: name,
    value,
    at: seconds => at(share(seconds)),
  });
  return [
    motion('x', t => BAG.x + (to.x - BAG.x) * t),
    motion('y', t => BAG.y + 60 + (to.y - BAG.y - 60) * t + 4 * height * t * (1 - t)),
    motion('angle', t => (360 + (to.x % 25)) * t),
    motion('opacity', t => (t > 0 ? 255 : 0)),
  ];
}

/** Where things land on a heap, in shares of its width and height. */
const SPOTS = [
  [-0.36, 0.16],
  [0.34, 0.18],
  [-0.1, 0.14],
  [0.22, 0.5],
  [-0.26, 0.48],
  [0.1, 0.8],
  [-0.1, 0.86],
] as const;

/** A heap grows from the ground while money rains on it. */
function act(number: number, icons: Picture[], heap: { x: number; y: number; width: number; height: number }) {
  const parts = SPOTS.map((_, i) => picture(`${i}`, icons[i % icons.length]!, square(0, 0, 56 + number * 16)));
  const motions = SPOTS.map(([x, y], i) =>
    thrown(`${i}`, i * 0.12, { x: heap.x + x * heap.width, y: heap.y + y * heap.height }, 380 + (i % 3) * 60),
  );
  const data = new Skeletal([picture('heap', 'gold-heap', { ...heap, anchorY: 0 }), ...parts], {
    [number]: once(0.72 + FLIGHT, keys('heap', { scaleX: [0, 0.6, 1], scaleY: [0, 0.4, 1] }), ...motions),
  });
  return skeletal(`act ${number}`, data, { opacity: 0 });
}
const coins = act(1, [pic('coin')], { x: -235, y: -475, width: 260, height: 150 });
const notes = act(2, pics('dollar-banknote', 'yen-banknote', 'euro-banknote'), {
  x: 130,
  y: -385,
  width: 480,
  height: 300,
});
const jewels = act(3, pics('gem-stone', 'crown', 'ring'), { x: 0, y: -355, width: 860, height: 640 });

const logo = shape(
  'logo',
  square(0, 0, 110),
  { form: 'circle', fill: white, line: ink, lineWidth: 4 },
  clicks(vantu_kel_level_174, 'onTouchStart2'),
  picture('muscle', 'flexed-biceps', { width: 80, height: 80 }),
);
const hero = friend(
  'hero',
  { animal: 'lion', wears: 'hero', color: blue, feels: 'proud', hands: 'hips', reacts: true, carries: { chest: logo } },
  { x: -70, y: -430, size: 590 },
);

/** His cape and his boots. */
const cape = node('cape', { x: -70, y: -325, width: 270, height: 220 });
const mane = node('mane', { x: -85, y: 45, width: 290, height: 260 });
const beside = { x: 215, y: 70, width: 250, height: 120 };
const excuse = remark('excuse', '我恐高！', beside, 'left');
const hairdo = remark('hairdo', '别碰我的发型！', beside, 'left');

const dayOff = remark('day off', '今天我休息！', beside, 'left');
const { block, outlined } = paint;
const barbell = painting('barbell', { x: -240, y: -440, width: 210, height: 130 }, [
  outlined(block(0, -7, 210, 14, '#C3CBD8', 7)),
  [-1, 1].map(side =>
    outlined(block(side * 74, -38, 20, 76, '#5B6B8C', 8), block(side * 52, -56, 24, 112, '#5B6B8C', 8)),
  ),
]);

const text = label('words', '我的超能力是钞能力！', {}, { size: 46 });
const bubble = saying(
  'bubble',
  { x: 0, y: 310, width: 690, height: 140, active: false },
  { tail: -40, lean: -10 },
  text,
);

const btnMoney = picture(
  'btnMoney',
  'money-bag',
  square(BAG.x, BAG.y, 240),
  clicks(vantu_kel_level_174, 'onBtnMoneyClick'),
);
const tally = label('count', '', {}, { size: 44 });
const tallyPlate = shape(
  'tally',
  { x: BAG.x, y: BAG.y + 180, width: 130, height: 70, active: false },
  { fill: cream, line: ink, radius: 35 },
  tally,
);

export default level(
  vantu_kel_level_174,
  '他的超能力是什么？',
  { bubble, btnMoney, tally, hero, cape, excuse, mane, hairdo, barbell, dayOff, armatures: [coins, notes, jewels] },
  clicks(vantu_kel_level_174, 'onClickSound'),
  street({ variant: 3, time: 'dusk' }),
  jewels,
  notes,
  hero,
  cape,
  mane,
  ...shadowed(barbell),
  coins,
  ...shadowed(btnMoney),
  tallyPlate,
  excuse,
  hairdo,
  dayOff,
  bubble,
  rightMark({ x: 255, y: 140 }),
);

export const solve = repeat(3, tap('btnMoney'));
export const wrong = [tap('hero/logo')];
