import { audio, burst, clamp, type Node, needs, node, part, particles, pic, picture, sound } from '#engine';
import { rightMark } from '#level';
import {
  groundUnder,
  type Land,
  LINE_TAG,
  lands,
  lineLevel,
  PhysicsContact,
  parseCorners,
  restingOn,
  terrain,
} from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { Friend, friend } from '#puppet';
import { beach, blue, coral, leaf, lilac, paint, painting, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard } from './kit/props';

const RADIUS = 60;
/** How fast they set off, in px/s. */
const PUSH = 110;
/** Seconds for which the hedgehog can hold a balloon. */
const POPS = 0.9;

/** Two hedgehogs roll off a sandcastle to both sides, and off both ends of any flat board. One line has to hold both. */
export class vantu_kel_level_203 extends LineRule {
  /** Both on their feet; they take the balls' places at the end. */
  hedgehog = needs(Friend);
  relative = needs(Friend);
  frog = needs(Friend);
  cousin = needs(Body);
  balloons!: Node;
  /** Where the two will roll. */
  ways!: Node;
  /** The frog's thanks for stopping in time. */
  gift!: Node;
  scraps!: Node;
  bombEff1!: Node;
  protected readonly onTime = 'win';

  /** Those that have met a line. */
  private readonly stopped = new Set<Node>();
  /** Who has reached the balloons. */
  private culprit?: Node;

  start() {
    this.heroBody.velocity = { x: -PUSH, y: 0 };
    this.cousin.velocity = { x: PUSH, y: 0 };
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    if (other.tag === LINE_TAG) this.stopped.add(own.node);
    if (this.stopped.size > 1) this.advice = '从两头滚下去啦！';
    // who has drawn a second line has not forgotten anybody, but was late
    else if (this.stopped.size && this.lines.length < 2) this.advice = '还有我呢！';
    if (other.tag === Tag.hazard) this.culprit ??= own.node;
    super.onBreakObjBeginContact(contact, own, other);
  }

  protected override stopHero() {
    super.stopHero();
    this.cousin.enabled = false;
  }

  override onFirstDrawEnd() {
    this.ways.active = false;
    this.frog.feel('afraid').act('tremble');
  }

  /** In the end no line runs across a face. Before, all of it must be seen. */
  private comeForward() {
    const { frog, scraps, balloons, hedgehog, relative, bombEff1 } = this;
    for (const each of [frog.node, scraps, balloons, hedgehog.node, relative.node, bombEff1]) each.zIndex = 1;
  }

  protected celebrate() {
    this.comeForward();
    const admirer = this.uncurl(this.hero, this.hedgehog).feel('love').act('wave');
    const relative = this.uncurl(this.cousin.node, this.relative).feel('love');
    this.gift.active = true;
    this.frog.cheer();
    this.after(POPS, () => {
      this.gift.active = false;
      admirer.feel('surprise').act('stand');
      relative.feel('laugh');
      this.frog.feel('laugh').hold(pic('balloon'));
      audio.effect(sound('pop'));
      burst(this.node, 'confetti', { x: admirer.node.x - 90, y: admirer.node.y + 160 }, { amount: 12, speed: 350 });
    });
  }

  protected override mishap() {
    this.comeForward();
    this.advice ??= '我又没有刹车！';
    // clear of the faces
    if (this.isGame) this.wrongNode.position = { x: -30, y: 250 };
    this.balloons.active = false;
    this.scraps.active = this.bombEff1.active = true;
    audio.effect(sound('splash'));
    const ball = this.culprit ?? this.hero;
    // beside the frog, not before it
    ball.position = { x: clamp(Math.sign(ball.x) * Math.max(Math.abs(ball.x), 200), -300, 300), y: SAND_Y + RADIUS };
    this.uncurl(ball, ball === this.hero ? this.hedgehog : this.relative)
      .feel('blush')
      .act('shrug');
    this.frog.feel('cry').act('cry');
  }

  private uncurl(ball: Node, who: Friend) {
    const side = Math.sign(ball.x);
    // who lies beyond the edge leans into the picture
    const isOutside = Math.abs(ball.x) > 340;
    Object.assign(who.node, {
      x: isOutside ? side * 410 : ball.x + side * 10,
      y: ball.y - RADIUS,
      angle: isOutside ? side * 25 : 0,
      active: true,
    });
    ball.active = false;
    burst(this.node, 'dust', ball.position);
    return who;
  }
}

