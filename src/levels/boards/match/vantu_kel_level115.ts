/*
 * Sets up a matching board of four pairs: half a fruit or vegetable, and a figure that has put the
 * other half to use. The first card of each match lies on the chopping board and the second on a
 * tile, as ordered in `frames`. Shapes are built once and used again in the `together` scenes, so
 * a change to `slug`, `snowman`, `slice` or a half shows in several places. Each half is a rounded
 * back with an oval cut face painted over its open end.
 */
import { node, pic } from '#engine';
import type { FriendLook } from '#puppet';
import { coral, ink, kitchen, leaf, paint, painting, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { bust, plate, thing, tile } from './cards';
import { RACK, rack, shelves } from './racks';

/**
 * `at` moves a shape to a point, then takes an optional scale and angle. `bothSides` adds the
 * mirror image across x = 0, so it matters whether a shape is moved before or after mirroring.
 */
const { arc, at, block, bothSides, disc, dome, edged, inked, line, merged, outlined, oval, polygon, row, times } =
  paint;

/**
 * The handle spans x from -108 to -52 and the board starts at -85, so they overlap and merge into
 * one outline.
 */
const choppingBoard = [
  inked(merged(block(0, -90, 170, 180, '#F2CF9B', 26), block(-80, -24, 56, 48, '#F2CF9B', 22))),
  [-50, -8, 44].map(y => line('#E3B77C', 5, -60, y, 60, y + 4)),
];
const RED = '#E9444B';
const CREAM = '#FFF1C9';
/**
 * Its foot is at the origin, so `at` can plant it on both the apple half and the snail's house.
 */
const twig = [line(ink, 9, 0, 0, 4, 22), outlined(at(4, 12, oval(20, 0, 40, 19, leaf), 1, 24))];
/**
 * The cut face is 128 high, twice the skin's radius of 64, so the edges meet. The pips are
 * mirrored first and moved by 14 afterwards, which puts them at 6 and 22, either side of the
 * face's middle.
 */
const appleHalf = [
  at(6, 54, twig),
  outlined({ color: RED, points: arc(14, -8, 74, 64, 90, 270) }),
  outlined(oval(14, -8, 66, 128, RED)),
  oval(14, -8, 50, 110, CREAM),
  at(14, -8, bothSides(oval(8, 0, 9, 18, '#8A5A3C'))),
];
/** It crawls to the right, and its house is missing. */
const slug = [
  [52, 76].map(x => [line(ink, 9, 62, -20, x, 14), outlined(disc(x, 16, 15, white)), disc(x + 2, 16, 7, ink)]),
  inked(merged(block(0, -76, 152, 26, '#FFCF7D', 13), block(62, -76, 32, 62, '#FFCF7D', 16))),
  line(ink, 4, 66, -38, 76, -36),
];
/**
 * The house goes over the whole slug, so the slug can also appear without it. The twig is painted
 * before the dome: its foot at 36 disappears behind the dome's top at -54 + 96 = 42.
 */
const snail = [
  slug,
  at(-14, 36, twig),
  outlined(dome(-12, -54, 126, 96, RED)),
  outlined(block(-12, -60, 126, 13, CREAM, 6)),
  outlined(block(-12, -28, 30, 30, '#FFE27A', 5)),
  [line(ink, 4, -12, -28, -12, 2), line(ink, 4, -27, -13, 3, -13)],
];

const ORANGE = '#FF8A2B';
/**
 * The arc runs from the top round the left to the bottom, so the lower corner has to follow before
 * the upper one, or the outline would cross itself. The corners at 32 and -32 match the cut face's
 * height of 64.
 */
const carrotHalf = [
  outlined([-24, 0, 24].map(angle => at(-34, 0, oval(-30, 0, 62, 26, leaf), 1, angle))),
  outlined({ color: ORANGE, points: [...arc(-16, 0, 26, 42, 90, 270), { x: 38, y: -32 }, { x: 38, y: 32 }] }),
  outlined(oval(38, 0, 30, 64, '#FFB36B')),
  oval(38, 0, 14, 34, '#FFD9A8'),
];
/**
 * The mouth is a parabola of five dots: for i from 0 to 4 the heights are -48, -57, -60, -57 and
 * -48, a smile.
 */
const snowman = [
  outlined(disc(0, -22, 124, white)),
  bothSides(disc(24, 2, 15, ink)),
  times(5, i => disc(-30 + i * 15, -60 + 3 * (i - 2) ** 2, 9, ink)),
  outlined(polygon(ORANGE, -6, -6, -6, -36, 76, -20)),
];
/**
 * Kept apart from the snowman because only the card wears it; in the joined scene the carrot half
 * stands there instead. The brim at 24 overlaps the head, whose top is at 40.
 */
const bucket = outlined(polygon('#6F9CC9', -46, 30, 46, 30, 34, 88, -34, 88), block(0, 24, 108, 14, '#6F9CC9', 7));

const RIND = '#4E9A3B';
const FLESH = '#DDF2B4';
/**
 * Each seed is set 14 from the middle and then turned by a multiple of 60 degrees. At 66 px
 * across, slices overlap by 14 in the joined scene's row, where they are 52 apart.
 */
const slice = [
  outlined(disc(0, 0, 66, RIND)),
  disc(0, 0, 52, FLESH),
  times(6, i => at(0, 0, oval(14, 0, 11, 5, '#9CCB6A'), 1, i * 60)),
];
/**
 * Disc, block and cut face are all 68 high, so the rounded end runs into the straight part without
 * a step.
 */
const cucumberHalf = [
  inked(merged(disc(-44, 0, 68, RIND), block(-6, -34, 80, 68, RIND))),
  [-50, -25, 0].map((x, i) => disc(x, i % 2 ? -12 : 15, 9, '#8CC96B')),
  at(36, 0, [outlined(oval(0, 0, 40, 68, RIND)), oval(0, 0, 28, 54, FLESH)]),
  [-14, 0, 14].map(y => oval(36, y, 5, 9, '#9CCB6A')),
];

const MELON = '#2F8F5B';
const stripe = '#8FD08A';
/**
 * The stripes begin further in the further they are from the middle, at -48 for y = 0 and about
 * -34 for y = 34, to follow the round back. Their right ends at x = 4 are hidden by the cut face,
 * which must come after them.
 */
const melonHalf = [
  outlined({ color: MELON, points: arc(14, 0, 78, 72, 90, 270) }),
  [-34, 0, 34].map(y => line(stripe, 8, -48 + Math.abs(y) * 0.4, y, 4, y * 1.25)),
  outlined(oval(14, 0, 62, 144, '#E6F5C9')),
  oval(14, 0, 46, 124, '#F25560'),
  times(4, i => oval(i % 2 ? 6 : 20, 36 - i * 24, 6, 11, ink)),
];
/**
 * Shares its two greens with the melon half, which is what links the two cards. The outer stripes
 * lean inwards and stop lower, from 70 to 49 across and at 89 instead of 124, to stay on the dome.
 */
const helmet = [
  outlined(dome(0, 0, 250, 150, MELON)),
  row(3, 70, x => line(stripe, 14, x, 14, x * 0.7, 124 - Math.abs(x) * 0.5)),
  outlined(block(0, -10, 262, 22, '#E6F5C9', 11)),
];

/**
 * A function because the look is used on the card and in the joined scene; each call builds a new
 * painting. The slices are centred at 40 either side of the middle.
 */
const bather = (): FriendLook => ({
  animal: 'cat',
  wears: 'bathrobe',
  feels: 'happy',
  carries: { face: painting('slices', {}, bothSides(at(40, 0, slice))) },
});
const knight = (): FriendLook => ({
  animal: 'chick',
  wears: 'tshirt',
  color: coral,
  feels: 'proud',
  carries: { head: painting('helmet', { y: -36 }, helmet) },
});

/**
 * The inner panel ends at 12 + RACK - 12 = RACK, leaving 12 of white above it. The shelves are
 * given its width, 208, so these two numbers belong together.
 */
const fridge = [
  edged(block(0, 0, 236, RACK + 12, white, 26), block(0, 12, 208, RACK - 12, '#D5EFFB', 16)),
  shelves('#A9DAF5', 208),
];
/**
 * Here the shelves are wider than the cabinet, 236 against 226, and stick out 5 on each side.
 */
const dresser = [
  edged(block(0, 0, 226, RACK, '#C9705F', 8), dome(0, RACK, 226, 30, '#C9705F')),
  shelves('#F2A08C', 236),
];

/** The cook has been too quick with the knife. The other halves have found something better to do. */
export default matchingBoard({
  backdrop: kitchen({ variant: 2, tone: 'mint' }),
  props: [rack('left', fridge), rack('right', dresser)],
  advice: '切太快了，另一半都去哪儿了？',
  frames: [choppingBoard, tile('#F7C66B', '#DDF1FA')],
  medallion: plate(coral),
  host: {
    animal: 'raccoon',
    wears: 'apron',
    color: leaf,
    hat: 'chef',
    holds: pic('kitchen-knife'),
    feels: 'whistle',
    encore: { feels: 'blush', does: 'stand', holds: pic('adhesive-bandage') },
  },
  matches: [
    {
      protest: '有人搬进来住了！',
      cards: [painting('apple', {}, appleHalf), painting('snail', {}, snail)],
      together: [
        painting('slug', { y: -10 }, slug),
        node(
          'apple',
          { x: -14, y: 0 },
          swaying(4, 1.2),
          thing(pic('red-apple'), 150),
          thing(pic('adhesive-bandage'), 78, { y: -14, angle: -30 }),
        ),
      ],
    },
    {
      protest: '有人拿我当鼻子！',
      cards: [painting('carrot', {}, carrotHalf), painting('snowman', {}, [snowman, bucket])],
      together: [
        painting('snowman', { y: -24, scale: 1.1 }, snowman),
        painting('carrot', { y: 62, angle: -90, scale: 0.75 }, carrotHalf),
      ],
    },
    {
      protest: '有人拿我敷眼睛！',
      cards: [painting('cucumber', {}, cucumberHalf), bust(bather())],
      together: [
        bust(bather()),
        painting(
          'slices',
          { y: -82 },
          row(4, 52, x => at(x, 0, slice)),
        ),
      ],
    },
    {
      protest: '有人拿我当帽子！',
      cards: [painting('melon', {}, melonHalf), bust(knight(), 0, 26)],
      together: [bust(knight()), painting('bowl', { y: -66, angle: 90, scale: 1.25 }, melonHalf)],
    },
  ],
});

/**
 * The 4 must equal the number of `matches`, as in `wrong`.
 */
export const solve = linkPairs(4);
export const wrong = crossPairs(4);
