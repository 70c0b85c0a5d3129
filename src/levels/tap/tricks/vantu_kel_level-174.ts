import {
  audio,
  clamp,
  keys,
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
  skeletal,
  smooth,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, draggable, listen, onTap, shake } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { type ActionWord, Friend, friend, type Mood } from '#puppet';
import { blue, hush, ink, paint, painting, remark, saying, shadowed, speakUp, square, street } from '#scenery';
import { repeat, tap } from '#solving';

const STAGES = 3;
/** He shows off more with each act. */
const JOYS: [Mood, ActionWord][] = [
  ['wink', 'point'],
  ['laugh', 'clap'],
  ['happy', 'cheer'],
];

/**
 * A kitten sits on a street lamp, and the hero can neither fly nor lift today. A banknote peeps out of his suitcase: each
 * tap on it starts a richer act, until the heap reaches the kitten.
 */
export class vantu_kel_level_174 extends vantu_kel_level_base {
  bubble!: Node;
  btnMoney!: Node;
  hero = needs(Friend);
  kitten = needs(Friend);
  lamp!: Node;
  plea!: Node;
  /** How much is missing after the first act, and after the second. */
  higher!: Node;
  almost!: Node;
  /** The star on his suit. */
  logo!: Node;
  /** All of him but his head and the star. */
  body!: Node[];
  /** Why he doesn't fly. */
  excuse!: Node;
  /** His head, and what he says when it is touched. */
  mane!: Node;
  hairdo!: Node;
  /** What he says of the star. */
  sticker!: Node;
  /** What looks like a hero's work, and why it isn't. */
  barbell!: Node;
  dayOff!: Node;
  ladder!: Node;
  pride!: Node;
  /** One skeleton for each act; the first plays the animation "1". */
  armatures = needsAll(Skeleton);
  protected clickNum = 0;
  protected curAnimNum = 0;
  protected isAnim = false;

  override start() {
    // a bag that is held out to him counts as a tap, for the finger lifts on it
    draggable(this, this.btnMoney, { front: false });
    onTap(this, this.body, () => this.tryToFly(), { when: () => !this.isAnim, lock: 1 });
    // whoever pulls him up by his star wants him to fly, too
    listen(this, this.logo, { cancel: () => this.isGame && !this.isAnim && this.tryToFly() });
    onTap(this, this.barbell, () => this.rest(this.barbell, this.dayOff), { when: () => !this.isAnim });
    onTap(this, this.ladder, () => this.rest(this.ladder, this.pride), { when: () => !this.isAnim });
    onTap(this, this.mane, () => this.guardHair(), { when: () => !this.isAnim });
    onTap(this, [this.lamp, this.kitten.node], () => this.frighten(), { when: () => !this.isAnim });
  }

  override onTouchStart2(touch: Touch) {
    if (!this.isGame) return;
    this.showWrong(touch);
    speakUp(this.sticker);
  }

  private guardHair() {
    this.hero.feel('surprise', 1.5);
    speakUp(this.hairdo);
  }

  private frighten() {
    shake(this.kitten.node);
    speakUp(this.plea);
  }

  private rest(thing: Node, excuse: Node) {
    shake(thing);
    this.hero.feel('sweat', 2).act('shrug');
    speakUp(excuse);
  }

  private tryToFly() {
    audio.effect(sound('boing'));
    this.hero.feel('afraid', 2.4).act('jump', 0.9);
    speakUp(this.excuse);
  }

  /** Taps during an act are kept for later. */
  onBtnMoneyClick() {
    if (++this.clickNum === STAGES) this.decideWin();
    this.playAnim();
  }

  playAnim() {
    if (this.isAnim) return;
    this.isAnim = true;
    hush(this.excuse, this.hairdo, this.sticker, this.dayOff, this.pride, this.plea);
    const act = this.armatures[this.curAnimNum]!;
    this.curAnimNum++;
    act.onEnd = () => this.endAct();
    act.play(`${this.curAnimNum}`, 1);
    act.node.opacity = 255;
    this.playMoneySound();
    const [mood, action] = JOYS[this.curAnimNum - 1]!;
    this.hero.feel(mood).poseHands(null).act(action);
    this.kitten.feel('amazed');
  }

  playMoneySound() {
    this.every(0.1, () => audio.effect(this.clickSound), 14);
  }

  showResult() {
    hush(this.almost);
    this.gameRight(1);
    this.bubble.active = true;
    this.bubble.scale = 0;
    this.hero.wear({ accessory: 'shades' }).act('cheer');
    this.kitten.wear({ hat: 'crown' }).feel('love').act('slide');
    tween(this.kitten.node)
      .to(0.7, SAVED, smooth)
      .call(() => this.kitten.act('cheer'));
    tween(this.bubble).to(0.2, { scale: 1 }, pop);
  }

  private endAct() {
    if (this.curAnimNum === STAGES) return this.showResult();
    this.hero.act('stand');
    this.kitten.feel('afraid');
    speakUp(this.curAnimNum === 1 ? this.higher : this.almost);
    this.isAnim = false;
    if (this.curAnimNum < this.clickNum) this.playAnim();
  }
}

const BAG = { x: -305, y: -385 };
const LAMP = { x: 240, y: -330 };
/** Where the kitten ends up on the money. */
const SAVED = { x: 165, y: -265 };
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

