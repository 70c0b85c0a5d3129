/*
 * Sets a runner in a hollow between a slope and a wall, with a ball of wool at the top of the
 * slope. The class adds just the scene of a win; how the attempt is decided is left to the parent
 * class. The same look and position serve the runner and his tangled double, so one can stand in
 * for the other without a jump.
 */
import { burst, node, part } from '#engine';
import { rightMark } from '#level';
import { groundUnder, lands, Man, restingOn, terrain } from '#lines';
import { Body, CircleCollider } from '#physics';
import type { FriendLook } from '#puppet';
import { desert, ink, paint, painting, pink } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { aftermath, bystander, dazed } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';

/** An explorer runs on the spot in a dead end, and the boulder behind him is made of wool. */
export class vantu_kel_level_56 extends ManRescue {
  protected celebrate() {
    // The ball comes from the left, so he turns to face it.
    this.figure.wear({ wears: 'jumper', color: pink, hat: 'beanie', hatColor: pink }).turn('left').cheer();
    burst(this.node, 'stars', this.man.node.position);
  }
}

const { arc, at, curve, disc, line, times } = paint;
const FLOOR = -400;
/**
 * Drops 490 over 460 to the flat floor at x 40, then climbs a steep wall from x 335, which closes
 * the way out.
 */
const SURFACE = `-420,90 40,${FLOOR} 335,${FLOOR} 345,-20 400,0`;
const RADIUS = 120;
const THREAD = '#D9628A';
const stand = { x: 230, y: FLOOR, size: 330 };
const look: FriendLook = { animal: 'mouse', wears: 'trench', hat: 'cowboy', does: 'run', feels: 'sweat' };
const { body: man, figure } = bystander('man', look, stand, 1, part(Man));

/** Parallel threads across the ball, between two distances from its centre. */
const winding = (from: number, count: number) =>
  times(count, i => {
    const y = from + i * 19;
    // Half the chord at height y in a circle 8 smaller than the ball: 112 at y 0, about 59 at y
    // 95. Heights beyond 112 would give the root of a negative number.
    const half = Math.sqrt((RADIUS - 8) ** 2 - y ** 2);
    return line(THREAD, 5, -half, y, -half / 2, y + 5, half / 2, y + 5, half, y);
  });
const stone = node(
  'wool',
  restingOn(SURFACE, -320, RADIUS),
  part(Body),
  part(CircleCollider, { radius: RADIUS, tag: 3 }),
  painting('ball', {}, [
    disc(0, 0, 2 * RADIUS, pink),
    at(0, 0, winding(-95, 11), 1, 80),
    paint.block(0, -42, 2 * RADIUS - 18, 84, '#FFB7C9', 14),
    winding(-40, 5),
    curve(ink, 6, arc(0, 0, RADIUS, RADIUS, 0, 360)),
  ]),
);
const tangle = times(5, i => at(0, 90 + i * 48, curve(THREAD, 12, arc(0, 0, 125, 34, 160, 380)), 1, i % 2 ? 12 : -12));

export default manLevel(
  vantu_kel_level_56,
  '快跑！',
  { man, figure, stone, watchAt: { x: -300 } },
  desert({ variant: 0, horizon: -180 }),
  terrain(groundUnder(SURFACE), lands.canyon),
  man,
  stone,
  aftermath(man, dazed(look, stand, tangle)),
  rightMark({ x: 130, y: 170 }),
);

export const exceptions: Exceptions = { shortDragWins: 'A dash on the slope holds the wool.' };
/**
 * An upright line between the foot of the slope at x 40 and the runner at x 230.
 */
export const solve = [stroke([70, -390], [70, -80]), wait(5)];
export const wrong = [stroke([100, 150], [300, 150]), wait(3)];