const SAND_Y = -420;
/** The dunes beyond both edges of the picture send back who rolls out of it. */
const DUNE = [
  [355, SAND_Y],
  [420, -400],
  [475, -350],
  [505, -280],
  [520, 60],
] as const;
const COVE = [...DUNE.map(([x, y]) => `${-x},${y}`).reverse(), ...DUNE.map(([x, y]) => `${x},${y}`)].join(' ');
const CASTLE_TOP = '-136,-78 -118,-64 0,-50 118,-64 136,-78';
const CASTLE = `-165,${SAND_Y} -150,-260 ${CASTLE_TOP} 150,-260 165,${SAND_Y}`;
const sand: Land = { ...lands.canyon, soil: '#F2CF8D', cover: '#FFEDBD' };
const { at, oval, peak, curve, arc, outlined } = paint;
const colors = [coral, sun, blue, leaf, lilac];
/** Ten in a row, and two on top at either end. */
const heap = paint.times(14, i => (i < 10 ? { x: 64 * i - 288, y: 0 } : { x: [-256, -192, 192, 256][i - 10]!, y: 62 }));
const balloons = painting(
  'water balloons',
  { x: 0, y: SAND_Y + 36 },
  heap.map(({ x, y }, i) => {
    const color = paint.cycle(colors, i);
    const balloon = outlined(peak(0, 50, 22, -20, color), oval(0, 0, 76, 72, color));
    return at(x, y, [balloon, curve(white, 6, arc(0, 0, 24, 22, 110, 165))], 1, 25 - (i % 3) * 25);
  }),
);
const scraps = painting('scraps', { x: 0, y: SAND_Y, active: false }, [
  oval(0, -4, 700, 36, '#6CC6EA'),
  heap.map(({ x }, i) => outlined(paint.star(x, 4 + (i % 2) * 10, 42, paint.cycle(colors, i), 4))),
]);
const bombEff1 = particles(
  'splash',
  'water',
  { x: 0, y: SAND_Y + 70, active: false },
  { amount: 90, speed: 950, size: 44 },
);
const ball = (name: string, side: number) =>
  node(
    name,
    restingOn(CASTLE_TOP, side * 64, RADIUS),
    part(Body),
    part(CircleCollider, { radius: RADIUS, bounce: 0.2, friction: 0, tag: Tag.hero }),
    part(PhysicsContact),
    picture('spikes', 'hedgehog-ball', { width: 146, height: 146, scaleX: -side }),
  );
const ways = painting(
  'ways',
  {},
  paint.bothSides([
    curve('#E8926F', 12, arc(148, 20, 70, 60, 80, 45)),
    curve('#E8926F', 12, arc(148, 20, 70, 60, 20, -10)),
    curve('#E8926F', 12, [
      { x: 220, y: -30 },
      { x: 222, y: -75 },
    ]),
    curve('#E8926F', 12, [
      { x: 223, y: -115 },
      { x: 224, y: -170 },
    ]),
    curve('#E8926F', 12, [
      { x: 196, y: -145 },
      { x: 224, y: -174 },
      { x: 252, y: -145 },
    ]),
  ]),
);
const hero = ball('ball', -1);
const cousin = ball('cousin', 1);
const gift = picture('gift', 'balloon', { x: -70, y: 125, scaleX: -1, width: 290, height: 290, active: false });
const hedgehog = friend(
  'hedgehog',
  { animal: 'hedgehog', wears: 'plainShirt', color: coral, carries: { otherPaw: gift } },
  { size: 260, active: false },
);
const relative = friend(
  'relative',
  { animal: 'hedgehog', wears: 'plainShirt', color: leaf, looks: 'left' },
  { size: 240, active: false },
);
const frog = friend(
  'frog',
  { animal: 'frog', wears: 'swimRing', looks: 'left', feels: 'sweat' },
  { x: 0, y: SAND_Y + 4, size: 270 },
);
export default lineLevel(
  vantu_kel_level_203,
  '别让刺猬碰到水气球。',
  {
    hero,
    cousin,
    hedgehog,
    relative,
    frog,
    balloons,
    ways,
    gift,
    scraps,
    bombEff1,
    lineBreakObjs: [hero, cousin],
    dynamicObjs: [hero, cousin],
    friction: 0,
    watchAt: { x: 305 },
  },
  beach({ variant: 0, bare: true, sunless: true, horizon: -200 }),
  terrain(groundUnder(COVE), sand, 0),
  terrain(parseCorners(CASTLE), sand, 0),
  ways,
  frog,
  scraps,
  balloons,
  hazard({ y: SAND_Y + 45, width: 636, height: 90 }),
  hero,
  cousin,
  hedgehog,
  relative,
  bombEff1,
  rightMark({ x: 20, y: 262 }),
);

export const solve = [stroke([-320, 0], [-250, -150], [250, -150], [320, 0]), wait(5)];
export const wrong = [stroke([-260, -130], [260, -130]), wait(5)];
