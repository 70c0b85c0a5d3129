/*
 * Builds a board of four pairs, crops asleep in crates on the left and the dishes they dream of on
 * the right. A call of career makes a whole match from one crop and one dish, so both cards and
 * the winning picture use the same icons. The host makes the winning pictures hang on cloud
 * medallions, and the surprise is layered behind it.
 */
import { appears, hops, vanishes } from '#artwork';
import { type Color, node, type Picture, pic } from '#engine';
import { beckoning, breathing, coral, farm, ink, paint, painting, sun, swaying, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, shelves, uprights } from './racks';

const { at, block, bothSides, disc, edged, inked, line, merged, outlined, oval, peak, star, times } = paint;

/**
 * The front board ends at -98 + 38 = -60, and a crop of 124 at y 4 reaches down to -58, so it
 * seems to stand on the board.
 */
const crate = [
  outlined(block(0, -92, 180, 170, '#C98F5A', 10)),
  block(0, -80, 156, 146, '#F7E3B5', 6),
  outlined(block(0, -98, 196, 38, wood, 6)),
  bothSides(disc(80, -79, 8, ink)),
];
/**
 * Seven puffs reach 56 + 41 = 97 from the middle, about half of CARD, and the oval fills the hole
 * between them. Merging comes before inking, so the outline follows the joined shape.
 */
const cloud = (color: Color) =>
  inked(
    merged(
      oval(0, 0, 160, 150, color),
      times(7, i => at(0, 0, disc(56, 0, 82, color), 1, (i * 360) / 7)),
    ),
  );
/**
 * The two bubbles trail off to the lower left, towards the column of sleepers, and the cloud is
 * painted over them.
 */
const dream = [outlined(disc(-92, -82, 28, white), disc(-118, -98, 16, white)), cloud(white)];

/**
 * In the winning picture crop and dish share one spot and the same 0.5, so one gives way to the
 * other.
 */
const career = (crop: Picture, dish: Picture) => ({
  cards: [
    [thing(crop, 124, { y: 4 }, breathing()), thing(pic('zzz'), 56, { x: 66, y: 72 }, swaying(10))],
    thing(dish, 128, {}, swaying(4, 3)),
  ],
  together: [
    thing(crop, 170, {}, vanishes(0.5)),
    thing(dish, 200, {}, appears(0.5)),
    thing(pic('sparkles'), 70, { x: -92, y: 60 }, beckoning(0.2)),
  ],
});
const popped = [
  inked(merged(disc(-15, 2, 32, '#FFF6DA'), disc(13, 11, 36, '#FFF6DA'), disc(5, -14, 30, '#FFF6DA'))),
  [oval(-3, 3, 16, 10, '#F7C548'), disc(17, 14, 9, '#FCE3A0'), disc(-17, 2, 8, '#FCE3A0'), disc(7, -17, 8, '#FCE3A0')],
];
const bunks = [
  edged(block(0, 0, 206, RACK, '#8A5560')),
  uprights('#B9834F'),
  shelves('#B9834F'),
  edged(peak(0, RACK, 260, 60, '#B9605A')),
];
/** The dreams hang from the sky like a mobile over a cot. */
const mobile = painting('mobile', { x: 255 }, [
  line('#FFF0BE', 5, 0, 950, 0, -470),
  times(5, i => edged(star(0, 414 - i * 222, 44, sun))),
]);

/** At night the harvest dreams of a great career, and the dreams come true. */
export default matchingBoard({
  backdrop: farm({ variant: 1, time: 'night' }),
  props: [rack('left', bunks), mobile],
  frames: [crate, dream],
  medallion: [cloud(sun), disc(0, 0, 150, '#FFF0BE')],
  host: {
    animal: 'horse',
    wears: 'dungarees',
    hat: 'nightcap',
    hatColor: coral,
    feels: 'sleep',
    does: 'totter',
    encore: { feels: 'chew', does: 'eat', holds: pic('popcorn') },
  },
  surprise: node(
    'popping corn',
    { y: -300, active: false },
    ...[-190, -130, -80, 90, 140, 200].map((x, i) =>
      painting('corn', { x, y: (i % 3) * 50 - 40 }, popped, hops(70, { seconds: 0.5, delay: 0.07 * i, turn: 90 })),
    ),
  ),
  matches: [
    career(pic('ear-of-corn'), pic('popcorn')),
    career(pic('milk-carton'), pic('cheese-wedge')),
    career(pic('sheaf-of-rice'), pic('bread')),
    career(pic('potato'), pic('french-fries')),
  ],
});

export const solve = linkPairs(4);
/**
 * Corn is linked to cheese and milk to popcorn; the last two pairs are right.
 */
export const wrong = crossPairs(4);
