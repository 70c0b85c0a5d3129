/*
 * Two skaters roll down opposite banks and have to meet on a line drawn across the broken bridge.
 * Until the round ends, update leans each of them by height and keeps up their speed above the
 * road's edge. When they meet, celebrate stores the middle between them, and from then on update
 * rolls them apart to arm's length. If the right one falls into the river, the round is ended
 * early through onTimeEnd. Directions come from the index in dynamicObjs, where the left skater is
 * first.
 */
import { audio, clamp, type Node, needs, needsAll, node, part, particles, pic, type Sound, sound } from '#engine';
import { rightMark } from '#level';
import { groundUnder, lands, lineLevel, PhysicsContact, restingOn, terrain } from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { Friend, type FriendLook, friend } from '#puppet';
import { blue, coral, meadow, paint, painting, water, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, solid, suds } from './kit/props';

/** The height at which the road breaks off. */
const EDGE_Y = -120;
/**
 * The collider's radius, so also the height of a skater's origin above the road. On a level
 * stretch at the edge that origin is at -120 + 44 = -76.
 */
const WHEEL = 44;
/** The skaters kick off to keep this speed in px/s, which takes them over the lip of a bridge. */
const KICK = 130;
/** From the middle to each of them while they clink glasses. */
const ARM = 80;
/** In degrees: the skaters lean down the slope and straighten up as they reach its edge. */
const LEAN = 22;
/**
 * Upright at y -76 and below, fully leaning from -26 upwards, and 11 degrees halfway at -51.
 */
const leanAt = (y: number) => LEAN * clamp((y - EDGE_Y - WHEEL) / 50, 0, 1);

/** Two friends skate down to each other, juice in hand, but only a pier is left of the bridge. */
export class vantu_kel_level_202 extends LineRule {
  friends = needsAll(Friend);
  bather = needs(Friend);
  eff!: Node;
  cheersSound?: Sound;
  protected readonly onTime = 'lose';
  /** The x at which the skaters have met. */
  private meeting: number | null = null;

  override onFirstDrawEnd() {
    for (const each of this.friends) each.feel('laugh');
  }

  override update(seconds: number) {
    super.update(seconds);
    // Stands before the isGame check because the skaters still have to part after the round is
    // over.
    if (this.meeting !== null) this.rollApart(this.meeting);
    if (this.isFirstDrawEnd || !this.isGame) return;
    for (const [i, body] of this.dynamicObjs.entries()) {
      const way = i ? -1 : 1;
      const { x, y } = body.velocity;
      // Only this inner node tilts; the body itself doesn't turn. The left skater leans by a
      // negative angle, the right one by a positive one, as in their starting poses.
      body.node.find('leaning')!.angle = -way * leanAt(body.node.y);
      // This is a least speed, not a limit: the right skater at -100 is set to -130, but at -200
      // is left alone. One who has dropped below the edge gets no more kicks.
      if (body.node.y > EDGE_Y && x * way < KICK) body.velocity = { x: KICK * way, y };
    }
  }

  /** One who has fallen in can't clink glasses any more. */
  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    // Called first, so if super has already ended the round, isGame stops a second splash and a
    // second ending.
    super.onBreakObjBeginContact(contact, own, other);
    if (own.tag !== Tag.goal || other.tag !== Tag.hazard || !this.isGame) return;
    audio.effect(sound('splash'));
    this.onTimeEnd();
  }

  override onTimeEnd() {
    // The sad faces come last, so they replace any that the ending itself has set.
    super.onTimeEnd();
    for (const each of this.friends) each.feel('sad');
  }

  protected celebrate() {
    const [left, right] = this.dynamicObjs.map(body => body.node) as [Node, Node];
    // Fixed once, as a middle taken afresh in each update would shift whenever one skater moved
    // before the other. With the two at -43 and 45 it is 1.
    this.meeting = (left.x + right.x) / 2;
    Object.assign(this.eff, { x: this.meeting, y: left.y + 110, active: true });
    audio.effect(this.cheersSound);
    for (const each of this.friends) each.feel('happy');
    this.bather.hold(pic('tropical-drink'));
  }

  /** The skaters part until only their glasses touch. */
  private rollApart(middle: number) {
    for (const [i, body] of this.dynamicObjs.entries()) {
      const way = i ? 1 : -1;
      // When the wheels touch, each is about 44 px from the middle, so 36 px are left to roll,
      // some 0.3 seconds at 130 px/s. Then the body is switched off, which leaves the skater
      // standing there.
      if ((body.node.x - middle) * way < ARM) body.velocity = { x: KICK * way, y: body.velocity.y };
      else body.enabled = false;
    }
  }

  protected override mishap() {
    audio.effect(sound('splash'));
    for (const each of this.friends) each.feel('dizzy');
  }
}

