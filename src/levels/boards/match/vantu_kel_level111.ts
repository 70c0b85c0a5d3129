/*
 * Builds a board that pairs animals with slates, where the link is a count of feet. Three slates
 * show a drawing shaped like the digit, one the digit itself. customer() takes the positions of
 * the feet and derives both the boots and the final number from them, while the drawing on the
 * slate is chosen by hand and has to agree.
 */
import { appears, vanishes } from '#artwork';
import { label, type NodeSpec, node, type Picture, pic, picture } from '#engine';
import { hatPicture } from '#puppet';
import { classroom, coral, ink, paint, painting, pink, square, sun, swaying, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing, tile } from './cards';
import { RACK, rack, shelves, uprights } from './racks';

const {
  arc,
  at,
  block,
  bothSides,
  curve,
  disc,
  dome,
  edged,
  inked,
  line,
  merged,
  outlined,
  oval,
  polygon,
  row,
  shade,
  times,
} = paint;

/**
 * Also painted into the middle of the doughnut, which looks like a hole only as long as it has the
 * colour of the slate.
 */
const BOARD = '#3F7561';
const slate = [outlined(block(0, -90, 186, 180, wood, 14)), edged(block(0, -72, 150, 144, BOARD, 6))];

const doughnut = [
  outlined(oval(0, 0, 92, 118, pink), oval(0, 0, 36, 58, BOARD)),
  times(9, i => at(0, 0, at(0, 42, block(0, 0, 5, 12, i % 2 ? white : sun, 2), 1, 60 * i), 1, i * 40)),
];
/** Its neck and body make a two. */
const neck = [...arc(-4, 30, 25, 24, 165, -35), ...arc(6, -34, 36, 14, 170, 190)];
/**
 * The order makes neck and body one shape: the dark neck goes under the body, the white one over
 * it, hiding the body's outline where they join. Widths of 30 and 17 leave a rim of 6.5.
 */
const swan = [
  outlined(polygon(coral, -24, 48, -24, 24, -62, 26)),
  curve(ink, 30, neck),
  outlined({
    color: white,
    points: [...arc(-2, -38, 40, 24, 120, 290), { x: 40, y: -50 }, { x: 62, y: -10 }, { x: 24, y: -20 }],
  }),
  curve(white, 17, neck),
  disc(-15, 46, 8, ink),
];
const snowman = [
  outlined(disc(0, -27, 76, white), disc(0, 31, 58, white)),
  bothSides(disc(10, 38, 7, ink)),
  outlined(polygon('#FF9A3D', 0, 32, 0, 23, 26, 25)),
  times(2, i => disc(0, -18 - i * 20, 7, ink)),
];
const digit = (count: number, size: number) =>
  label('digit', count, { color: white }, { size, outline: { color: ink, width: 6 } });

/** A foot in px of the icon, from its middle; its toes point left unless x is mirrored. */
type Foot = readonly [x: number, y: number, mirrored?: 1];
/**
 * feet.length is the answer: two entries give the rooster two boots and a 2, and the empty list of
 * the snake gives no boots and a 0. The drawing and the number share one spot and the same 0.6, so
 * one replaces the other. Boots and hat are children of the customer and keep their place on it if
 * it is moved.
 */
const customer = (icon: Picture, protest: string, slateShows: NodeSpec, feet: Foot[], hat?: NodeSpec) => ({
  protest,
  cards: [thing(icon, 134), slateShows],
  together: [
    node(
      'customer',
      { x: -24, y: -16 },
      thing(icon, 150),
      ...feet.map(([x, y, mirrored]) =>
        picture('shoe', pic('hiking-boot'), { ...square(x, y, 34), scaleX: mirrored ? 1 : -1 }),
      ),
      ...(hat ? [hat] : []),
    ),
    node('drawn', { x: 78, y: 66, scale: 0.5 }, vanishes(0.6), slateShows),
    node('counted', { x: 78, y: 66 }, appears(0.6), digit(feet.length, 68)),
  ],
});

const hat = picture('hat', hatPicture('party'), { x: 34, y: 70, scale: 0.3 });
// biome-ignore format: a table
const spiderFeet: Foot[] = [
  [-36, 50], [-54, 22], [-54, -44], [-36, -66],
  [36, 50, 1], [54, 22, 1], [54, -44, 1], [36, -66, 1],
];

const SKIN = '#F7A35C';
/**
 * Nine discs at steps of 68 put the last one at 272, and the head at 306 is half a step further
 * on. The legs are painted first, so that their upper ends vanish behind the body. The head is a
 * separate painting because it alone sways.
 */
const centipede = node(
  'centipede',
  { x: -20, y: -498, zIndex: 1, active: false },
  painting('body', {}, [
    shade(680),
    row(16, 38, x => outlined(line(ink, 9, x, 60, x, 12), oval(x + 7, 5, 34, 22, '#FFD9B0'))),
    inked(merged(row(9, 68, (x, i) => disc(x, 72 + (i % 2) * 8, 82, i % 2 ? SKIN : '#F28A4A')))),
  ]),
  painting(
    'head',
    { x: 306, y: 104 },
    [
      bothSides([line(ink, 8, 18, 50, 32, 84), outlined(disc(34, 90, 20, coral))]),
      outlined(disc(0, 0, 116, SKIN)),
      bothSides([disc(21, 14, 30, white), disc(21, 16, 17, ink), oval(40, -10, 20, 14, '#FF7F7A')]),
      outlined(dome(0, -8, 42, -26, '#B23A48')),
    ],
    swaying(5, 0.8),
  ),
);

/**
 * The hamster orders shoes for everybody. Each slate hides a number, and the number is that of the feet: none for the
 * snake. There is one shoe left when the centipede arrives.
 */
export default matchingBoard({
  backdrop: classroom({ variant: 2, tone: 'blue' }),
  props: [
    rack('left', edged(block(0, 0, 226, RACK, '#F7C9A0', 16)), shelves(coral)),
    rack('right', uprights('#B9834F', 84), shelves(wood)),
  ],
  frames: [tile(sun), slate],
  medallion: slate,
  advice: '大家都要新鞋！',
  host: {
    animal: 'hamster',
    wears: 'braces',
    hat: 'graduate',
    holds: pic('hiking-boot'),
    feels: 'think',
    encore: { feels: 'surprise', does: 'stand' },
  },
  surprise: centipede,
  matches: [
    customer(pic('snake'), '鞋？我一只也穿不上。', painting('lookalike', {}, doughnut), [], hat),
    customer(pic('rooster'), '黑板上藏着数字，数我的脚！', painting('lookalike', {}, swan), [
      [-12, -58],
      [14, -58],
    ]),
    customer(pic('two-hump-camel'), '数脚，别数驼峰！', digit(4, 120), [
      [-30, -58],
      [-8, -58],
      [22, -58],
      [46, -58],
    ]),
    customer(pic('spider'), '这几只鞋哪够我穿？', painting('lookalike', {}, snowman), spiderFeet),
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
