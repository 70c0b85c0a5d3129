import {
  audio,
  ClipPlayer,
  clamp,
  clip,
  evenly,
  label,
  type Motion,
  type Node,
  needsAll,
  once,
  part,
  picture,
  pop,
  Skeletal,
  Skeleton,
  shape,
  skeletal,
  track,
  tween,
} from '#engine';
import { clicks } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { friend } from '#puppet';
import { beckoning, blue, coral, ink, saying, square, street, white } from '#scenery';
import { repeat, tap, wait } from '#solving';

const STAGES = 3;

/** A hero who can't fly: each tap on his money bag starts a richer act. */
export class vantu_kel_level_174 extends vantu_kel_level_base {
  bubble!: Node;
  /** One skeleton for each act; the first plays the animation "1". */
  armatures = needsAll(Skeleton);
  protected clickNum = 0;
  protected curAnimNum = 0;
  protected isAnim = false;

  private get figure() {
    return this.node.get(ClipPlayer)!;
  }

  /** Taps during an act are kept for later. */
  onBtnMoneyClick() {
    this.clickNum++;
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
    this.figure.play();
  }

  playMoneySound() {
    this.every(0.1, () => audio.effect(this.clickSound), 14);
  }

  showResult() {
    if (!this.isGame) return;
    this.gameRight(1);
    this.bubble.active = true;
    this.bubble.scale = 0;
    this.figure.play();
    tween(this.bubble).to(0.2, { scale: 1 }, pop);
  }

  private endAct() {
    if (this.curAnimNum === STAGES) return this.showResult();
    this.figure.play('normal');
    this.isAnim = false;
    if (this.curAnimNum < this.clickNum) this.playAnim();
  }
}

const BAG = { x: 225, y: -300 };
const FLIGHT = 0.8;

/** The money flies out of the bag in a high arc and lands in front of the hero's feet. */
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
    motion('angle', t => 360 * t),
    motion('opacity', t => (t > 0 ? 255 : 0)),
  ];
}

function act(number: number, icons: string[], ground: number) {
  const parts = Array.from({ length: 7 }, (_, i) =>
    picture(`${i}`, icons[i % icons.length]!, { width: 104, height: 104 }),
  );
  const motions = parts.map(({ name }, i) =>
    thrown(name, i * 0.12, { x: ((i * 3) % 7) * 72 - 320, y: ground }, 420 + (i % 3) * 60),
  );
  const data = new Skeletal(parts, { [number]: once(0.72 + FLIGHT, ...motions) });
  return skeletal(`act ${number}`, data, { opacity: 0 });
}
const acts = [
  act(1, ['coin'], -330),
  act(2, ['dollar-banknote', 'yen-banknote', 'euro-banknote'], -385),
  act(3, ['gem-stone', 'crown', 'ring'], -425),
];

const hero = friend(
  'hero',
  { face: 'lion', clothes: blue },
  { x: -60, y: -440, scale: 1.5 },
  shape(
    'logo',
    square(0, 88, 74),
    { form: 'circle', fill: white, line: ink, lineWidth: 4 },
    clicks(vantu_kel_level_174, 'onTouchStart2'),
    picture('muscle', 'flexed-biceps', { width: 54, height: 54 }),
  ),
);
const cape = shape(
  'cape',
  { x: -60, y: -440 },
  {
    form: 'polygon',
    points: [
      { x: -50, y: 215 },
      { x: 50, y: 215 },
      { x: 150, y: 30 },
      { x: -150, y: 30 },
    ],
    fill: coral,
    line: ink,
  },
);

const arms = (raised: number) => [
  track('hero/left', evenly(0.2, { angle: [-28, -raised] })),
  track('hero/right', evenly(0.2, { angle: [28, raised] })),
];
const hops = track('hero', evenly(0.8, { y: [-440, -410, -440, -410, -440] }));
const cheer = clip('cheer', { tracks: [hops, ...arms(150)] });
const normal = clip('normal', { tracks: arms(28) });

const text = label('words', '我的超能力是钞能力！', {}, { size: 46 });
const bubble = saying(
  'bubble',
  { x: 0, y: 260, width: 690, height: 140, active: false },
  { tail: -40, lean: -10 },
  text,
);

export default level(
  vantu_kel_level_174,
  '他的超能力是什么？',
  { bubble, armatures: acts },
  part(ClipPlayer, { clips: [cheer, normal] }),
  clicks(vantu_kel_level_174, 'onClickSound'),
  street(),
  cape,
  hero,
  ...acts,
  picture(
    'btnMoney',
    'money-bag',
    { ...BAG, width: 230, height: 230 },
    clicks(vantu_kel_level_174, 'onBtnMoneyClick'),
    beckoning(),
  ),
  bubble,
  rightMark({ x: 240, y: 60 }),
);

export const solve = [repeat(3, tap('btnMoney')), wait(5)];
export const wrong = [tap('hero/logo')];