const { bothSides, block, disc, line, outlined, oval, polygon, row, times } = paint;
const RIVER_BED = -520;
/**
 * The hazard lies 40 px lower and is 20 px high, so a skater sinks 30 px into the water before
 * touching it.
 */
const WATER_Y = -400;
/**
 * Both banks drop 120 px over 200 px, about 31 degrees, and leave a gap of 320 px between the
 * lips.
 */
const ROAD = `-360,0 -160,${EDGE_Y} -200,-210 -215,${RIVER_BED} 215,${RIVER_BED} 200,-210 160,${EDGE_Y} 360,0`;

function skater(x: number, tag: number, board: typeof coral, look: FriendLook) {
  const figure = friend(
    look.animal,
    { ...look, holds: pic('tropical-drink'), shadow: false },
    { y: 30 - WHEEL, size: 320 },
  );
  // The slope's angle is left out, because the body stays upright and the inner node does the
  // leaning.
  const { angle: _, ...at } = restingOn(ROAD, x, WHEEL);
  const body = node(
    'skater',
    at,
    part(Body, { turns: false }),
    part(CircleCollider, { radius: WHEEL, friction: 0, tag }),
    part(PhysicsContact),
    node(
      'leaning',
      { angle: Math.sign(x) * LEAN },
      painting(
        'skateboard',
        { y: -WHEEL },
        outlined(bothSides(disc(24, 12, 24, white)), block(0, 20, 104, 14, board, 7)),
      ),
      figure,
    ),
  );
  return { body, figure };
}

/** Keeps the skaters apart when they fall. */
const pier = solid('pier', { y: -360, width: 24, height: 370 });
/**
 * Only painted; the solid pier does the blocking. Its top at -360 + 185 = -175 matches the cap
 * drawn here, 55 px below the road.
 */
const ruin = painting('broken bridge', {}, [
  outlined(block(0, RIVER_BED, 28, 335, wood), block(0, -195, 52, 20, wood, 5)),
  bothSides(outlined(polygon(wood, 168, -124, 140, -134, 118, -214, 134, -204, 142, -226))),
]);
const river = painting('river', { y: WATER_Y }, [
  block(0, -130, 460, 130, water),
  row(9, 54, x => oval(x, 0, 60, 26, water)),
  times(2, i => row(3 + i, 110, x => line(white, 6, x - 18, -45 - i * 40, x + 18, -45 - i * 40))),
]);
const bather = friend(
  'bather',
  { animal: 'crocodile', wears: 'swimRing', feels: 'sly', looks: 'left', shadow: false, reacts: true },
  { x: 105, y: -505, size: 230 },
);
const fox = skater(-300, Tag.hero, coral, { animal: 'fox', wears: 'beachShirt', feels: 'happy' });
const panda = skater(300, Tag.goal, blue, { animal: 'panda', wears: 'sportsKit', feels: 'happy', looks: 'left' });
const eff = particles('clink', 'stars', { active: false }, { amount: 26 });
const bubbles = soapBubbles({ x: -50, y: 305 }, { x: 55, y: 355 });

/**
 * The left skater has to stay first in dynamicObjs, since update, rollApart and celebrate tell the
 * sides apart by index. The river follows the skaters so that its water is drawn over whoever
 * falls in.
 */
export default lineLevel(
  vantu_kel_level_202,
  '让两个朋友碰个杯。',
  {
    hero: fox.body,
    friends: [fox.figure, panda.figure],
    bather,
    eff,
    cheersSound: sound('clink'),
    lineBreakObjs: [fox.body, panda.body, ...bubbles],
    dynamicObjs: [fox.body, panda.body],
    bombEff: suds,
    watchAt: { x: -300, y: -300 },
  },
  meadow({ variant: 0, time: 'dawn', horizon: -440 }),
  ruin,
  pier,
  bather,
  fox.body,
  panda.body,
  river,
  terrain(groundUnder(ROAD), lands.canyon),
  hazard({ y: WATER_Y - 40, width: 420, height: 20 }),
  eff,
  ...bubbles,
  rightMark({ x: -110, y: -290 }),
);

/**
 * It reaches 30 px beyond each lip and lies 5 px below the road, so the wheels' middles stay above
 * the edge and the kicks go on across it.
 */
export const solve = [stroke([-190, -125], [190, -125]), wait(3)];
/**
 * A shelf 70 px wide and 210 px below the lips, which doesn't close the gap.
 */
export const wrong = [stroke([-130, -330], [-60, -330]), wait(5)];
