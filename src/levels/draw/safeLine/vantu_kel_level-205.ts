import {
  audio,
  burst,
  type Node,
  needs,
  needsAll,
  node,
  Particles,
  type PartSpec,
  type Picture,
  type Place,
  type Point,
  part,
  particles,
  pic,
  pics,
  picture,
  point,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact, Portal } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact, StrokeCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, paint, painting, theatre, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { solid } from './kit/props';

/** In px/s. */
const FASTEST = 480;
/** Seconds at a closed hat after which the rabbit gives up. */
const GIVES_UP = 0.9;
/** How fast it hops off a board, in px/s. */
const HOP = 250;
/** A rabbit slower than this leaps up, both in px/s. */
const RESTLESS = 90;
const LEAP = 420;
/** In seconds; at the top of a hop the rabbit is slow for less. */
const SITS_STILL = 0.6;

/**
 * The hat trick has gone wrong: the rabbit shoots out of one hat and slides into the other, for ever. To a rabbit every
 * board is a trampoline; only a closed hat stops it.
 */
export class vantu_kel_level_205 extends LineRule {
  /** The lower portal, then the upper one. */
  protals = needsAll(Portal);
  role = needs(Body);
  roleSp = needs(Sprite);
  /** Falling, and standing. */
  roleSpFrames!: Picture[];
  jump?: Sound;
  transferEffs = needsAll(Particles);
  magician = needs(Friend);
  carrot!: Node;
  protected readonly onTime = 'lose';
  /** What each line bars of the hats' mouths. */
  private readonly bars: { line: Node; hat: typeof LOWER; slots: number[] }[] = [];
  private isStuck = false;
  private isSlow = false;

  start() {
    for (const portal of this.protals) portal.onTransfer = () => this.shootOut();
    this.shootOut();
    this.every(SITS_STILL, () => this.fidget());
  }

  /** A rabbit that a line holds without closing a hat can't stand still. */
  private fidget() {
    const { role, isStuck, isGame } = this;
    const wasSlow = this.isSlow;
    this.isSlow = point.length(role.velocity) < RESTLESS;
    if (!isGame || isStuck || !wasSlow || !this.isSlow) return;
    role.velocity = { x: role.velocity.x, y: LEAP };
    audio.effect(sound('boing'));
    this.advice = '蹦床！太好玩了！';
  }

  protected override genLineBody(points: readonly Point[]) {
    const line = super.genLineBody(points);
    const drawn = points.map(at => this.node.fromWorld(at));
    for (const hat of [LOWER, UPPER]) this.bars.push({ line: line.node, hat, slots: barredSlots(drawn, hat) });
    return line;
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    // after a loss it hops on
    if (other.tag !== LINE_TAG || this.isStuck) return;
    const { role } = this;
    const { normal } = contact;
    if (this.isGame) audio.effect(sound('boing'));
    if (this.isClosing(other.node, normal)) {
      this.isStuck = true;
      role.velocity = { x: 0, y: 0 };
      this.after(GIVES_UP, () => this.isStuck && this.win());
      return;
    }
    const against = normal.x * role.velocity.x + normal.y * role.velocity.y;
    role.velocity = point.sub(role.velocity, point.times(normal, against + HOP));
    this.advice = '蹦床！太好玩了！';
  }

  /** Whether a line, alone or with others, keeps the rabbit out of the lower hat or in the upper one. */
  private isClosing(line: Node, normal: Point) {
    return [LOWER, UPPER].some(hat => {
      // it may be on the wrong side of the lid yet
      if (point.turned(normal, -hat.angle).y < 0 !== (hat === LOWER)) return false;
      const bars = this.bars.filter(bar => bar.hat === hat && bar.slots.length && bar.line.isValid);
      return bars.some(bar => bar.line === line) && new Set(bars.flatMap(bar => bar.slots)).size > HALF;
    });
  }

  override onTimeEnd() {
    if (this.isStuck) return this.win();
    this.advice ??= '还在掉！';
    // above all that the rabbit reaches
    this.wrongNode.position = { x: 182, y: 322 };
    super.onTimeEnd();
  }

