import {
  audio,
  bounceOut,
  type Color,
  type Node,
  node,
  type Point,
  part,
  pic,
  picture,
  pop,
  shape,
  sound,
  tween,
} from '#engine';
import { endsUp, Finale } from '#finale';
import { onTap, shiver, slider } from '#gestures';
import { level, rightMark } from '#level';
import { accessoryPicture, friend, type Mood } from '#puppet';
import {
  blue,
  cafe,
  hush,
  ink,
  paint,
  painting,
  paragraph,
  remark,
  sky,
  speakUp,
  square,
  standingAt,
  sun,
  swaying,
  white,
} from '#scenery';
import { tap, wait } from '#solving';
import { answerButtons, ButtonLevel } from './ButtonLevel';
import { lines } from './CaseLevel';
import { evidenceTip } from './evidence';

/** Their places among the asides. */
const HUSBAND = 0;
const WAITER = 1;
const BOUNCES = [1.6, 0.4, 1.4, 0.6, 1.2, 0.8, 1.1, 0.9, 1];

/** Without his glasses he can't tell the ladies apart. His phone says which is his wife, but a lucky guess counts too. */
export class vantu_kel_level_79 extends ButtonLevel {
  /** Things that are no evidence. */
  touchNodeArr!: Node[];
  mobileTouch!: Node;
  /** The message; it stands where it will come to rest. */
  mobileNode!: Node;
  musicNode!: Node;
  /** On his forehead, until somebody pulls them down. */
  spectacles!: Node;
  /** The message as he sees it without glasses, and with them. */
  blur!: Node;
  sharp!: Node;
  /** What the ladies on his left and right say to a wrong husband. */
  objections!: Node[];

  override onLoad() {
    super.onLoad();
    onTap(this, this.touchNodeArr, touch => this.searchElsewhere(touch.current), { on: 'lift' });
    onTap(this, this.mobileNode, () => this.sayAside(HUSBAND));
    onTap(this, this.mobileTouch, () => this.openPhone(), { on: 'lift', when: () => !this.mobileNode.active });
    // a tap will do
    const fits = () => true;
    slider(this, this.spectacles, { axis: 'y', range: [0, PUSHED_UP], fits, hit: () => this.putOn() });
  }

  private get hasGlasses() {
    return this.sharp.active;
  }

  /** What a lady says to a wrong husband takes the place of the talk. Then the waiter helps. */
  override gameError(at: Point) {
    super.gameError(at);
    speakUp(this.objections.find(({ x }) => x === at.x)!, OBJECTION);
    for (const aside of this.asides) {
      aside.cancel();
      hush(aside.node);
    }
    for (const line of this.openingLines.splice(0)) line.active = false;
    this.after(OBJECTION + 0.4, () => {
      if (!this.winFlag && !this.asides.some(({ node }) => node.active)) this.sayAside(WAITER);
    });
  }

  /** The waiter has nothing to add once the message is read. */
  protected override sayAside(index: number) {
    if (index === HUSBAND || !this.mobileNode.active) super.sayAside(index);
  }

  /** He sees the ladies clearly now, but they look the same to him. */
  private putOn() {
    this.sharp.active = true;
    this.blur.active = false;
    tween(this.spectacles).to(0.15, { y: 0 });
    for (const line of this.openingLines.splice(0, 1)) line.active = false;
    this.asides[HUSBAND]!.label.text = '找到了！可她们全都一个样！';
    this.closing[0]!.label.text = '老婆！我一眼就认出你了！';
    this.sayAside(HUSBAND);
  }

  protected override celebrate() {
    this.decideWin();
    Object.assign(this.musicNode, { active: true, scale: 0 });
    const bounce = tween(this.musicNode);
    for (const scale of BOUNCES) bounce.to(0.2, { scale });
    bounce.call(() => this.gameRight());
  }

  private searchElsewhere(thing: Node) {
    this.onBtnSound();
    shiver(thing);
    if (!this.mobileNode.active) this.showEvidenceAnimation();
  }

  private openPhone() {
    const { mobileNode } = this;
    const rest = mobileNode.position;
    this.onBtnSound();
    audio.effect(sound('message'));
    Object.assign(mobileNode, { active: true, scale: 0, angle: -45, position: this.mobileTouch.position });
    tween(mobileNode).to(0.5, { ...rest, scale: 1, angle: 0 }, pop);
    if (this.hasGlasses) return;
    this.asides[HUSBAND]!.label.text = '字全是糊的！我的眼镜呢？';
    this.sayAside(HUSBAND);
  }
}

const PUSHED_UP = 78;
/** Seconds that a lady's objection stands. */
const OBJECTION = 2.8;

class DropsOntoNose extends Finale {
  play() {
    tween(this.node).to(0.5, { y: 0 }, bounceOut);
  }
}

const lady = (name: string, x: number, hatColor: Color, feels: Mood, ending = endsUp('laugh')) =>
  friend(
    name,
    { animal: 'hippo', wears: 'blouse', accessory: 'lashes', hat: 'bowler', hatColor, hands: 'holditem', feels },
    { x, y: 30, size: 350 },
    ending,
  );
