import { audio, burst, type Node, needs, node, part, particles, pic, picture, sound } from '#engine';
import { rightMark } from '#level';
import { groundUnder, type Land, lands, lineLevel, PhysicsContact, restingOn, terrain } from '#lines';
import { Body, CircleCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { beach, blue, coral, leaf, lilac, paint, painting, square, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, suds } from './kit/props';

const RADIUS = 66;
/** Seconds for which the hedgehog can hold a balloon. */
const POPS = 0.9;

/** A curled-up hedgehog rolls down the dune, straight at the water balloons. */
export class vantu_kel_level_203 extends LineRule {
  /** The hedgehog on its feet; it takes the ball's place at the end. */
  hedgehog = needs(Friend);
  frog = needs(Friend);
  balloons!: Node;
  /** The frog's thanks for stopping in time. */
  gift!: Node;
  scraps!: Node;
  bombEff1!: Node;
  protected readonly onTime = 'win';

  override onFirstDrawEnd() {
    this.frog.feel('afraid').act('tremble');
  }

  protected celebrate() {
    const admirer = this.uncurl().feel('love').act('wave');
    this.gift.active = true;
    this.frog.cheer();
    this.after(POPS, () => {
      this.gift.active = false;
      admirer.feel('surprise').act('stand');
      this.frog.feel('laugh').hold(pic('balloon'));
      audio.effect(sound('pop'));
      burst(this.node, 'confetti', { x: admirer.node.x - 90, y: admirer.node.y + 160 }, { amount: 12, speed: 350 });
    });
  }

  protected override mishap() {
    this.balloons.active = false;
    this.scraps.active = this.bombEff1.active = true;
    audio.effect(sound('splash'));
    this.uncurl().feel('blush').act('shrug');
    this.frog.feel('cry').act('cry');
  }

  private uncurl() {
    this.hero.active = false;
    Object.assign(this.hedgehog.node, { x: this.hero.x - 10, y: this.hero.y - RADIUS, active: true });
    burst(this.node, 'dust', this.hero.position);
    return this.hedgehog;
  }
}

const SAND_Y = -350;
const DUNE = `-360,90 -270,30 -130,-240 -70,-320 0,${SAND_Y}`;
const sand: Land = { ...lands.canyon, soil: '#F2CF8D', cover: '#FFEDBD' };
const { at, oval, peak, curve, arc, outlined } = paint;
const heap = [
  [-70, 0, coral],
  [0, 0, sun],
  [70, 0, blue],
  [-35, 62, leaf],
  [35, 62, lilac],
  [0, 124, coral],
] as const;
const balloons = painting(
  'water balloons',
  { x: 215, y: SAND_Y + 36 },
  heap.map(([x, y, color], i) =>
    at(
      x,
      y,
      [outlined(peak(0, 50, 22, -20, color), oval(0, 0, 76, 72, color)), curve(white, 6, arc(0, 0, 24, 22, 110, 165))],
      1,
      25 - (i % 3) * 25,
    ),
  ),
);
const scraps = painting('scraps', { x: 215, y: SAND_Y, active: false }, [
  oval(0, -4, 300, 36, '#6CC6EA'),
  heap.map(([, , color], i) => outlined(paint.star(i * 44 - 110, 4 + (i % 2) * 10, 42, color, 4))),
]);
const bombEff1 = particles(
  'splash',
  'water',
  { x: 215, y: SAND_Y + 70, active: false },
  { amount: 90, speed: 950, size: 44 },
);
const hero = node(
  'ball',
  restingOn(DUNE, -310, RADIUS),
  part(Body),
  part(CircleCollider, { radius: RADIUS, bounce: 0.2, tag: Tag.hero }),
  part(PhysicsContact),
  picture('spikes', 'hedgehog-ball', square(0, 0, 160)),
);
const gift = picture('gift', 'balloon', { x: -70, y: 125, scaleX: -1, width: 290, height: 290, active: false });
const hedgehog = friend(
  'hedgehog',
  { animal: 'hedgehog', wears: 'plainShirt', color: coral, carries: { otherPaw: gift } },
  { size: 260, active: false },
);
const frog = friend(
  'frog',
  { animal: 'frog', wears: 'swimRing', looks: 'left', feels: 'sweat' },
  { x: 265, y: SAND_Y + 4, size: 380 },
);
const bubbles = soapBubbles({ x: -40, y: 200 }, { x: 190, y: 130 });

export default lineLevel(
  vantu_kel_level_203,
  '别让刺猬碰到水气球。',
  {
    hero,
    hedgehog,
    frog,
    balloons,
    gift,
    scraps,
    bombEff1,
    lineBreakObjs: [hero, ...bubbles],
    dynamicObjs: [hero],
    bombEff: suds,
    watchAt: { x: 305 },
  },
  beach({ variant: 0, bare: true, horizon: -200 }),
  terrain(groundUnder(DUNE), sand),
  frog,
  scraps,
  balloons,
  hazard({ x: 300, y: SAND_Y + 80, width: 360, height: 160 }),
  hero,
  hedgehog,
  bombEff1,
  ...bubbles,
  rightMark({ x: -190, y: 290 }),
);

export const solve = [stroke([60, -80], [60, -350]), wait(5)];
export const wrong = [stroke([60, 30], [60, -60]), wait(4)];
