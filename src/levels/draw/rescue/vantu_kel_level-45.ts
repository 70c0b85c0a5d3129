/*
 * Drops five tomatoes from a net over a man in white, whom a drawn roof has to shelter. ManRescue
 * runs the rescue itself; this class adds the sauce splashes, the opening of the net and the
 * cheerful end. The sensor-like floor lies inside the painted pots, so fruit disappears there
 * instead of piling up.
 */
import { audio, burst, type Node, needs, node, part, pic, picture, sound, tween } from '#engine';
import { rightMark } from '#level';
import { Man, PhysicsContact } from '#lines';
import { Body, CircleCollider } from '#physics';
import type { FriendLook } from '#puppet';
import { ink, leaf, paint, painting, square, street } from '#scenery';
import { stroke, wait } from '#solving';
import { aftermath, barrier, bystander, dazed, floorAt } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';

const SAUCE = '#F0483E';

/** A white suit under a net full of tomatoes. What rolls off the umbrella drops into the pots. */
export class vantu_kel_level_45 extends ManRescue {
  net!: Node;
  floor = needs(PhysicsContact);

  override start() {
    // The tag isn't looked at: whatever touches this floor goes inactive. The splash uses
    // node.position in this.node, which fits because the tomatoes are direct children of the
    // level.
    this.floor.onBeginContact = (_contact, _own, { node }) => {
      node.active = false;
      audio.effect(sound('water-plop'));
      burst(this.node, 'water', node.position, { amount: 14, startColor: SAUCE, endColor: SAUCE });
    };
  }

  protected override onRelease() {
    super.onRelease();
    // Only the picture is stretched and faded. The net has no collider, so it neither holds the
    // tomatoes nor stands in their way.
    tween(this.net).to(0.25, { scaleY: 1.6, opacity: 0 });
  }

  protected celebrate() {
    // a white suit needs only a hat to be a cook's
    this.figure.wear({ hat: 'chef' }).hold(pic('spaghetti')).feel('yum').act('stand');
    burst(this.node, 'stars', { x: stand.x, y: FLOOR + stand.size });
  }
}

const { arc, at, block, bothSides, curve, line, outlined, oval, row, shade, star, times } = paint;
const FLOOR = -430;
const stand = { x: 0, y: FLOOR, size: 380 };
const look: FriendLook = { animal: 'hippo', wears: 'whiteSuit', feels: 'whistle' };
const { body: man, figure } = bystander('man', look, stand, 1, part(Man));

/**
 * Each pair of centres is more than 84 apart, twice the radius; the closest two are about 86.
 * Overlapping circles would be pushed apart by the physics as soon as they are let go.
 */
const tomatoes = [
  [-96, 280],
  [-2, 250],
  [94, 282],
  [-46, 352],
  [46, 354],
].map(([x, y]) =>
  node(
    'tomato',
    { x, y },
    part(Body),
    part(CircleCollider, { radius: 42, bounce: 0.2, tag: 3 }),
    picture('fruit', 'tomato', square(0, 2, 100)),
  ),
);
/**
 * The first set of half ellipses changes in width from 22 to 182, the second in depth from 50 to
 * 142; crossed, they make the meshes inside the 188 by 196 rim.
 */
const net = painting('net', { y: 385 }, [
  times(5, i => curve('#FFF6E3', 4, arc(0, 0, 22 + i * 40, 194, 180, 360))),
  times(3, i => curve('#FFF6E3', 4, arc(0, 0, 186, 50 + i * 46, 180, 360))),
  curve(ink, 6, arc(0, 0, 188, 196, 180, 360)),
]);
/**
 * The two inner points are the ends of the net's rim, so both have to move together.
 */
const rope = painting('rope', {}, line(ink, 6, -600, 440, -188, 385, 188, 385, 600, 440));
const pot = [
  shade(220),
  outlined(bothSides(block(98, 84, 40, 20, '#8794A3', 8)), block(0, 0, 180, 130, '#B9C5D1', 20)),
  outlined(oval(0, 130, 190, 36, SAUCE)),
  row(3, 44, x => oval(x, 132, 18, 8, '#FF9C8F')),
];
/**
 * 70 above the ground on which the man stands, at y -360. A tomato of radius 42 touches it with
 * its centre at -318, close to the sauce at -310, so it seems to sink in.
 */
const floor = floorAt(FLOOR + 70, {}, part(PhysicsContact));
const slice = [outlined(oval(0, 0, 96, 96, SAUCE)), times(6, i => at(0, 0, oval(0, 24, 14, 24, '#FFD9A0'), 1, i * 60))];
const stains = [
  outlined(oval(0, 505, 150, 80, SAUCE), star(0, 545, 70, leaf)),
  at(40, 170, slice),
  at(-55, 95, slice, 0.7),
];

/**
 * The first tomato serves as the stone, the others follow as moreStones.
 */
export default manLevel(
  vantu_kel_level_45,
  '救救他！',
  { man, figure, net, floor, stone: tomatoes[0]!, moreStones: tomatoes.slice(1), watchAt: { x: 300, y: 300 } },
  street({ variant: 9 }),
  floor,
  ...[-410, 410].map(x => barrier('wall', { x, width: 80, height: 1400 })),
  man,
  aftermath(man, dazed(look, stand, stains)),
  ...tomatoes,
  net,
  rope,
  painting('pots', {}, bothSides(at(255, FLOOR - 10, pot))),
  rightMark({ y: 250 }),
);

/**
 * A roof over the man whose ends at x -200 and 200 lie above the pots, which stand at -255 and
 * 255.
 */
export const solve = [stroke([-200, 10], [-110, 90], [0, 120], [110, 90], [200, 10]), wait(5)];
/**
 * Begins at x 150, while the tomatoes hang between -96 and 94, so they fall past it.
 */
export const wrong = [stroke([150, 100], [320, 100]), wait(2)];