/** Phones end a little farther to the right. */
const REACH = 360;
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
  const size = 56 + number * 16;
  const parts = SPOTS.map((_, i) => picture(`${i}`, icons[i % icons.length]!, square(0, 0, size)));
  const edge = REACH - size / 2;
  const motions = SPOTS.map(([x, y], i) =>
    thrown(
      `${i}`,
      i * 0.12,
      { x: Math.min(heap.x + x * heap.width, edge), y: heap.y + y * heap.height },
      380 + (i % 3) * 60,
    ),
  );
  const data = new Skeletal([picture('heap', 'gold-heap', { ...heap, anchorY: 0 }), ...parts], {
    [number]: once(0.72 + FLIGHT, keys('heap', { scaleX: [0, 0.6, 1], scaleY: [0, 0.4, 1] }), ...motions),
  });
  return skeletal(`act ${number}`, data, { opacity: 0 });
}
const coins = act(1, [pic('coin')], { x: 240, y: -395, width: 240, height: 130 });
const notes = act(2, pics('dollar-banknote', 'yen-banknote', 'euro-banknote'), {
  x: 235,
  y: -385,
  width: 420,
  height: 270,
});
const jewels = act(3, pics('gem-stone', 'crown', 'ring'), { x: 215, y: -375, width: 640, height: 455 });

const logo = node('logo', square(0, 0, 110), clicks(vantu_kel_level_174, 'onTouchStart2'));
const hero = friend(
  'hero',
  { animal: 'lion', wears: 'hero', color: blue, feels: 'proud', hands: 'hips', reacts: true, carries: { chest: logo } },
  { x: -70, y: -430, size: 590 },
);

const body = [
  node('cape and boots', { x: -82, y: -337, width: 294, height: 196 }),
  ...[-170, 30].map(x => node('arm', { x, y: -162, width: 84, height: 154 })),
  node('collar', { x: -70, y: -100, width: 116, height: 32 }),
];
const mane = node('mane', { x: -85, y: 45, width: 290, height: 260 });
const beside = { x: 215, y: -15, width: 250, height: 120 };
const excuse = remark('excuse', '我恐高！', beside, 'left');
const hairdo = remark('hairdo', '别碰我的发型！', beside, 'left');

const sticker = remark('sticker', '那只是贴纸。', beside, 'left');
const dayOff = remark('day off', '今天我休息！', beside, 'left');
const pride = remark('pride', '英雄不爬梯子！', beside, 'left');
const { block, disc, dome, edged, line, outlined, times } = paint;
const barbell = painting('barbell', { x: 125, y: -435, width: 210, height: 130 }, [
  outlined(block(0, -7, 210, 14, '#C3CBD8', 7)),
  [-1, 1].map(side =>
    outlined(block(side * 74, -38, 20, 76, '#5B6B8C', 8), block(side * 52, -56, 24, 112, '#5B6B8C', 8)),
  ),
]);

const IRON = '#7F8CA3';
const lamp = painting('lamp', { ...LAMP, width: 90, height: 400, anchorY: 0 }, [
  edged(block(0, 0, 20, 330, IRON), block(0, 0, 52, 60, IRON, 12)),
  edged(disc(0, 352, 84, '#FFF0B8'), dome(0, 372, 96, 34, IRON)),
]);
/** It leans on the lamp, and ends far below the kitten. */
const ladder = painting(
  'ladder',
  { x: 160, y: -235, width: 160, height: 330 },
  (
    [
      [ink, 24],
      ['#D9A066', 12],
    ] as const
  ).map(([color, width]) => [
    times(5, i => line(color, width, -50 + i * 20, -105 + i * 52, 8 + i * 20, -110 + i * 52)),
    line(color, width, -70, -155, 40, 145),
    line(color, width, -12, -160, 92, 138),
  ]),
);
const kitten = friend(
  'kitten',
  { animal: 'cat', wears: 'wool', feels: 'afraid', looks: 'left', shadow: false },
  { x: LAMP.x, y: LAMP.y + 400, size: 210 },
);
const besideKitten = { x: 60, y: 215, width: 230, height: 110 };
const plea = remark('plea', '别摇！谁来救我？', besideKitten, 'right');
const higher = remark('higher', '不够高！', besideKitten, 'right');
const almost = remark('almost', '再来一点点！', besideKitten, 'right');

const text = label('words', '我的超能力是钞能力！', {}, { size: 46 });
const bubble = saying(
  'bubble',
  { x: 0, y: 310, width: 690, height: 140, active: false },
  { tail: -40, lean: -10 },
  text,
);

const btnMoney = node(
  'btnMoney',
  // with the note's corner, but without the cape
  { ...BAG, width: 132, height: 160 },
  clicks(vantu_kel_level_174, 'onBtnMoneyClick'),
  picture('note', 'dollar-banknote', { ...square(12, 38, 90), angle: 55 }),
  picture('suitcase', 'luggage', square(0, 0, 160)),
);

export default level(
  vantu_kel_level_174,
  '他的超能力是什么？',
  {
    bubble,
    btnMoney,
    hero,
    kitten,
    lamp,
    plea,
    higher,
    almost,
    logo,
    body,
    excuse,
    mane,
    hairdo,
    sticker,
    barbell,
    dayOff,
    ladder,
    pride,
    armatures: [coins, notes, jewels],
  },
  clicks(vantu_kel_level_174, 'onClickSound'),
  street({ variant: 2, sunless: true, time: 'dusk' }),
  lamp,
  ladder,
  jewels,
  notes,
  coins,
  kitten,
  hero,
  ...body,
  mane,
  ...shadowed(barbell),
  ...shadowed(btnMoney),
  plea,
  higher,
  almost,
  excuse,
  hairdo,
  sticker,
  dayOff,
  pride,
  bubble,
  rightMark({ x: 255, y: 140 }),
);

export const solve = repeat(3, tap('btnMoney'));
export const wrong = [tap('hero/logo')];