  protected celebrate() {
    this.stopHero();
    this.roleSp.picture = this.roleSpFrames[1]!;
    this.magician.feel('happy');
    burst(this.node, 'confetti', this.hero.position);
    // the magician has lost his hat, and now he has a rabbit
    this.hero.zIndex = this.carrot.zIndex = 1;
    tween(this.hero)
      .to(0.45, { x: ON_HEAD.x, y: ON_HEAD.y + 50 })
      .to(0.15, ON_HEAD)
      .call(() => this.magician.attach(this.hero, 'head', { x: 0, y: 185 }));
    tween(this.carrot)
      .wait(0.5)
      .set({ active: true })
      .to(0.3, { x: ON_HEAD.x - 50, y: ON_HEAD.y, angle: 380 })
      .call(() => this.magician.attach(this.carrot, 'head', { x: -140, y: 185 }));
  }

  private shootOut() {
    const upper = this.protals[1]!;
    upper.transferNodes.clear();
    this.isStuck = false;
    this.role.velocity = point.times(OUT, FASTEST);
    if (this.isGame) audio.effect(this.jump);
    for (const { node } of this.transferEffs) {
      node.active = false;
      node.active = true;
    }
  }
}

/** The rabbit on the magician's head. */
const ON_HEAD = { x: 247, y: 122 };
const FLOOR_Y = -465;
const RADIUS = 68;
/** The middles of the two brims, and where the hats' mouths point, in degrees from straight up. */
const LOWER = { x: 70, y: -325, angle: 78 };
const UPPER = { x: -135, y: 190, angle: 236 };
/** A point as a hat sees it whose mouth points up. */
const seenFrom = (hat: typeof LOWER, at: Point) => point.turned(point.sub(at, hat), -hat.angle);
/** A point before the mouth of a hat, or behind its brim. */
const before = (hat: typeof LOWER, distance: number, x = 0) =>
  point.add(hat, point.turned({ x, y: distance }, hat.angle));
const OUT = point.turned({ x: 0, y: 1 }, UPPER.angle);
const START = before(UPPER, -60);
/** Half of the slots, each 10 px wide, that make up a hat's mouth. */
const HALF = 10;
/** The slots that a line bars, so closely that the rabbit can't pass behind it. */
const barredSlots = (drawn: readonly Point[], hat: typeof LOWER) =>
  drawn
    .slice(1)
    .flatMap((to, i) => paint.times(41, k => seenFrom(hat, point.between(drawn[i]!, to, k / 40))))
    .filter(({ x, y }) => Math.abs(x) < 95 && y > -DEPTH && y < 1.6 * RADIUS)
    .map(({ x }) => Math.floor((x + 95) / 10));
const { block, line, outlined } = paint;
const felt = '#4F4768';
const topHat = outlined(
  block(0, -185, 190, 180, felt, 16),
  block(0, -62, 190, 40, coral),
  block(0, -24, 270, 28, felt, 14),
);
/** On the felt: into the one hat, and out of the other. */
const arrow = (way: 1 | -1) => {
  const tip = -126 + 34 * way;
  return [
    line(white, 13, 0, -126 - 34 * way, 0, tip),
    paint.curve(
      white,
      13,
      [-28, 0, 28].map(x => ({ x, y: tip - Math.abs(x) * way })),
    ),
  ];
};

const portal = (name: string, place: Place, relay: PartSpec) =>
  node(
    name,
    place,
    part(Body, { kind: 'static' }),
    part(BoxCollider, { width: 170, height: 30, sensor: true, tag: Tag.harmless }),
    relay,
  );
const exit = part(Portal);
/** How deep the portals lie in the hats. */
const DEPTH = 175;
const protals = [
  portal('lower portal', { ...before(LOWER, -DEPTH), angle: LOWER.angle }, part(Portal, { connect: exit })),
  portal('upper portal', { ...before(UPPER, -DEPTH), angle: UPPER.angle }, exit),
];
const hatSides = [LOWER, UPPER].flatMap(hat =>
  [-100, 100].map(x => solid('side', { ...before(hat, -165, x), angle: hat.angle, width: 20, height: 270 })),
);
const SLIDE = [
  { x: -352, y: -90 },
  { x: -250, y: -225 },
  { x: -130, y: -340 },
  { x: -20, y: -408 },
  before(LOWER, -20, -98),
];
const BALCONY = -165;
const BALCONY_X = 118;
/** A padded wall that sends the rabbit back to the slide. */
const cushion = (x: number, y: number, seen: number) =>
  node(
    'cushion',
    { x, y: y + 300 },
    part(Body, { kind: 'static' }),
    part(BoxCollider, { width: 24, height: 600, bounce: 0.6, friction: 0, tag: Tag.harmless }),
    painting('padding', { y: -300 }, outlined(block(0, 0, 24, seen, coral, 12))),
  );
