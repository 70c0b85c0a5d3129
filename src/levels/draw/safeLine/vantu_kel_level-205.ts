import {
  audio,
  box,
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
  type Touch,
  tween,
} from '#engine';
import { bounce } from '#gestures';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact, Portal } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider, type Contact, physics, StrokeCollider } from '#physics';
import { type Edge, edgesAlong } from '#polygons';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, hush, ink, paint, painting, remark, speakUp, sun, theatre, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { solid } from './kit/props';

/** In px/s. */
const FASTEST = 480;
/** Seconds without a hat after which the loop has ended; a round takes 2 s. */
const CALM = 3;
/** How fast it hops off a board, in px/s. */
const HOP = 250;
/** A rabbit slower than this leaps up, both in px/s. */
const RESTLESS = 90;
const LEAP = 420;
/** In seconds; at the top of a hop the rabbit is slow for less. */
const SITS_STILL = 0.6;

/**
 * The hat trick has gone wrong: the rabbit shoots out of one hat and slides into the other, for ever. It takes along
 * every board that fits into a hat, and from a board on which it can stand it hops back into the upper hat. The loop has
 * ended when the rabbit keeps away from the hats.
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
  lowerHat!: Node;
  /** The magician's words about a board that went along. */
  gulped!: Node;
  protected readonly onTime = 'lose';
  /** The boards that the rabbit has knocked loose, and their middles in their own space. */
  private readonly looseBoards = new Map<Node, Point>();
  /** The rabbit's, before the last physics step. */
  private lastVelocity: Point = { x: 0, y: 0 };
  private rounds = 0;
  private isCalm = false;
  private isTimeUp = false;
  private isSlow = false;
  /** From a board into the upper hat. */
  private isHoppingBack = false;

  override start() {
    for (const portal of this.protals) portal.onTransfer = () => this.shootOut();
    this.shootOut();
    this.every(SITS_STILL, () => this.fidget());
  }

  override takesMoves() {
    return super.takesMoves() && !this.isTimeUp;
  }

  /** The rabbit can't stand still. */
  private fidget() {
    const { role, isGame } = this;
    const wasSlow = this.isSlow;
    this.isSlow = point.length(role.velocity) < RESTLESS;
    if (!isGame || !wasSlow || !this.isSlow) return;
    role.velocity = { x: role.velocity.x, y: LEAP };
    audio.effect(sound('boing'));
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    if (!(other instanceof StrokeCollider) || other.tag !== LINE_TAG) return;
    if (sizeOf(other.points) < FITS) return this.takeAlong(other);
    const { role } = this;
    const { normal } = contact;
    if (this.isGame) audio.effect(sound('boing'));
    this.advice = '这下成蹦床了！';
    const isFoothold = normal.y < 0 && levelAt(other.points, this.hero.toSpaceOf(other.node)) > FLAT;
    // a board that keeps it inside the hat is no trampoline
    this.isHoppingBack = isFoothold && seenFrom(UPPER, this.hero).y > PEEPS_OUT;
    const against = normal.x * role.velocity.x + normal.y * role.velocity.y;
    role.velocity = this.isHoppingBack
      ? hopToUpperHat(this.hero)
      : point.sub(role.velocity, point.times(normal, against + HOP));
  }

  /** Knocks a board loose: it falls, and the rabbit pushes it into the lower hat. */
  private takeAlong(board: StrokeCollider) {
    const { node } = board;
    if (this.looseBoards.has(node)) return;
    this.looseBoards.set(node, box.centre(box.around(board.points)));
    node.destroyChildren();
    this.layLines();
    Object.assign(board, { density: 0.1, friction: 0 });
    const body = node.get(Body)!;
    body.kind = 'dynamic';
    // the first touch has stopped the rabbit
    body.velocity = this.role.velocity = this.lastVelocity;
    this.advice = '小木板也跟着钻帽子！';
  }

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    this.layLines();
  }

  /** Loose boards go into the hats, and not past them. What stays on a hat must be seen. */
  private layLines() {
    const { node } = this.drawPenOldLine!;
    node.moveTo(this.drawPen.node, { place: 0 });
    // a mere tap leaves a line without a collider
    const boards = this.lines.filter(line => line.node.get(StrokeCollider));
    if (boards.every(board => this.looseBoards.has(board.node))) node.moveTo(this.node, { place: this.lowerHat.index });
  }

  override update(seconds: number) {
    super.update(seconds);
    if (this.isHoppingBack) this.slipIn();
    this.lastVelocity = this.role.velocity;
    for (const [board, middle] of this.looseBoards) {
      if (!board.isValid) continue;
      const centre = board.toSpaceOf(this.node, middle);
      const { x, y } = seenFrom(LOWER, centre);
      // what falls out of the hat stays away: boards that pile up would stop the rabbit
      if (Math.abs(x) < HALF_MOUTH && y < -SWALLOWED && y > -HAT_DEPTH) this.sendUp(board, centre, x);
    }
  }

  /** Into the upper hat, and out again. */
  private slipIn() {
    const { x, y } = seenFrom(UPPER, this.hero);
    if (y < -START_DEPTH) return this.shootOut();
    if (y > PULL || Math.abs(x) > HALF_MOUTH) return;
    this.role.velocity = point.turned({ x: -3 * x, y: -FASTEST }, UPPER.angle);
  }

  /** Out of the upper hat. */
  private sendUp(board: Node, from: Point, x: number) {
    board.position = point.add(board, point.sub(before(UPPER, -SWALLOWED, x), from));
    board.get(Body)!.velocity = point.times(OUT, FASTEST);
    bounce(this.lowerHat);
    if (!this.takesMoves()) return;
    audio.effect(sound('slurp-1'));
    speakUp(this.gulped);
  }

  override onTimeEnd() {
    this.isTimeUp = true;
    this.setCanDraw(false);
    if (this.isCalm) this.win();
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

  /** Out of the hat once more after the countdown: that is the loss. */
  private goOnForEver() {
    this.advice ??= '它没碰到你的线！';
    hush(this.gulped);
    // beside all that the rabbit reaches
    this.wrongNode.position = { x: 245, y: 268 };
    super.onTimeEnd();
    // the cross leaves the stopwatch in sight
    this.wrongNode.x = 205;
  }

  private shootOut() {
    const round = ++this.rounds;
    if (this.isCalm && this.isGame) this.magician.feel('sweat');
    this.isCalm = false;
    this.after(CALM, () => {
      if (round !== this.rounds) return;
      this.isCalm = true;
      if (this.isGame) this.magician.feel('surprise');
      if (this.isTimeUp) this.win();
    });
    if (this.isTimeUp && this.isGame) this.goOnForEver();
    const upper = this.protals[1]!;
    upper.transferNodes.clear();
    this.role.velocity = point.times(OUT, FASTEST);
    if (this.isGame) audio.effect(this.jump);
    for (const { node } of this.transferEffs.slice(this.isHoppingBack ? 1 : 0)) {
      node.active = false;
      node.active = true;
    }
    this.isHoppingBack = false;
  }
}

