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

/** A curled-up hedgehog rolls off the dune, above a row of water balloons, and off the far end of any flat board. */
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
    this.advice ??= '我又没有刹车！';
    // clear of the faces
    if (this.isGame) this.wrongNode.position = { x: -30, y: 250 };
    this.balloons.active = false;
    this.scraps.active = this.bombEff1.active = true;
    audio.effect(sound('splash'));
    this.uncurl(SAND_Y).feel('blush').act('shrug');
    this.frog.feel('cry').act('cry');
  }

  private uncurl(y = this.hero.y - RADIUS) {
    this.hero.active = false;
    Object.assign(this.hedgehog.node, { x: this.hero.x - 10, y, active: true });
    burst(this.node, 'dust', this.hero.position);
    return this.hedgehog;
  }
}

const SAND_Y = -310;
const DUNE = `-375,220 -345,120 -310,45 -270,5 -240,0 -250,-110 -230,${SAND_Y}`;
const sand: Land = { ...lands.canyon, soil: '#F2CF8D', cover: '#FFEDBD' };
const { at, oval, peak, curve, arc, outlined } = paint;
const colors = [coral, sun, blue, leaf, lilac];
/** Eight in a row, and three on top. */
const heap = paint.times(11, i => (i < 8 ? { x: 70 * i - 245, y: 0 } : { x: 70 * i - 420, y: 62 }));
const balloons = painting(
  'water balloons',
  { x: 130, y: SAND_Y + 36 },
  heap.map(({ x, y }, i) => {
    const color = paint.cycle(colors, i);
    const balloon = outlined(peak(0, 50, 22, -20, color), oval(0, 0, 76, 72, color));
    return at(x, y, [balloon, curve(white, 6, arc(0, 0, 24, 22, 110, 165))], 1, 25 - (i % 3) * 25);
  }),
);
const scraps = painting('scraps', { x: 130, y: SAND_Y, active: false }, [
  oval(0, -4, 600, 36, '#6CC6EA'),
  heap.map(({ x }, i) => outlined(paint.star(x, 4 + (i % 2) * 10, 42, paint.cycle(colors, i), 4))),
]);
const bombEff1 = particles(
  'splash',
  'water',
  { x: 130, y: SAND_Y + 70, active: false },
  { amount: 90, speed: 950, size: 44 },
);
const hero = node(
  'ball',
  restingOn(DUNE, -335, RADIUS),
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
  { x: 190, y: SAND_Y + 4, size: 330 },
);
const bubbles = soapBubbles({ x: -45, y: 75 }, { x: 330, y: -40 });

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
    friction: 0,
    watchAt: { x: 305 },
  },
  beach({ variant: 0, bare: true, horizon: -200 }),
  terrain(groundUnder(DUNE), sand, 0),
  frog,
  scraps,
  balloons,
  hazard({ x: 650, y: SAND_Y + 45, width: 1600, height: 90 }),
  hero,
  ...bubbles,
  hedgehog,
  bombEff1,
  rightMark({ x: 130, y: 190 }),
);

export const solve = [stroke([-190, -160], [70, -160], [130, -30]), wait(5)];
export const wrong = [stroke([-150, -170], [130, -170]), wait(5)];
