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
import { ground, solid } from './kit/props';

/** In px/s. */
const FASTEST = 480;
/** This far below the upper portal the rabbit is clear of it. */
const CLEAR = 150;
/** The rabbit's hop, in px/s. */
const HOP = 300;
/** It hops when it has been slower than this for so many seconds. */
const REST = { speed: 25, seconds: 0.2 };
/** So far from the middle of the hats it can only fall to the ground, which takes less than so many seconds. */
const BESIDE = { x: 190, seconds: 1.5 };

/**
 * The hat trick has gone wrong: the rabbit falls into one hat and out of the other, for ever. On a level board it hops
 * on; a slanted one leads it beside the hats, to the ground.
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

  start() {
    for (const portal of this.protals) portal.onTransfer = (_, velocity) => this.fallOn(velocity);
    this.role.velocity = { x: 0, y: -FASTEST / 2 };
  }

  override update(seconds: number) {
    super.update(seconds);
    const upper = this.protals[1]!;
    if (this.hero.y < upper.node.y - CLEAR) upper.transferNodes.clear();
    const rests = this.role.enabled && point.length(this.role.velocity) < REST.speed;
    this.restingFor = rests ? this.restingFor + seconds : 0;
    if (this.restingFor < REST.seconds) return;
    if (this.isGame) audio.effect(this.jump);
    this.role.velocity = { x: 0, y: HOP };
    this.advice = '板子是平的，它就一直蹦。';
  }

  override onTimeEnd() {
    this.wrongNode.position = this.rightNode.position;
    const isSaved = Math.abs(this.hero.x - HAT_X) > BESIDE.x;
    this.after(isSaved ? BESIDE.seconds : 0, () => super.onTimeEnd());
  }

  protected celebrate() {
    this.stopHero();
    this.roleSp.picture = this.roleSpFrames[1]!;
    this.magician.feel('happy');
    // the hat has one thing left
    tween(this.carrot)
      .set({ active: true, x: this.hero.x })
      .to(0.5, { y: this.hero.y - 20, angle: 380 }, bounceOut);
    burst(this.node, 'confetti', this.hero.position);
  }

  private fallOn(velocity: Point) {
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
const hatSides = [-100, 100].flatMap(x => [
  solid('side', { x: HAT_X + x, y: BRIM.lower - 150, width: 20, height: 300 }),
  solid('side', { x: HAT_X + x, y: BRIM.upper + 150, width: 20, height: 80 }),
]);

const roleSpFrames = pics('rabbit-falling', 'rabbit-landed');
const roleSp = picture('roleSp', roleSpFrames[0]!, { y: 22, width: 160, height: 200 });
const hero = node(
  'rabbit',
  { x: HAT_X, y: BRIM.upper - 85 },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 90, height: 150, friction: 0, tag: Tag.hero }),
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
  ...[-400, 400].map(x => ground({ x: HAT_X + x, y: FLOOR_Y - 50, width: 600, height: 100 })),
  ...[-1, 1].map(side =>
    solid('brim', { x: HAT_X + side * 120, y: BRIM.lower - 6, width: 56, height: 20, angle: side * 15 }),
  ),
  solid('crown', { x: HAT_X, y: BRIM.upper + 195, width: 220, height: 20 }),
  ...[-360, 360].map(x => solid('wing', { x, width: 40, height: 1200 })),
  hero,
  carrot,
  painting('lower hat', { x: HAT_X, y: BRIM.lower }, topHat),
  painting('upper hat', { x: HAT_X, y: BRIM.upper, angle: 180 }, topHat),
  ...transferEffs,
  rightMark({ x: -210, y: 250 }),
);

export const solve = [stroke([-30, -30], [230, -140]), wait(3)];
export const wrong = [stroke([0, -120], [180, -120]), wait(6)];