/** Shows the way from hat to hat. */
const trail = painting(
  'trail',
  {},
  [
    [before(UPPER, 60), { x: 0, y: 85 }],
    [
      { x: 25, y: 50 },
      { x: 45, y: 10 },
      { x: 40, y: -30 },
    ],
    [
      { x: 25, y: -70 },
      { x: -55, y: -190 },
    ],
    [
      { x: -74, y: -232 },
      { x: -80, y: -264 },
      { x: -62, y: -292 },
    ],
    [
      { x: -36, y: -312 },
      { x: 25, y: -332 },
    ],
    [
      { x: -8, y: -298 },
      { x: 28, y: -332 },
      { x: -12, y: -360 },
    ],
  ].map(points => paint.curve('#E8926FA0', 12, points)),
);
const slide = node(
  'slide',
  {},
  part(Body, { kind: 'static' }),
  part(StrokeCollider, { points: SLIDE, width: 26, friction: 0, tag: Tag.harmless }),
  painting('board', {}, [paint.curve(ink, 32, SLIDE), paint.curve(coral, 20, SLIDE)]),
);

const roleSpFrames = pics('rabbit-falling', 'rabbit-landed');
const roleSp = picture('roleSp', roleSpFrames[0]!, { y: 22, width: 160, height: 200 });
const hero = node(
  'rabbit',
  START,
  part(Body, { turns: false }),
  part(CircleCollider, { radius: RADIUS, friction: 0, tag: Tag.hero }),
  part(PhysicsContact),
  roleSp,
);
const carrot = picture('carrot', 'carrot', { ...START, width: 80, height: 80, active: false });
const transferEffs = [LOWER, UPPER].map(({ x, y }) =>
  particles('sparks', 'stars', { x, y, active: false }, { amount: 6, lasts: 0.4, size: 24 }),
);
const magician = friend(
  'magician',
  { animal: 'raccoon', wears: 'magician', hat: undefined, holds: pic('magic-wand'), feels: 'sweat', reacts: true },
  { x: 245, y: BALCONY, size: 232 },
);
export default lineLevel(
  vantu_kel_level_205,
  '兔子绕个没完，帮它停下来。',
  {
    hero,
    role: hero,
    roleSp,
    roleSpFrames,
    protals,
    transferEffs,
    magician,
    carrot,
    jump: sound('jump'),
    lineBreakObjs: [hero],
    dynamicObjs: [],
    friction: 0,
    watchAt: { x: 305 },
  },
  theatre({ variant: 0, horizon: -330 }),
  groundShadow(LOWER.x + 90, FLOOR_Y, 300),
  painting('strings', {}, [line(wood, 5, -290, 300, -290, 900), line(wood, 5, -170, 260, -170, 900)]),
  painting('post', { x: -250, y: FLOOR_Y }, paint.edged(block(0, 0, 22, 230, wood))),
  painting('balcony', { y: BALCONY }, outlined(block(250, -26, 270, 26, wood, 8))),
  solid('balcony floor', { x: 250, y: BALCONY - 13, width: 270, height: 26 }),
  magician,
  trail,
  ...protals,
  ...hatSides,
  slide,
  cushion(-352, -180, 260),
  cushion(BALCONY_X, BALCONY, 560),
  hero,
  carrot,
  painting('lower hat', LOWER, [topHat, arrow(-1)]),
  painting('upper hat', UPPER, [topHat, arrow(1)]),
  ...transferEffs,
  rightMark({ x: 0, y: 40 }),
);

export const solve = [stroke([20, -190], [20, -440]), wait(4)];
export const wrong = [stroke([-300, -20], [-80, -20]), wait(6)];
