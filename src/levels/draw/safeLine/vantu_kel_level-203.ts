import {
  audio,
  burst,
  clamp,
  type Node,
  needs,
  node,
  part,
  particles,
  pic,
  picture,
  point,
  sound,
  tween,
} from '#engine';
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
const POPS = 1.1;
/** Seconds of the hop onto the castle. */
const HOP = 0.4;
/** The smallest that they curl up to under a narrow line. */
const CURLED = 38;
/** The room that one needs to stand beside the other. */
const SHOULDERS = 120;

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

  override start() {
    this.heroBody.velocity = { x: -PUSH, y: 0 };
    this.cousin.velocity = { x: PUSH, y: 0 };
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    if (other.tag === LINE_TAG) this.stopped.add(own.node);
    if (other.tag === Tag.hazard) this.culprit ??= own.node;
    super.onBreakObjBeginContact(contact, own, other);
  }

  override update(seconds: number) {
    super.update(seconds);
    const { hero, cousin, culprit } = this;
    if (this.isGame) return this.curlUp();
    // the one that lands later stands up too
    const late = culprit === hero ? cousin.node : hero;
    if (culprit && late.active && late.y < SAND_Y + RADIUS + 10) this.ownUp(late);
  }

  /** A line that leaves too little room presses them into each other, unless they get smaller. */
  private curlUp() {
    const { hero, cousin } = this;
    const colliders = [hero, cousin.node].map(ball => ball.get(CircleCollider)!);
    const { radius } = colliders[0]!;
    if (radius <= CURLED || point.distance(hero, cousin.node) > 2 * radius - 4) return;
    for (const collider of colliders) {
      collider.radius = radius - 1;
      collider.node.child('spikes')!.scale = collider.radius / RADIUS;
    }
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

  /** Wherever the line has held them, they end on the castle. */
  protected celebrate() {
    this.comeForward();
    this.frog.cheer();
    for (const [ball, x] of [
      [this.hero, -STANDS],
      [this.cousin.node, STANDS],
    ] as const) {
      const top = { x: (ball.x + x) / 2, y: Math.max(ball.y, CASTLE_Y) + 120 };
      tween(ball)
        .to(HOP / 2, top)
        .to(HOP / 2, { x, y: CASTLE_Y + RADIUS });
    }
    this.after(HOP, () => this.makePeace());
  }

  private makePeace() {
    const admirer = this.uncurl(this.hero).feel('love').act('wave');
    const relative = this.uncurl(this.cousin.node).feel('love');
    this.gift.active = true;
    this.after(POPS - HOP, () => {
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
    this.advice ??= this.reason;
    if (this.isGame) this.placeCross({ x: -30, y: 250 }, { x: -230, y: 250 }, { x: 190, y: 250 });
    this.balloons.active = false;
    this.scraps.active = this.bombEff1.active = true;
    audio.effect(sound('splash'));
    this.ownUp(this.culprit ?? this.hero);
    this.frog.feel('cry').act('cry');
  }

  private get reason() {
    const { stopped, culprit, strokes } = this;
    if (stopped.size > 1) {
      const reaches = (side: number) => strokes.flat().some(({ x }) => x * side > CASTLE_EDGE);
      return reaches(-1) && reaches(1) ? '一头滚下去一只！' : '光挡中间没用，它们往两边滚！';
    }
    // whoever has drawn a second line has not forgotten anybody, but was late
    const isOneHeld = stopped.size && !stopped.has(culprit!) && strokes.length < 2;
    return isOneHeld ? '只拦住了一只！' : '刺猬可没有刹车！';
  }

  /** Stands up on the sand and steps into the picture, beside the frog and not before it. */
  private ownUp(ball: Node) {
    const from = ball.x;
    const x = clamp(Math.sign(from) * Math.max(Math.abs(from), 200), -285, 285);
    const isTaken = [this.hedgehog, this.relative].some(({ node }) => node.active && Math.abs(node.x - x) < SHOULDERS);
    if (isTaken) return;
    ball.position = { x, y: SAND_Y + RADIUS };
    const { node } = this.uncurl(ball).feel('blush').act('shrug');
    node.x = from;
    tween(node).to(0.3, { x });
  }

  private uncurl(ball: Node) {
    const who = ball === this.hero ? this.hedgehog : this.relative;
    Object.assign(who.node, { x: ball.x, y: ball.y - RADIUS, active: true });
    ball.active = false;
    burst(this.node, 'dust', ball.position);
    return who;
  }
}

const SAND_Y = -420;
/** The dunes beyond both edges of the picture send back whoever rolls out of it. */
const DUNE = [
  [355, SAND_Y],
  [420, -400],
  [475, -350],
  [505, -280],
  [520, 60],
] as const;
const COVE = [...DUNE.map(([x, y]) => `${-x},${y}`).reverse(), ...DUNE.map(([x, y]) => `${x},${y}`)].join(' ');
const CASTLE_Y = -62;
/** How far from the middle the castle ends, and where they stand on it. */
const CASTLE_EDGE = 140;
const STANDS = 76;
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
  rightMark({ x: 0, y: 305 }),
);

export const solve = [stroke([-320, 0], [-250, -150], [250, -150], [320, 0]), wait(5)];
export const wrong = [stroke([-260, -130], [260, -130]), wait(5)];
