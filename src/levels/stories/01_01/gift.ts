/*
 * Supplies the wrapped cake, the paper to be wiped off it and what follows: the cake's flight and
 * the crumbs it leaves. The large paper lies over the gift card at the same height, and a smaller
 * one starts inactive. The flight is a clip on the cake itself, inside a node that can be placed
 * freely.
 */
import { ClipPlayer, clip, cubicIn, node, part, picture, quintOut, shape, track } from '#engine';
import { coral, ink, square, sun } from '#scenery';
import { card } from '#story';
import { wipeLayer } from '#wipe';
import { crumb } from '../sets/props';

/**
 * Both ribbons take 12% of the width, so they are equally thick on paper that isn't square: 50.4
 * px at width 420.
 */
const paper = (name: string, width: number, height: number) =>
  shape(
    name,
    { width, height },
    { fill: coral, line: ink, radius: 20 },
    shape('ribbon', { width: width * 0.12, height }, { fill: sun, line: ink }),
    shape('ribbon across', { width, height: width * 0.12 }, { fill: sun, line: ink }),
  );
/** Low enough to leave the faces free. */
export const GIFT_Y = -320;
export const giftCard = card({ y: GIFT_Y, width: 480, height: 380 }, picture('gift', 'shortcake', square(0, 0, 280)));
/**
 * 420 by 320 covers the 280 px cake but leaves the card's edge showing.
 */
export const daubMask = wipeLayer('daubMask', paper('paper', 420, 320), {}, { y: GIFT_Y });
export const boxDaub = wipeLayer('boxDaub', paper('small paper', 172, 140), {}, { x: -158, y: -206, active: false });
/** The cake flies to Fibs in a high arc. */
const flight = clip('flight', {
  seconds: 0.6,
  tracks: [
    track('', {
      x: [
        [0, 0],
        [0.6, 520],
      ],
      y: [
        [0, 0],
        [0.3, 330, quintOut],
        [0.6, 150, cubicIn],
      ],
      angle: [
        [0, 0],
        [0.6, -360],
      ],
      opacity: [
        [0.58, 255],
        [0.6, 0],
      ],
    }),
  ],
});
/**
 * The clip writes x and y from 0, counted from the parent, so dangao's place is where the flight
 * starts. The cake turns once and vanishes in the last 0.02 s.
 */
const flyingCake = picture('cake', 'shortcake', square(0, 0, 150), part(ClipPlayer, { clips: [flight] }));
/**
 * Invisible at first, or the cake would be seen before it flies.
 */
export const dangao = node('dangao', { opacity: 0 }, flyingCake);

/** The crumbs on Fibs and Swipe. */
export const crumbs = node(
  'crumbs',
  { active: false },
  ...[
    [216, -84],
    [270, -96],
    [205, -160],
    [272, -190],
    [236, -216],
    [98, -318],
    [44, -262],
    [-4, -330],
    [36, -356],
  ].map(([x, y]) => crumb(x!, y!, 26, '#FFE08A')),
);
