import {
  audio,
  backOut,
  ClipPlayer,
  clamp,
  clip,
  evenly,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  part,
  particles,
  pic,
  picture,
  point,
  sound,
  type Touch,
  track,
  tween,
} from '#engine';
import { listen, onPinch, onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { cafe, counter, groundShadow, mouseSign, oneLine, remark, saying, speakUp, square } from '#scenery';
import { multiTouch, repeat, wait } from '#solving';

/** How far the fingers must spread beyond the reference distance. */
const SPREAD = 50;
/** How far the upper half lifts under a finger, to show that the doll opens. */
const PEEK = 16;

/** Three dolls in one another, each opened by spreading two fingers up and down. The last one holds a ring. */
export class vantu_kel_level_187 extends vantu_kel_level_base {
  /** The dolls from the outermost in; each has a "top" and a "bottom". */
  items!: Node[];
  loveArmature!: Node[];
  she = needs(Friend);
  he = needs(Friend);
  /** What she says when one finger pulls, when two pull sideways, and when they pull too little. */
  advice!: Node;
  upAndDown!: Node;
  farther!: Node;
  /** What she says to one more doll, and he to a tap. */
  another!: Node;
  nothing!: Node;
  mouseTip!: Node;
  shadow!: Node;
  private stateIndex = 0;
  /** Taken at the first move with two fingers, for all three dolls. */
  private startDistance = 0;
  /** The player pulls with two fingers, and needs no advice. */
  private hasTwoFingers = false;
  /** What she says about the pinch in progress if it ends now. */
  private correction?: Node;

  override start() {
    this.regTouchEvent(this.items[0]!);
    onTap(this, this.he.node, () => speakUp(this.nothing));
    // the second finger of a pinch may come down on her
    const touched = ({ fingers }: Touch) => void (this.hasTwoFingers &&= fingers.length > 1);
    listen(this, this.she.node, { start: touched });
    const answer = () => speakUp(this.stateIndex ? this.another : this.advice);
    onTap(this, this.she.node, answer, { on: 'lift', when: () => !this.hasTwoFingers });
  }

  override regTouchEvent(doll: Node) {
    const top = doll.child('top')!;
    const press = ({ fingers }: Touch) => {
      this.hasTwoFingers = fingers.length > 1;
      this.correction = undefined;
      this.onClickSound();
      top.y = PEEK;
    };
    const lift = () => {
      top.y = 0;
      if (!this.hasTwoFingers) speakUp(this.advice);
      else if (this.correction) speakUp(this.correction);
      this.correction = undefined;
    };
    listen(this, doll, { start: press, lift });
    onPinch(this, doll, { move: ({ gap }) => this.spread(doll, gap) });
  }

  private spread(doll: Node, gap: Point) {
    this.hasTwoFingers = true;
    this.correction = this.farther;
    const distance = point.length(gap);
    if (this.startDistance === 0) {
      this.startDistance = distance;
      return;
    }
    if (Math.abs(gap.y) <= 2 * Math.abs(gap.x)) {
      this.correction = this.upAndDown;
      return;
    }
    const beyond = distance - this.startDistance;
    if (beyond > SPREAD) this.open(doll);
    else doll.child('top')!.y = PEEK + clamp(beyond, 0, SPREAD) / 2;
  }

  private open(doll: Node) {
    doll.off({ target: this });
    audio.effect(sound('pop'));
    this.flyOff(doll.child('top')!, 1);
    this.flyOff(doll.child('bottom')!, -1);
    const next = this.items[++this.stateIndex];
    tween(this.shadow).to(0.3, { scale: (SIZES[this.stateIndex] ?? RING_SIZE) / SIZES[0]! });
    this.she.feel(this.stateIndex === 2 ? 'cross' : 'surprise');
    if (next) {
      if (this.stateIndex === 2) speakUp(this.another);
      return this.regTouchEvent(next);
    }
    this.gameRight(2.5);
    this.mouseTip.destroy();
    this.after(1, () => this.propose());
  }

  private flyOff(half: Node, way: number) {
    tween(half)
      .by(0.2, { y: 50 * way })
      .together(
        fly => fly.by(0.5, { x: 100 * way, y: 200 * way, angle: -720 * way }),
        fade => fade.to(0.5, { opacity: 0, scale: 0 }),
      );
  }

  private propose() {
    this.node.get(ClipPlayer)!.play();
    for (const hearts of this.loveArmature) hearts.active = true;
    this.she.feel('love').poseHands('cheeks');
    this.he.feel('blush').poseHands('spread');
    this.playLikeAnimSound();
  }
}

const SIZES = [1.2, 0.88, 0.62];
const RING_SIZE = 0.6;
const TABLE = -410;
/** From a doll's foot up to its seam. */
const SEAM = 203;
const doll = (name: string, top: Picture, bottom: Picture, size: number) => {
  const seam = TABLE + SEAM * size;
  const half = (which: string, shows: Picture, anchorY: number) => picture(which, shows, { anchorY, scale: size });
  // Even the smallest doll takes fingers on the whole area of the largest.
  return node(
    name,
    { y: seam, width: 420, height: 720, anchorY: (seam - TABLE + 60) / 720 },
    half('bottom', bottom, 0.985),
    half('top', top, 0.015),
  );
};
const dolls = [
  doll('red doll', pic('doll-red-top'), pic('doll-red-bottom'), SIZES[0]!),
  doll('blue doll', pic('doll-blue-top'), pic('doll-blue-bottom'), SIZES[1]!),
  doll('green doll', pic('doll-green-top'), pic('doll-green-bottom'), SIZES[2]!),
];
const she = friend(
  'she',
  { animal: 'deer', wears: 'partyDress', hat: 'flowers', feels: 'think' },
  { x: -256, y: -315, size: 410 },
);
const he = friend(
  'he',
  { animal: 'bear', wears: 'suit', feels: 'sweat', looks: 'left' },
  { x: 266, y: -315, size: 410 },
);
const question = saying(
  'question',
  { x: 70, y: 300, width: 480, height: 120, scale: 0 },
  { tail: 150, lean: 24 },
  oneLine('嫁给我好吗？', 430, 44),
);
const advice = remark('advice', '两根手指，上下一起拉！', { x: -188, y: 300, width: 336, height: 110 }, 'below');
const upAndDown = remark('up and down', '要上下拉！', { x: -215, y: 300, width: 280, height: 110 }, 'below');
const farther = remark('farther', '再拉开一点！', { x: -215, y: 300, width: 280, height: 110 }, 'below');
const another = remark('another', '还有一个？！', { x: -215, y: 300, width: 280, height: 110 }, 'below');
const nothing = remark('nothing', '没……没什么！快打开！', { x: 215, y: 300, width: 280, height: 110 }, 'below');
const mouseTip = mouseSign();
const shadow = groundShadow(0, TABLE, 240);
const proposal = clip('proposal', {
  tracks: [
    track('ring', evenly(0.5, { scale: [1, 2.2], y: [TABLE + 55, TABLE + 110] }, backOut)),
    track('question', evenly(0.4, { scale: [0, 1] }, backOut)),
  ],
});
const hearts = [-250, 250].map(x => particles('hearts', 'hearts', { x, y: 100, active: false }, { endless: true }));

export default level(
  vantu_kel_level_187,
  '套娃里面藏着什么？',
  { items: dolls, loveArmature: hearts, she, he, advice, upAndDown, farther, another, nothing, mouseTip, shadow },
  part(ClipPlayer, { clips: [proposal] }),
  cafe({ variant: 7, time: 'dusk', bare: true }),
  she,
  he,
  counter({ y: -250, depth: 220 }),
  shadow,
  picture('ring', 'ring', square(0, TABLE + 55, 110)),
  ...dolls.toReversed(),
  ...hearts,
  question,
  advice,
  upAndDown,
  farther,
  another,
  nothing,
  rightMark({ y: 20 }),
  mouseTip,
);

export const solve = repeat(
  3,
  multiTouch(
    [
      [0, -220],
      [0, -120],
    ],
    [
      [0, -300],
      [0, -400],
    ],
  ),
  wait(0.8),
);
