import {
  audio,
  bounceOut,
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
import { Body, BoxCollider, type Collider, type Contact, StrokeCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, paint, painting, theatre, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { solid } from './kit/props';

/** In px/s. */
const FASTEST = 480;
/** The rabbit has stopped when it has been slower than this, or above the closed hat, for so many seconds. */
const REST = { speed: 20, seconds: 0.9 };

/**
 * The hat trick has gone wrong: the rabbit shoots out of one hat and lands in the other, for ever. It slips over any
 * board in the air and slides back into the hat; what closes the hat stops it.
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
  private restingFor = 0;
  /** It has met a line since it was last in a hat. */
  private isTouched = false;
  /** And that line lies over the lower hat. */
  private isClosed = false;

  start() {
    for (const portal of this.protals) portal.onTransfer = () => this.shootOut();
    // a line in front of a hat touches nothing inside
    this.hero.get(PhysicsContact)!.onPreSolve = (contact, _own, { tag }) => {
      if (tag === LINE_TAG && contact.points.some(at => isInHat(this.node.fromWorld(at)))) contact.enabled = false;
    };
    this.shootOut();
  }

  override update(seconds: number) {
    super.update(seconds);
    const { hero, role } = this;
    const isStill = this.isTouched && point.length(role.velocity) < REST.speed;
    const rests = isStill || (this.isClosed && isOverHat(hero.position));
    this.restingFor = rests && role.enabled ? this.restingFor + seconds : 0;
    if (this.restingFor > REST.seconds) this.win();
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    if (other.tag !== LINE_TAG) return;
    this.isTouched = true;
    this.isClosed ||= isOverHat(this.hero.position);
  }

  override onTimeEnd() {
    if (this.restingFor) return this.win();
    this.advice ??= '还在掉！';
    this.wrongNode.position = this.rightNode.position;
    super.onTimeEnd();
  }

  protected celebrate() {
    this.stopHero();
    this.roleSp.picture = this.roleSpFrames[1]!;
    this.magician.feel('happy');
    // it may have stopped behind a hat
    this.hero.zIndex = this.carrot.zIndex = 1;
    // the hat has one thing left
    const { x, y } = this.hero;
    tween(this.carrot)
      .set({ active: true })
      .to(0.6, { x: x - 5, y: y - 20, angle: 380 }, bounceOut);
    burst(this.node, 'confetti', this.hero.position);
  }

  private shootOut() {
    const upper = this.protals[1]!;
    upper.transferNodes.clear();
    if (this.isTouched) this.advice = '板子太滑，它又溜回帽子里了。';
    this.isTouched = this.isClosed = false;
    this.role.velocity = point.times(OUT, FASTEST);
    if (this.isGame) audio.effect(this.jump);
    for (const { node } of this.transferEffs) {
      node.active = false;
      node.active = true;
    }
  }
}

const FLOOR_Y = -465;
/** The middles of the two brims. */
const LOWER = { x: 195, y: -265 };
const UPPER = { x: -60, y: 110 };
/** The way in which the upper hat points, in degrees from straight down and as a direction. */
const TILT = 50;
const OUT = point.turned({ x: 0, y: -1 }, TILT);
const isInHat = (at: Point) =>
  [point.sub(at, LOWER), point.turned(point.sub(at, UPPER), -180 - TILT)].some(
    ({ x, y }) => Math.abs(x) < 100 && y > -190 && y < -12,
  );
/** Where the rabbit is while something keeps it out of the lower hat. */
const isOverHat = ({ x, y }: Point) => Math.abs(x - LOWER.x) < 130 && Math.abs(y - LOWER.y - 110) < 45;
const { block, line, outlined } = paint;
const felt = '#4F4768';
const topHat = outlined(
  block(0, -185, 190, 180, felt, 16),
  block(0, -62, 190, 40, coral),
  block(0, -24, 270, 28, felt, 14),
);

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
const behindBrim = (depth: number) => point.add(UPPER, point.times(OUT, -depth));
const protals = [
  portal('lower portal', { x: LOWER.x, y: LOWER.y - DEPTH }, part(Portal, { connect: exit })),
  portal('upper portal', { ...behindBrim(DEPTH), angle: 180 + TILT }, exit),
];
const hatSides = [-100, 100].map(x => solid('side', { x: LOWER.x + x, y: LOWER.y - 165, width: 20, height: 270 }));
/** Two slides that lead whatever lands on them into the hat. */
const slides = [
  [{ x: -345, y: -120 }, point.add(LOWER, { x: -98, y: -14 })],
  [point.add(LOWER, { x: 98, y: -14 }), { x: 345, y: -150 }],
].map(points =>
  node(
    'slide',
    {},
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points, width: 26, friction: 0, tag: Tag.harmless }),
    painting('board', {}, [paint.curve(ink, 32, points), paint.curve(coral, 20, points)]),
  ),
);

const roleSpFrames = pics('rabbit-falling', 'rabbit-landed');
const roleSp = picture('roleSp', roleSpFrames[0]!, { y: 22, width: 160, height: 200 });
const hero = node(
  'rabbit',
  behindBrim(60),
  part(Body, { turns: false }),
  part(BoxCollider, { width: 90, height: 150, friction: 1, tag: Tag.hero }),
  part(PhysicsContact),
  roleSp,
);
const carrot = picture('carrot', 'carrot', { ...behindBrim(60), width: 80, height: 80, active: false });
const transferEffs = [LOWER, UPPER].map(at =>
  particles('sparks', 'stars', { ...at, active: false }, { amount: 6, lasts: 0.4, size: 24 }),
);
const magician = friend(
  'magician',
  { animal: 'raccoon', wears: 'magician', hat: undefined, holds: pic('magic-wand'), feels: 'sweat', reacts: true },
  { x: -250, y: FLOOR_Y, size: 280 },
);
export default lineLevel(
  vantu_kel_level_205,
  '帮它停下来。',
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
  groundShadow(LOWER.x, FLOOR_Y, 250),
  painting('strings', {}, [line(wood, 5, -215, 200, -215, 900), line(wood, 5, -90, 290, -90, 900)]),
  magician,
  ...protals,
  ...hatSides,
  painting('post', { x: -100, y: FLOOR_Y }, paint.edged(block(0, 0, 22, 244, wood))),
  ...slides,
  ...[-1, 1].map(side =>
    node(
      'cushion',
      { x: side * 352, y: 120 },
      part(Body, { kind: 'static' }),
      part(BoxCollider, { width: 24, height: 600, bounce: 0.95, friction: 0, tag: Tag.harmless }),
      painting('padding', { y: -585 }, outlined(block(0, 0, 24, 560, coral, 12))),
    ),
  ),
  hero,
  carrot,
  painting('lower hat', LOWER, topHat),
  painting('upper hat', { ...UPPER, angle: 180 + TILT }, topHat),
  ...transferEffs,
  rightMark({ x: 130, y: 200 }),
);

export const solve = [stroke([110, -235], [340, -235]), wait(4)];
export const wrong = [stroke([-60, -60], [180, -60]), wait(6)];