/** The rabbit on the magician's head. */
const ON_HEAD = { x: 247, y: 122 };
const FLOOR_Y = -465;
const RADIUS = 68;
/** The middles of the two brims, and where the hats' mouths point, in degrees from straight up. */
const LOWER = { x: 70, y: -325, angle: 78 };
const UPPER = { x: -135, y: 190, angle: 236 };
/** A point in a hat's own space, in which its mouth points up. */
const seenFrom = (hat: typeof LOWER, at: Point) => point.turned(point.sub(at, hat), -hat.angle);
/** A point before the mouth of a hat, or behind its brim. */
const before = (hat: typeof LOWER, distance: number, x = 0) =>
  point.add(hat, point.turned({ x, y: distance }, hat.angle));
const OUT = point.turned({ x: 0, y: 1 }, UPPER.angle);
const START_DEPTH = 60;
const START = before(UPPER, -START_DEPTH);
/** The rabbit can stand on boards up to 45° steep. */
const FLAT = 0.7;
/** How level a line is where it passes a point, from 0 to 1. */
function levelAt(drawn: readonly Point[], at: Point) {
  const detour = ([from, to]: Edge) => point.distance(from, at) + point.distance(at, to) - point.distance(from, to);
  const [from, to] = edgesAlong(drawn).reduce((best, edge) => (detour(edge) < detour(best) ? edge : best));
  return Math.abs(to.x - from.x) / point.distance(from, to);
}
/** The rabbit can hop back from a board when its middle is further out of the upper hat than this. */
const PEEPS_OUT = 40;
/** How far before its brim the upper hat pulls in the rabbit that hops back. */
const PULL = 140;
const HOP_SECONDS = 0.8;
/** The velocity that takes the rabbit before the mouth of the upper hat. */
function hopToUpperHat(from: Point) {
  const way = point.times(point.sub(before(UPPER, PULL - 30), from), 1 / HOP_SECONDS);
  return point.sub(way, point.times(physics.gravity, HOP_SECONDS / 2));
}
const HALF_MOUTH = 95;
/** How deep the middle of a board lies in the lower hat when it goes up. */
const SWALLOWED = 90;
const HAT_DEPTH = 320;
/** What is smaller goes through a hat, whose brim is 270 px wide. */
const FITS = 280;
/** The distance between the two points that lie farthest apart. */
const sizeOf = (drawn: readonly Point[]) => Math.max(...drawn.flatMap(a => drawn.map(b => point.distance(a, b))));
const { block, line, outlined } = paint;
const felt = '#4F4768';
const topHat = outlined(
  block(0, -185, 190, 180, felt, 16),
  block(0, -62, 190, 40, coral),
  block(0, -24, 270, 28, felt, 14),
);
const plank = (...ends: Point[]) => [paint.curve(ink, 14, ends), paint.curve(sun, 7, ends)];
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

/** What fits into a hat goes through it, and what is longer stays. */
const poster = painting('poster', { x: -283, y: FLOOR_Y }, [
  outlined([-50, 50].map(x => block(x, 0, 12, 30, wood))),
  outlined(block(0, 20, 172, 118, white, 12)),
  plank({ x: -50, y: 66 }, { x: -34, y: 116 }),
  [-42, 38].map(x => paint.at(x, 78, topHat, 0.22)),
  plank({ x: -4, y: 86 }, { x: 78, y: 86 }),
]);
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
const PORTAL_DEPTH = 175;
const protals = [
  portal('lower portal', { ...before(LOWER, -PORTAL_DEPTH), angle: LOWER.angle }, part(Portal, { connect: exit })),
  portal('upper portal', { ...before(UPPER, -PORTAL_DEPTH), angle: UPPER.angle }, exit),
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
const gulped = remark('gulped', '塞得进去的，全从上面出来！', { x: 243, y: 160, width: 246, height: 150 }, 'below');
const plea = remark('plea', '还来得及，快画！', { x: 243, y: 145, width: 250, height: 100 }, 'below');
const lowerHat = painting('lower hat', LOWER, [topHat, arrow(-1)]);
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
    lowerHat,
    gulped,
    plea,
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
  poster,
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
  lowerHat,
  painting('upper hat', UPPER, [topHat, arrow(1)]),
  ...transferEffs,
  gulped,
  plea,
  rightMark({ x: 0, y: 40 }),
);

export const solve = [stroke([50, -80], [0, -470]), wait(5)];
export const wrong = [stroke([50, -200], [0, -400]), wait(7)];
