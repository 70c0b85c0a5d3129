/*
 * Drops three water balloons slowly towards a dancer, who is saved once none of them is left.
 * Balloons and dancer are listed together in mans and told apart by their tags. When the count of
 * attackers reaches zero, onManTagNumZero() wins and sets the audience and umbrellas moving; a
 * final loss goes through gameWrong(), which also bursts the remaining balloons.
 */
import { backOut, burst, type Node, needs, node, part, picture, sound, tween } from '#engine';
import { level, rightMark } from '#level';
import { lineSheet, Man, PhysicsDrawGame, playEffectAt } from '#lines';
import { Body, CircleCollider } from '#physics';
import { Friend, type FriendLook } from '#puppet';
import { coral, leaf, lilac, paint, painting, pink, square, theatre } from '#scenery';
import { stroke, wait } from '#solving';
import { aftermath, bystander, soaked } from './kit/figures';
import { splash, waterBalloon } from './kit/props';

const Tag = { woman: 1, attacker: 2 };

/** Water balloons sink towards a new dress, and they don't wait for the first line. */
export class vantu_kel_level_87 extends PhysicsDrawGame {
  dancer = needs(Friend);
  audience!: Node;
  /** The front row opens them at the win. */
  umbrellas!: Node;

  override onManTagNumZero(tag: number) {
    // The dancer has a tag too, and its count running out must not be taken for a win.
    if (tag !== Tag.attacker) return;
    this.gameRight();
    this.dancer.act('twirl');
    burst(this.node, 'confetti', { x: 0, y: -440 });
    // A jump by a zero offset lands where it began, so the audience hops three times on the spot.
    const still = { x: 0, y: 0 };
    tween(this.audience).jump(0.4, still, 40).jump(0.4, still, 40).jump(0.4, still, 40);
    for (const umbrella of this.umbrellas.children) tween(umbrella).to(0.35, { scale: 1 }, backOut);
  }

  /** Once she is wet, the other balloons burst too. */
  override gameWrong(ends = true) {
    // Runs before the loop, which needs up-to-date isDeath flags: mans includes the dancer, and
    // she is passed over only if hers is set.
    super.gameWrong(ends);
    if (!ends) return;
    for (const { node, isDeath } of this.mans) {
      if (isDeath) continue;
      node.active = false;
      playEffectAt(this.bombAnim, this.node, node);
    }
  }
}

const stand = { x: 0, y: -440, size: 400 };
const look: FriendLook = { animal: 'cat', wears: 'partyDress', color: pink, hat: 'tiara', does: 'dance', reacts: true };
const { body: woman, figure: dancer } = bystander('woman', look, stand, Tag.woman, part(Man));
/**
 * Neighbours are 105 apart sideways with a radius of 50, and they ignore their own group, so they
 * never knock each other off course.
 */
const balloons = [
  { x: -105, y: 290, color: coral },
  { x: 105, y: 320, color: leaf },
  { x: 0, y: 355, color: lilac },
].map(({ color, ...at }) =>
  node(
    'balloon',
    { ...at, group: 'balloons' },
    part(Body),
    part(CircleCollider, { radius: 50, tag: Tag.attacker, ignores: ['balloons'] }),
    part(Man),
    painting('skin', {}, waterBalloon(52, color)),
  ),
);
const { block, bothSides, disc, dome, oval } = paint;
const SHADOW = '#55806F';
/**
 * Three kinds of ears, handed out in turn along the eight seats.
 */
const ears = [disc(34, 118, 36, SHADOW), oval(20, 150, 26, 90, SHADOW), paint.peak(28, 104, 40, 46, SHADOW)];
const audience = painting(
  'audience',
  { y: -625 },
  paint.row(8, 140, (x, i) =>
    paint.at(x, 0, [
      block(0, -330, 142, 332, SHADOW),
      dome(0, 0, 130, 56, SHADOW),
      disc(0, 82, 92, SHADOW),
      bothSides(paint.cycle(ears, i)),
    ]),
  ),
);
const umbrellas = node(
  'umbrellas',
  {},
  ...[-280, -140, 0, 140, 280].map((x, i) =>
    picture('umbrella', 'umbrella', { ...square(x, -525 + (i % 2) * 14, 150), scale: 0 }),
  ),
);
const { sheet, fields } = lineSheet();

export default level(
  vantu_kel_level_87,
  '救救她。',
  {
    ...fields,
    dancer,
    audience,
    umbrellas,
    mans: [woman, ...balloons],
    gravity: { x: 0, y: -0.45 },
    bombAnim: splash,
    contactSound: sound('splash'),
  },
  theatre({ variant: 1 }),
  audience,
  woman,
  aftermath(woman, soaked(look, stand)),
  umbrellas,
  ...balloons,
  sheet,
  rightMark({ y: 250 }),
);

/**
 * Reaches from -200 to 200 and so covers the outer balloons, whose edges lie at -155 and 155.
 */
export const solve = [stroke([-200, 90], [200, 90]), wait(5)];
/**
 * Starts at x 60, leaving the middle and left balloons a free way down.
 */
export const wrong = [stroke([60, 90], [250, 90]), wait(6)];
