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
import { lineLevel, PhysicsContact, Portal } from '#lines';
import { Body, BoxCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, paint, painting, square, theatre, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { soapBubbles, solid, suds } from './kit/props';

/** In px/s. */
const FASTEST = 480;
/** Seconds without a transfer that win. */
const CALM = 2;
/** This far below the upper portal the rabbit is clear of it. */
const CLEAR = 150;

/** The hat trick has gone wrong: the rabbit falls into one hat and out of the other, for ever. */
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
  private calmSeconds = 0;

  start() {
    for (const portal of this.protals) portal.onTransfer = (_, velocity) => this.fallOn(velocity);
    this.role.velocity = { x: 0, y: -FASTEST / 2 };
  }

  override update(seconds: number) {
    super.update(seconds);
    const upper = this.protals[1]!;
    if (this.hero.y < upper.node.y - CLEAR) upper.transferNodes.clear();
    if (this.isFirstDrawEnd) return;
    this.calmSeconds += seconds;
    if (this.calmSeconds >= CALM) this.win();
  }

  /** A rabbit that was caught in the last two seconds has stopped all the same. */
  override onTimeEnd() {
    if (point.length(this.role.velocity) < 1) return this.win();
    super.onTimeEnd();
  }

  protected celebrate() {
    this.stopHero();
    this.roleSp.picture = this.roleSpFrames[1]!;
    this.magician.feel('happy');
    // the hat has one thing left
    tween(this.carrot)
      .set({ active: true })
      .to(0.5, { y: this.hero.y - 20, angle: 380 }, bounceOut);
    burst(this.node, 'confetti', this.hero.position);
  }

  private fallOn(velocity: Point) {
    this.calmSeconds = 0;
    this.role.velocity = point.times(velocity, Math.min(1, FASTEST / point.length(velocity)));
    if (this.isGame) audio.effect(this.jump);
    for (const { node } of this.transferEffs) {
      node.active = false;
      node.active = true;
    }
  }
}

const FLOOR_Y = -465;
const HAT_X = 90;
/** The heights of the two brims. */
const BRIM = { lower: -180, upper: 60 };
const { block, line, outlined } = paint;
const felt = '#4F4768';
const topHat = outlined(
  block(0, -185, 190, 180, felt, 16),
  block(0, -62, 190, 40, coral),
  block(0, -24, 270, 28, felt, 14),
);

const portal = (name: string, y: number, relay: PartSpec) =>
  node(
    name,
    { x: HAT_X, y },
    part(Body, { kind: 'static' }),
    part(BoxCollider, { width: 170, height: 30, sensor: true, tag: Tag.harmless }),
    relay,
  );
const exit = part(Portal);
const protals = [
  portal('lower portal', BRIM.lower - 175, part(Portal, { connect: exit })),
  portal('upper portal', BRIM.upper - 3, exit),
];
const hatSides = [-100, 100].map(x => solid('side', { x: HAT_X + x, y: BRIM.lower - 92, width: 20, height: 185 }));

const roleSpFrames = pics('rabbit-falling', 'rabbit-landed');
const roleSp = picture('roleSp', roleSpFrames[0]!, { y: 22, width: 160, height: 200 });
const hero = node(
  'rabbit',
  { x: HAT_X, y: BRIM.upper - 85 },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 90, height: 150, friction: 2, tag: Tag.hero }),
  part(PhysicsContact),
  roleSp,
);
const carrot = picture('carrot', 'carrot', { ...square(HAT_X + 5, BRIM.upper + 60, 80), active: false });
const transferEffs = Object.values(BRIM).map(y =>
  particles('sparks', 'stars', { x: HAT_X, y, active: false }, { amount: 6, lasts: 0.4, size: 24 }),
);
const magician = friend(
  'magician',
  { animal: 'raccoon', wears: 'magician', hat: undefined, holds: pic('magic-wand'), feels: 'sweat', reacts: true },
  { x: -265, y: FLOOR_Y, size: 390 },
);
/** Two rows, between which only a short board fits. */
const bubbles = soapBubbles(...[-100, 280].flatMap(x => [110, -8, -126, -244].map(y => ({ x, y }))));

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
    lineBreakObjs: [hero, ...bubbles],
    dynamicObjs: [],
    bombEff: suds,
  },
  theatre({ variant: 0, horizon: -330 }),
  groundShadow(HAT_X, FLOOR_Y, 250),
  painting('strings', { x: HAT_X }, paint.bothSides(line(wood, 5, 80, BRIM.upper + 165, 80, 900))),
  painting('table', { x: HAT_X, y: FLOOR_Y }, [
    paint.edged(paint.bothSides(block(100, 0, 18, 90, wood))),
    outlined(block(0, 76, 300, 28, coral, 12)),
  ]),
  magician,
  ...protals,
  ...hatSides,
  ...[-400, 400].map(x => solid('floor', { x: HAT_X + x, y: FLOOR_Y - 50, width: 600, height: 100 })),
  ...[-400, 400].map(x => solid('wing', { x, width: 40, height: 1200 })),
  hero,
  carrot,
  painting('lower hat', { x: HAT_X, y: BRIM.lower }, topHat),
  painting('upper hat', { x: HAT_X, y: BRIM.upper, angle: 180 }, topHat),
  ...transferEffs,
  ...bubbles,
  rightMark({ x: -210, y: 250 }),
);

export const solve = [stroke([15, -70], [165, -70]), wait(3)];
export const wrong = [stroke([-180, -60], [330, -60]), wait(1)];
