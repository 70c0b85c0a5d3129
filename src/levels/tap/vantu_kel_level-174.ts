/*
 * Taps on the money bag play three acts in a row, and the end of the third wins the level. Two
 * counters carry the state: clickNum counts taps and curAnimNum counts acts begun, so their
 * difference is what still waits. playAnim begins an act unless one is running; when the act ends,
 * endAct shows the result, begins a waiting act or lets the hero stand. The acts themselves are
 * sets of pictures flying along computed arcs.
 */
import {
  audio,
  clamp,
  label,
  type Motion,
  type Node,
  needs,
  needsAll,
  once,
  picture,
  pop,
  Skeletal,
  Skeleton,
  shape,
  skeletal,
  tween,
} from '#engine';
import { clicks } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, blue, ink, saying, square, street, white } from '#scenery';
import { repeat, tap, wait } from '#solving';

/**
 * Must equal the number of entries in acts, because curAnimNum picks the skeleton by index.
 */
const STAGES = 3;

/** A hero who can't fly: each tap on his money bag starts a richer act. */
export class vantu_kel_level_174 extends vantu_kel_level_base {
  bubble!: Node;
  hero = needs(Friend);
  /** One skeleton for each act; the first plays the animation "1". */
  armatures = needsAll(Skeleton);
  protected clickNum = 0;
  protected curAnimNum = 0;
  /**
   * Stays true after the last act, so further taps are counted but start nothing.
   */
  protected isAnim = false;

  /** Taps during an act are kept for later. */
  onBtnMoneyClick() {
    this.clickNum++;
    this.playAnim();
  }

  playAnim() {
    if (this.isAnim) return;
    this.isAnim = true;
    // The index is read before the counter goes up and the animation name after it: the first act
    // takes index 0 and plays "1".
    const act = this.armatures[this.curAnimNum]!;
    this.curAnimNum++;
    act.onEnd = () => this.endAct();
    act.play(`${this.curAnimNum}`, 1);
    act.node.opacity = 255;
    this.playMoneySound();
    this.hero.act('cheer');
  }

  playMoneySound() {
    // The sounds run for about 1.4 s, a little less than the 1.52 s of an act.
    this.every(0.1, () => audio.effect(this.clickSound), 14);
  }

  showResult() {
    if (!this.isGame) return;
    this.gameRight(1);
    this.bubble.active = true;
    this.bubble.scale = 0;
    this.hero.act('cheer');
    tween(this.bubble).to(0.2, { scale: 1 }, pop);
  }

  /**
   * After two quick taps clickNum is 2 and curAnimNum is 1, so the second act follows at once.
   */
  private endAct() {
    if (this.curAnimNum === STAGES) return this.showResult();
    this.hero.act('stand');
    this.isAnim = false;
    if (this.curAnimNum < this.clickNum) this.playAnim();
  }
}

const BAG = { x: 225, y: -300 };
const FLIGHT = 0.8;

/** The money flies out of the bag in a high arc and lands in front of the hero's feet. */
function thrown(name: string, begin: number, to: { x: number; y: number }, height: number): Motion[] {
  // Clamping holds a piece at the bag before its turn and on its landing spot afterwards.
  const share = (seconds: number) => clamp((seconds - begin) / FLIGHT, 0, 1);
  const motion = (value: Motion['value'], at: (share: number) => number): Motion => ({
    part: name,
    value,
    at: seconds => at(share(seconds)),
  });
  // The last term of y is 0 at both ends of the flight and equals height at t = 0.5, which makes
  // the arc. Opacity stays 0 until t leaves 0, so waiting pieces are hidden.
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
  // (i × 3) % 7 runs 0, 3, 6, 2, 5, 1, 4, so the pieces land out of order but on seven different
  // spots, from x -320 to 112.
  const motions = parts.map(({ name }, i) =>
    thrown(name, i * 0.12, { x: ((i * 3) % 7) * 72 - 320, y: ground }, 420 + (i % 3) * 60),
  );
  // The seventh piece starts at 6 × 0.12 = 0.72 s, so the animation ends just as it lands.
  const data = new Skeletal(parts, { [number]: once(0.72 + FLIGHT, ...motions) });
  return skeletal(`act ${number}`, data, { opacity: 0 });
}
const acts = [
  act(1, ['coin'], -330),
  act(2, ['dollar-banknote', 'yen-banknote', 'euro-banknote'], -385),
  act(3, ['gem-stone', 'crown', 'ring'], -425),
];

const logo = shape(
  'logo',
  square(0, 0, 110),
  { form: 'circle', fill: white, line: ink, lineWidth: 4 },
  clicks(vantu_kel_level_174, 'onTouchStart2'),
  picture('muscle', 'flexed-biceps', { width: 80, height: 80 }),
);
const hero = friend(
  'hero',
  { animal: 'lion', wears: 'hero', color: blue, carries: { chest: logo } },
  { x: -60, y: -440, size: 520 },
);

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
  { bubble, hero, armatures: acts },
  clicks(vantu_kel_level_174, 'onClickSound'),
  street({ variant: 3 }),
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

/**
 * The taps may come at once because they are kept. Three acts take 3 × 1.52 = 4.56 s, which the
 * wait covers.
 */
export const solve = [repeat(3, tap('btnMoney')), wait(5)];
export const wrong = [tap('hero/logo')];
