import { type Color, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { beckoning, coral, cream, ink, paint, pink, stripedAwning, sun, water, white, wood } from '#scenery';
import { easel, LEDGE, STEEL, TIMBER } from './furniture';
import { atLast, still, stuckOn } from './layers';
import { cartons, hydrant, mooringPost, pedestal, steamers, stool, stump, toadstool, wafer } from './perches';
import { raised } from './Stand';
import { blot, heart, inked, pen, scallops, scattered } from './sketching';

// What holds a painting up. The origin is on the floor below its middle; the painter covers all beyond x 130, and the
// right mark comes down around x 20.

const { at, block, bothSides, cycle, darker, disc, dome, line, oval, polygon, row, times } = paint;

/** Somebody at the left end of the stand, who cheers at the win. */
export const guest = (look: FriendLook, x = -205, y = -40, size = 235) =>
  stuckOn(friend('guest', { reacts: true, ...look }, { x, y, size }));

const wheel = (size: number, tyre: Color) => [
  inked(disc(0, 0, size, tyre)),
  inked(disc(0, 0, size * 0.5, cream)),
  disc(0, 0, size * 0.16, ink),
];

export const onEasel = raised('right', 'right', stool, [still(easel)]);

/** The painting is the sail of a stranded dinghy; the tide comes in at the win. */
export const asSail = raised('right', 'right', mooringPost, [
  still(
    inked(line(TIMBER, 22, -30, 100, -30, LEDGE)),
    bothSides(line(ink, 4, 250, LEDGE, 200, 140)),
    at(-20, 0, [
      inked(blot('#E8505B', 'M-250 150Q0 110 250 150Q220 10 130 0L-130 0Q-220 10 -250 150')),
      pen(white, 16, 'M-228 112Q0 76 228 112'),
      inked(pen(wood, 16, 'M-252 152Q0 112 252 152')),
      at(-140, 56, [
        inked(disc(0, 0, 70, white)),
        times(4, i => at(0, 0, block(0, 16, 18, 18, sun), 1, i * 90 + 45)),
        inked(disc(0, 0, 24, '#E8505B')),
      ]),
    ]),
  ),
  atLast(
    -20,
    0,
    [inked(blot(water, `M-250 -10Q-290 4 -260 24${scallops(-260, 240, 24, 7, -12)}Q275 4 230 -10Q-10 -58 -250 -10`))],
    beckoning(0.04, 1.6),
  ),
]);

const iceCream = [
  inked(polygon('#E7A95C', -18, 0, 18, 0, 0, -50)),
  inked(disc(0, 10, 42, pink)),
  inked(disc(0, 42, 38, cream), disc(0, 70, 16, '#E1323C')),
];
const treat = atLast(0, 0, at(23, 52, iceCream, 2.3, -24));
const onCart = raised('left', 'left', wafer, [
  still(
    inked(bothSides(line(white, 12, 170, 150, 170, LEDGE))),
    inked(block(0, 36, 400, 130, '#A8E6D4', 22)),
    row(5, 76, x => block(x, 42, 34, 118, white, 10)),
    inked(block(0, 160, 430, 18, pink, 9)),
    scattered(wheel(96, pink), -70, 30, 120, 30),
    inked(row(3, 84, (x, i) => dome(x - 30, 182, 62, 38, cycle<Color>([sun, '#A9714B', coral], i)))),
  ),
  guest({ animal: 'rabbit', wears: 'sundress', feels: 'sad', hands: 'stand', carries: { paw: treat.spec } }, -215),
]);
/** The rabbit is served at the win. */
export const onIceCreamCart = { ...onCart, pieces: [treat] };

const shrub = inked(disc(-44, 24, 70, '#7CC46A'), disc(0, 40, 92, '#7CC46A'), disc(46, 22, 66, '#7CC46A'));
/** A hiker can't find his way by the trail map. */
export const asTrailMap = raised('right', 'left', stump, [
  still(
    inked(line(TIMBER, 16, -150, 40, 150, 210), line(TIMBER, 16, 150, 40, -150, 210)),
    inked(bothSides(block(150, 0, 40, LEDGE, darker(TIMBER, 0.15), 8))),
    at(60, -6, shrub),
  ),
  guest({ animal: 'hedgehog', wears: 'checkedShirt', back: 'rucksack', feels: 'dizzy', holds: pic('compass') }),
]);

/** Three removal men hold the painting up, and have done for some time. */
const porters = (['hippo', 'koala', 'monkey'] as const).map((animal, i) =>
  guest({ animal, wears: 'dungarees', hands: 'raise', feels: 'sweat', does: 'tremble' }, -210 + i * 135, -8, 258),
);
export const onPorters = raised('left', 'right', cartons, porters);

const stanchion = [inked(line(sun, 12, 0, 0, 0, 130), dome(0, -4, 64, 20, sun), disc(0, 142, 30, sun))];
/** It hangs on a gallery wall, before a critic. */
export const inGallery = raised('left', 'left', pedestal, [
  still(
    inked(block(-10, 186, 130, 36, sun, 6)),
    line(ink, 4, -54, 204, 34, 204),
    inked(pen('#D9454F', 12, 'M-130 126Q-10 30 110 126', 'M110 126Q200 50 290 126')),
    scattered(stanchion, -130, 0, 110, 0, 290, 0),
  ),
  guest({ animal: 'owl', wears: 'gentleman', accessory: 'monocle', feels: 'cross' }, -210, -44, 225),
  atLast(-140, 190, heart),
]);

/** The painting is the sign on the roof of a snack van, which serves what it shows. */
export const snackVan = (burger: paint.Art) =>
  raised('right', 'right', hydrant, [
    still(
      inked(bothSides(line(STEEL, 12, 110, 200, 110, LEDGE))),
      inked(blot(sun, 'M230 20L230 190Q230 216 204 216L-170 216Q-196 216 -208 190L-236 124Q-276 116 -276 80L-276 20')),
      block(-23, 44, 502, 18, '#E8505B'),
      inked(polygon('#DCF1F8', -212, 126, -186, 192, -136, 192, -136, 126)),
      inked(block(10, 92, 230, 100, '#7A5238', 8)),
      inked(block(16, 96, 22, 44, '#E8505B', 8), block(48, 96, 22, 44, sun, 8)),
      inked(block(10, 84, 256, 12, cream, 6)),
      at(10, 208, stripedAwning('#E8505B', 250, 44)),
      inked(disc(-264, 88, 22, white)),
      scattered(wheel(84, '#5E5560'), -180, 16, 100, 16),
    ),
    atLast(-48, 134, at(0, 0, burger, 0.17)),
  ]);

const lantern = [line(ink, 4, 0, 0, 0, 60), inked(oval(0, 0, 70, 60, '#E8505B')), inked(block(0, -38, 26, 8, sun))];
/** The painting is the menu over a noodle bar. Its customer has lost his appetite until he is served what it shows. */
export const noodleBar = (bowl: paint.Art) =>
  raised('right', 'left', steamers, [
    still(
      inked(bothSides(line('#C93A3A', 20, 250, 100, 250, LEDGE))),
      inked(block(0, 0, 520, 104, '#D9C07A')),
      row(13, 39, x => line('#B99A52', 4, x, 4, x, 100)),
      inked(block(0, 100, 560, 20, '#7A5238', 8)),
      at(80, 186, lantern),
    ),
    guest({ animal: 'tiger', wears: 'tracksuit', hands: 'chopsticks', feels: 'sick' }),
    atLast(-90, 172, at(0, 0, bowl, 0.22)),
  ]);

const POND: Color = '#8FD3EE';
const bulrush = (height: number) => [
  inked(line('#6DB33A', 7, 0, 0, 0, height)),
  inked(block(0, height - 64, 22, 56, '#8A5A3A', 11)),
];
const lilyPad = inked(oval(0, 0, 110, 30, '#7CC46A'));
/** The painting stands on stilts in a pond, whose lilies open at the win. */
export const inPond = raised('left', 'left', toadstool, [
  still(
    inked(oval(0, 10, 540, 130, POND)),
    bothSides([oval(130, 30, 70, 18, white), inked(block(130, 30, 30, LEDGE - 30, TIMBER, 6))]),
    inked(block(0, LEDGE - 22, 470, 22, wood, 8)),
    at(-236, 10, bulrush(190), 1, 6),
    at(-204, 16, bulrush(150), 1, -8),
    scattered(lilyPad, -110, -6, -20, 40),
    at(190, -44, lilyPad, 1.4),
  ),
  ...[
    [-110, 0],
    [-20, 46],
  ].map(([x, y]) =>
    atLast(
      x!,
      y!,
      times(5, i => at(0, 0, inked(oval(0, 24, 22, 48, pink)), 1, (i - 2) * 32)),
    ),
  ),
]);