const RED = '#E2372F';
/** The one who looks most like a wife in love means somebody else; the real one has waited too long. */
const ladies = {
  A: lady('yellow hat', -235, sun, 'standard'),
  B: lady('red hat', 0, RED, 'bored', endsUp('kiss', 'cheer')),
  C: lady('blue hat', 235, blue, 'kiss', endsUp('love')),
};
const { at, block, dome, line, outlined, polygon, times } = paint;
/** What she has drunk in the meantime. */
const emptyCups = (x: number) =>
  painting('empty cups', { x, y: 132 }, [
    times(4, i => outlined(polygon(white, -17, i * 20, 17, i * 20, 25, i * 20 + 30, -25, i * 20 + 30))),
  ]);
const spectacles = picture(
  'spectacles',
  accessoryPicture('spectacles'),
  square(0, PUSHED_UP, 285),
  part(DropsOntoNose),
);
const husband = friend(
  'husband',
  {
    animal: 'hippo',
    fur: '#A9B7D6',
    wears: 'suit',
    feels: 'bored',
    hands: 'salute',
    looks: 'left',
    carries: { face: node('glasses', {}, spectacles) },
  },
  { x: 265, y: -480, size: 360 },
  endsUp('love'),
);
const waiter = friend(
  'waiter',
  { animal: 'penguin', wears: 'waistcoat', holds: pic('teapot') },
  { x: -280, y: -480, size: 360 },
  endsUp('love', 'bow'),
);
const touchNodeArr = [
  picture('coffee', 'hot-beverage', standingAt(-112, -345, 100)),
  picture('paper', 'rolled-up-newspaper', standingAt(112, -345, 100)),
];
const mobileTouch = node(
  'phone',
  square(0, -280, 125),
  picture('ringing', 'mobile-phone', square(0, 0, 125), swaying(7, 0.3)),
);
const sharp = paragraph(
  'words',
  '我在你身后，帽子配你的领结。',
  { width: 276, height: 136, active: false },
  { size: 36 },
);
/** The writing is lost without glasses, but not the colour of her hat. */
const blur = painting('blur', {}, [
  [44, 0, -44].flatMap((y, row) =>
    [26, 18, 10].flatMap(size =>
      [-96, 4, 94]
        .filter(x => y || x !== 4)
        .map((x, i) => line('#4A372622', size, x - 34 + row * 5, y, x + 20 + i * 6 - row * 5, y)),
    ),
  ),
  [1.15, 0.95, 0.75].map(scale =>
    at(0, -14, [dome(0, 0, 60, 36, `${RED}66`), block(0, -12, 96, 16, `${RED}66`, 8)], scale),
  ),
]);
/** It stands on the table. */
const mobileNode = shape(
  'message',
  { y: -229, width: 336, height: 250, active: false },
  { fill: ink, radius: 36 },
  shape('screen', { width: 308, height: 222 }, { fill: sky, radius: 24 }),
  picture('sender', 'love-letter', square(0, 78, 56)),
  shape('text', { y: -30, width: 292, height: 146 }, { fill: white, radius: 20 }, blur, sharp),
);
const musicNode = picture('music', 'musical-notes', { ...square(-112, 345, 80), active: false });
const imgEvidenceBg = evidenceTip(-430);

const objections = ['我还单身呢！', '飞吻是给服务员的！'].map((words, i) =>
  remark('objection', words, { x: i ? 235 : -235, y: -16, width: 250, height: 104 }, 'above'),
);
const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['糟了，我没戴眼镜！', { x: 265, y: -125 }],
    ['您太太等您半天了。', { x: -280, y: -125 }],
  ],
  asides: [
    { speaker: husband, line: ['别动，我在找眼镜呢！', { x: 265, y: -125, width: 396 }] },
    { speaker: waiter, line: ['先生，您的手机响了。', { x: -280, y: -125 }] },
  ],
  punchLine: ['老婆！咦，眼镜在我头上？', { x: 265, y: -125 }],
});

export default level(
  vantu_kel_level_79,
  '谁是他老婆？',
  { ...fields, touchNodeArr, mobileTouch, mobileNode, musicNode, spectacles, blur, sharp, objections, imgEvidenceBg },
  cafe({ variant: 1, horizon: 90, bare: true }),
  ...Object.values(ladies),
  picture('bar', 'tea-bar', { y: 75 }),
  emptyCups(-108),
  emptyCups(108),
  ...answerButtons(ladies, 'B', { y: 105, reach: 310 }),
  waiter,
  husband,
  picture('table', 'bistro-table', { y: -400, width: 370, height: 170 }),
  ...touchNodeArr,
  mobileTouch,
  mobileNode,
  musicNode,
  ...bubbles,
  ...objections,
  imgEvidenceBg,
  rightMark(square(-85, 120, 120)),
);

export const solve = [tap('phone'), wait(0.6), tap('B')];
export const wrong = [tap('A')];
