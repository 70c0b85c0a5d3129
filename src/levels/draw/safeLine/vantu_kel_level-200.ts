/*
 * An apple has to be led along a drawn line from the tree to the hat of an owl sitting far to the
 * right. The hat is a circle of its own that serves as the goal, while the owl is only a figure.
 * On success the physics hands over to a chain of tweens: the apple jumps onto the hat, bonk
 * shakes the owl and lights the bulb, and the apple hops down into its hand.
 */
import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  point,
  type Sound,
  sound,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { groundUnder, lands, lineLevel, PhysicsContact, terrain } from '#lines';
import { Body, CircleCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { meadow, paint, painting, square } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, solid, suds } from './kit/props';

/** The apple is ripe, but the thinker sits under the wrong spot. */
export class vantu_kel_level_200 extends LineRule {
  thinker = needs(Friend);
  bulb!: Node;
  sound?: Sound;
  protected readonly onTime = 'lose';

  protected celebrate() {
    this.stopHero();
    // The jumps take distances, not places, hence the subtraction. It is done once, so the apple
    // has to be stopped before.
    tween(this.hero)
      .jump(0.5, point.sub(HAT_TOP, this.hero), 190)
      .call(() => this.bonk())
      .jump(0.4, { x: -110, y: -190 }, 110)
      .call(() => this.thinker.hold(pic('red-apple')))
      .hide();
  }

  private bonk() {
    audio.effect(this.sound);
    burst(this.node, 'stars', HAT_TOP);
    const { node } = this.thinker.feel('dizzy', 0.4);
    // Read before the squash starts, as the figure's own scale need not be 1. A second call in
    // mid-squash would take the flattened height for the full one.
    const { scaleY } = node;
    tween(node)
      .to(0.08, { scaleY: 0.7 * scaleY })
      .to(0.4, { scaleY }, backOut);
    // The wait equals the 0.4 given to the dizzy look, so the idea comes after the dizziness.
    tween(this.bulb).wait(0.4).to(0.4, { scale: 1 }, backOut);
  }

  protected override mishap() {
    audio.effect(sound('thud'));
    if (this.isGame) this.thinker.feel('sleep');
  }
}

const GROUND_Y = -420;
const HAT_TOP = { x: 225, y: 0 };
const { block, disc, polygon, row, times, outlined } = paint;
/**
 * Only painted, so neither trunk nor leaves hold the apple up. The third disc of the crown reaches
 * down to 375 - 142 = 233, which puts the apple at 265 in its lower rim.
 */
const tree = painting('tree', {}, [
  paint.edged(polygon('#C99A6B', -420, GROUND_Y, -320, GROUND_Y, -338, -300, -335, 250, -250, 330, -400, 330)),
  paint.merged([-420, -320, -215, -120].map((x, i) => disc(x, 375 - (i % 2) * 18, 170 - i * 14, '#7CC455'))),
]);
/**
 * The wall begins at x 335 and the hat ends at 225 + 85 = 310. That gap of 25 px is too narrow for
 * an apple 80 px across, so it can't drop between them without touching the hat.
 */
const wall = solid(
  'garden wall',
  { x: 400, y: -120, width: 130, height: 600 },
  painting('bricks', { y: -300 }, [
    outlined(block(0, 0, 130, 590, '#E8A588'), block(0, 574, 150, 30, '#F4E3D0', 8)),
    times(11, i => row(2 - (i % 2), 58, x => block(x, 18 + i * 50, 48, 28, '#D98F70', 5))),
  ]),
);
const hero = node(
  'apple',
  { x: -210, y: 265 },
  part(Body),
  part(CircleCollider, { radius: 40, tag: Tag.hero }),
  part(PhysicsContact),
  picture('fruit', 'red-apple', square(0, 6, 104)),
);
const thinker = friend(
  'thinker',
  {
    animal: 'owl',
    wears: 'waistcoat',
    hat: 'graduate',
    does: 'sit',
    feels: 'think',
    holds: pic('open-book'),
    looks: 'left',
    reacts: true,
  },
  { x: 225, y: GROUND_Y, size: 380 },
);
const hat = node(
  'hat',
  { x: 225, y: -150 },
  part(Body, { kind: 'static' }),
  part(CircleCollider, { radius: 85, tag: Tag.goal }),
);
const bulb = picture('bulb', 'light-bulb', { ...square(225, 108, 170), scale: 0 });
const bubbles = soapBubbles({ x: 110, y: 270 }, { x: -130, y: -150 });

export default lineLevel(
  vantu_kel_level_200,
  '帮学者想出好点子。',
  {
    hero,
    thinker,
    bulb,
    sound: sound('bonk'),
    lineBreakObjs: [hero, ...bubbles],
    dynamicObjs: [hero],
    bombEff: suds,
    watchAt: { x: 305 },
  },
  meadow({ variant: 1, time: 'dawn', bare: true }),
  tree,
  wall,
  terrain(groundUnder(`0,${GROUND_Y}`), lands.woods),
  hazard({ y: GROUND_Y, width: 3000, height: 10 }),
  thinker,
  hat,
  hero,
  ...bubbles,
  bulb,
  rightMark({ x: -130, y: -300 }),
);

/**
 * The ramp falls 230 px over 420 px and ends 95 px left of the hat's middle, so the apple rolls
 * off towards it.
 */
export const solve = [stroke([-290, 180], [130, -50]), wait(4)];
/**
 * This ramp ends at x -180, still 405 px short of the hat.
 */
export const wrong = [stroke([-290, 180], [-180, 100]), wait(5)];
