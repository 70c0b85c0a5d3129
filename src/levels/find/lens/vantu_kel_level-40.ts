/*
 * Sets up a sore-spot case in which the bystander is a rider: `rides` is set, and the koala sits
 * at the saddle without a shadow of its own. The horse has no `ill` pictures. The cure adds a
 * rosette and a plaster, the latter at 142, -190, the point of `sore`.
 */
import { pic, picture } from '#engine';
import { appearsAtEnd } from '#finale';
import { animals, friend } from '#puppet';
import { cream, desert, groundShadow, paint, painting, square } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

const { block, bothSides, disc, edged, line, merged, times } = paint;
const LOG = '#B9794B';

/**
 * The posts span 305 to 345 and come after the rails, whose ends at 320 they hide. The top beam is
 * drawn last and covers the upper ends of the braces.
 */
const ranchGate = painting('gate', {}, [
  edged(bothSides([times(2, i => block(480, -290 + i * 80, 320, 26, LOG, 8)), block(325, -350, 40, 760, LOG, 14)])),
  bothSides(line(LOG, 22, 320, 250, 210, 380)),
  edged(block(0, 366, 740, 42, LOG, 20)),
]);
/**
 * It follows the dust in `scenery`, so the cloud rises behind it.
 */
const cactus = picture('cactus', 'cactus', square(285, -404, 150));
/**
 * `merged` makes one cloud of three discs in the same colour. Scale 0 hides it until the end.
 */
const dust = painting(
  'dust',
  { x: -130, y: -460, scale: 0 },
  merged(disc(-60, 10, 90, cream), disc(0, 36, 130, cream), disc(66, 4, 84, cream)),
  appearsAtEnd(),
);

/** The rocking horse has gone lame at the ranch gate, its cowboy in the saddle. Mended, it rears up. */
export default findSore({
  curedMood: 'laugh',
  scenery: [desert({ variant: 1, time: 'dusk', bare: true }), ranchGate, groundShadow(0, -474, 460), dust, cactus],
  toy: { x: -10, y: -160, angle: -5, scale: 0.98, mirrored: true },
  curedPose: { x: -40, y: -135, angle: 16 },
  body: [picture('body', 'toy-horse')],
  head: { animal: { ...animals.horse, fur: '#E9B16C' }, calm: 'sad', x: -66, y: 78, scale: 1.1 },
  cured: [
    picture('plaster', 'crossed-plaster', square(142, -190, 84)),
    picture('rosette', 'rosette', square(-84, 10, 90)),
  ],
  stuffing: [
    [pic('wood'), 50, -30, 130],
    [pic('carrot'), -80, 0, 100],
  ],
  sore: [pic('wood-crack'), 142, -190, 104],
  lens: { x: -10, y: 296 },
  bystander: friend(
    'bystander',
    { animal: 'koala', wears: 'pyjamas', hat: 'cowboy', feels: 'sad', does: 'sit', looks: 'left', shadow: false },
    { x: 128, y: -4, size: 310 },
  ),
  rides: true,
  ending: { feels: 'happy', does: 'cheer' },
  tick: { x: -230, y: 285 },
});

export const solve = [drag('lens', { to: 'sore' })];
