/*
 * Sets up a sore-spot case with the robot upside down at -180 degrees; the cure turns it to 0 and
 * brings it down from 14 to -135. The hoist comes last in `scenery`, over the lift, and both are
 * drawn from the constants that also place the figures.
 */
import { pic, picture } from '#engine';
import { friend } from '#puppet';
import { beckoning, coral, groundShadow, ink, paint, painting, square, sun, workshop } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { robotHead } from './kit/toyHeads';

const { at, block, bothSides, disc, dome, line, outlined, row, shade, times } = paint;
const STEEL = '#8E9AB2';
/**
 * `HOIST` is the x of the magnet, of the robot in both poses and of its shadow. `LIFT` is the x of
 * the lift and its passenger, and `PLATFORM` the height at which the hedgehog stands.
 */
const [HOIST, LIFT, PLATFORM] = [-115, 245, 40];

/**
 * The plate reaches from 332 to 356 and covers the flat lower edge of the dome at 352.
 */
const hoist = painting('hoist', {}, [
  outlined(block(0, 388, 1300, 30, sun)),
  row(21, 60, x => line(ink, 9, x - 8, 394, x + 8, 412)),
  outlined(dome(HOIST, 352, 290, 52, coral), block(HOIST, 332, 310, 24, '#DDE4EE', 8)),
]);
/**
 * The step of 74 is also the height of a cross, so they join up: -200 to -126, -126 to -52, -52 to
 * 22. The platform, from 18 to 44, hides the last ends. The crosses do not follow `PLATFORM`, so a
 * higher one needs more of them.
 */
const scissorLift = painting('lift', { x: LIFT }, [
  at(0, -250, shade(240)),
  outlined(times(3, i => bothSides(line(STEEL, 14, -70, -200 + i * 74, 70, -126 + i * 74)))),
  outlined(block(0, PLATFORM - 22, 210, 26, sun, 8), block(0, -232, 200, 40, sun, 10)),
  outlined(bothSides(disc(66, -232, 44, '#5E5768'))),
]);

/** The robot hangs by its feet from the workshop's magnet: a screw is loose in its knee. Its engine is a hamster. */
export default findSore({
  curedMood: 'amazed',
  scenery: [
    workshop({ variant: 1, tone: 'peach', bare: true, horizon: -170 }),
    groundShadow(HOIST, -450, 380),
    scissorLift,
    hoist,
  ],
  toy: { x: HOIST, y: 14, angle: -180, scale: 0.98 },
  curedPose: { x: HOIST, y: -135, angle: 0 },
  body: [picture('body', 'toy-robot')],
  head: { animal: robotHead, calm: 'sick', y: 108, scale: 1.1 },
  ill: [picture('smoke', 'dashing-away', { ...square(196, 120, 100), angle: 30 }, beckoning())],
  cured: [
    picture('plaster', 'crossed-plaster', square(70, -218, 84)),
    picture('engine', 'hamster', square(0, -2, 100), beckoning(0.1, 0.6)),
  ],
  stuffing: [
    [pic('hamster'), 0, -4, 120],
    [pic('gear'), 70, -70, 80],
    [pic('battery'), -70, -200, 80],
  ],
  sore: [pic('nut-and-bolt'), 70, -218, 100],
  lens: { x: 215, y: -362 },
  bystander: friend(
    'bystander',
    { animal: 'hedgehog', wears: 'builder', holds: pic('wrench'), looks: 'left' },
    { x: LIFT, y: PLATFORM, size: 290 },
  ),
  ending: { feels: 'proud', does: 'dance' },
  tick: { x: 235, y: -370 },
});

export const solve = [drag('lens', { to: 'sore' })];
