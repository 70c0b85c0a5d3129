/*
 * Sets up a sore-spot case in layers: rainbow and flood lie behind the crocodile, the paper boat
 * with its own water in front. The cure swaps the raised paw for a lowered one and puts a healthy
 * tooth at 96, 104, where `sore` has the aching one. At the end the rainbow grows out of the
 * flood.
 */
import { type Color, pic, picture } from '#engine';
import { appearsAtEnd } from '#finale';
import { animals, drawn, friend, inked, stroke } from '#puppet';
import { beckoning, coral, ink, leaf, paint, painting, papered, square, sun, water, white } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

const { arc, block, bothSides, curve, dome, line, outlined, polygon, row, times } = paint;
/**
 * The height of the boat's rim, on which the duck stands too. The printed lines on the hull have
 * fixed heights and do not follow it.
 */
const GUNWALE = -180;

/**
 * The crests are 104 wide at a step of 100 and start 1 below the surface, so no gaps show between
 * them or above the block.
 */
const waves = (y: number, color: Color) => [
  block(0, y - 700, 1300, 700, color),
  row(13, 100, x => dome(x, y - 1, 104, 26, color)),
];
const flood = painting('flood', {}, waves(-230, '#A5DDF3'));
/**
 * The water is drawn last and hides the keel: the hull goes down to -500, the surface lies at
 * -486. The printed lines shorten by 17 at each end per step, which keeps them about 10 inside the
 * slanting sides.
 */
const paperBoat = painting('paper boat', {}, [
  outlined(polygon(white, -364, GUNWALE, 364, GUNWALE, 270, -500, -270, -500)),
  times(4, i => line('#CFE3F2', 4, i * 17 - 336, -240 - i * 58, 336 - i * 17, -240 - i * 58)),
  bothSides(line('#C9BFB4', 5, 352, GUNWALE - 8, 0, -470)),
  waves(-486, water),
]);
const healthyTooth = drawn('healthy tooth', [0, 0, 90, 100], () =>
  [
    inked(
      'M45 20C60 8 82 14 80 40C78 60 70 66 68 84C66 98 56 98 54 84C52 66 38 66 36 84C34 98 24 98 22 84C20 66 12 60 10 40C8 14 30 8 45 20Z',
      '#fff',
      5,
    ),
    stroke('M29 38Q33 31 37 38M53 38Q57 31 61 38M34 48Q45 60 56 48', ink, 4),
  ].join(''),
);
/**
 * The radii shrink by 25 and the bands are 26 thick, so neighbours overlap by 1. The feet end at
 * -260 + 40 = -220, among the crests of the flood, which is drawn over them.
 */
const rainbow = painting(
  'rainbow',
  { y: 40, scale: 0 },
  [coral, sun, leaf, water].map((color, i) => curve(color, 26, arc(0, -260, 440 - i * 25, 620 - i * 25, 0, 180))),
  appearsAtEnd(),
);

/** The plush crocodile has wept the room full and sits in a paper boat: its smallest tooth hurts. */
export default findSore({
  curedMood: 'laugh',
  scenery: [papered({ variant: 0, tone: 'butter' }), rainbow, flood],
  foreground: [paperBoat],
  toy: { x: 40, y: -84, angle: 0, scale: 1.2, mirrored: true },
  curedPose: { x: 40, y: -60, angle: -4 },
  body: [picture('body', 'toy-crocodile')],
  head: { animal: animals.crocodile, calm: 'cry', y: 50, scale: 1.3 },
  ill: [picture('arm', 'crocodile-paw-up'), picture('cloth', 'head-cloth', { y: 196, scale: 1.15 })],
  cured: [
    picture('arm', 'crocodile-paw-down'),
    picture('tooth', healthyTooth, square(96, 104, 96), beckoning(0.1, 0.6)),
    picture('shine', 'sparkles', square(166, 160, 80), beckoning(0.2, 0.6)),
  ],
  stuffing: [
    [pic('fish'), 0, -90, 130],
    [pic('alarm-clock'), -30, -200, 100],
    [pic('cloud'), -150, -60, 80],
  ],
  sore: [pic('sore-tooth'), 96, 104, 92],
  lens: { x: 90, y: -336 },
  bystander: friend(
    'bystander',
    { animal: 'duck', wears: 'doctor', holds: pic('toothbrush'), shadow: false },
    { x: -285, y: GUNWALE, size: 280 },
  ),
  ending: { feels: 'proud', does: 'bow' },
  tick: { x: 0, y: -350 },
});

export const solve = [drag('lens', { to: 'sore' })];
