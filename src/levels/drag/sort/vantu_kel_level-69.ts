/*
 * Builds a sorting puzzle in which thirteen things from a removal van's shelves go into a winter
 * room and a summer room. A shivering lion and a sweating penguin wait in the cab and vanish at
 * the end, while their happy counterparts are among the newcomers that appear with the room of
 * their kind. Things, habitats and newcomers share one kind index, winter first.
 */
import { node, pic, pics } from '#engine';
import { movesAtEnd, vanishesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { coral, cream, ink, paint, painting, sky, street, sun, white } from '#scenery';
import { sorting, vantu_kel_level_67 } from './TwoKinds';

const { at, block, bothSides, disc, dome, edged, line, outlined, oval, peak, polygon, row, star, times } = paint;
const BRICK = '#E8A583';
const TEAL = '#4FB3A5';

/**
 * The second row of roof tiles has 13 instead of 14, which shifts it by half a tile, 24, against
 * the first.
 */
const house = painting('house', {}, [
  outlined(block(0, -92, 730, 440, BRICK, 6), bothSides(block(290, 350, 44, 76, BRICK, 4))),
  outlined(polygon('#C9604F', -376, 334, 376, 334, 330, 404, -330, 404)),
  [356, 380].map((y, i) => row(14 - i, 48, x => dome(x, y + 10, 38, -14, '#E07B66'))),
]);
const emptyRoom = [
  row(6, 54, x => block(x, -140, 24, 333, '#FBEBCB')),
  block(0, -194, 318, 56, '#EBCFA6', 8),
  block(0, -142, 318, 12, white),
  edged(block(0, -40, 130, 130, white, 8)),
  row(2, 58, x => times(2, i => block(x, i * 58 - 29, 50, 50, '#E6D3EE', 4))),
  line('#C9B190', 4, 0, 193, 0, 150),
  edged(disc(0, 136, 34, '#FFF0B0')),
];

/**
 * The two lower shelves are 512 wide around x -100 and so end at 156, because the cab begins at
 * 166.
 */
const SHELVES = [-204, -329, -454];
const wheel = (x: number) => [outlined(disc(x, -484, 64, '#5E5768')), disc(x, -484, 26, '#DDD6EA')];
const tooWarm = { animal: 'penguin', wears: 'winterCoat', feels: 'sweat', shadow: false } as const;
const tooCold = { animal: 'lion', wears: 'beachShirt', feels: 'cold', does: 'shiver', shadow: false } as const;
/**
 * The order of the children matters: the animals come after the hold with its window but before
 * the cab, which then covers their lower parts. As all of them are children of the van, they move
 * along with it.
 */
const van = node(
  'removal van',
  {},
  painting('hold', {}, [
    at(0, -506, paint.shade(740)),
    outlined(block(0, -474, 736, 398, TEAL, 18)),
    block(0, -206, 712, 120, '#EAF6F2', 8),
    block(-100, -458, 512, 270, '#EAF6F2', 8),
    SHELVES.map((y, i) => block(i ? -100 : 0, y - 4, i ? 512 : 712, 8, '#A9D3C8')),
    outlined(block(266, -440, 200, 222, sky, 30)),
  ]),
  friend('lion', tooCold, { x: 300, y: -452, size: 200 }, vanishesAtEnd()),
  friend('penguin', tooWarm, { x: 214, y: -452, size: 200 }, vanishesAtEnd()),
  painting('cab', {}, [
    outlined(block(266, -476, 204, 120, TEAL, 18), oval(356, -410, 24, 40, sun)),
    line(ink, 6, 190, -384, 220, -384),
    [-230, 270].map(wheel),
  ]),
  movesAtEnd({ x: 900, y: 0 }, 0.8),
);

/** The pavement and the eaves, from the middle of a room. */
const [PAVEMENT, EAVES] = [-590, 204];
/**
 * Positions count from the room's middle, since moveIn puts the newcomers at the frame's position:
 * with the frame at y 130, the penguin stands at -460. The spread of tooWarm comes first so that
 * the keys after it win.
 */
const winter = [
  painting('snowdrifts', {}, [
    edged(
      oval(0, PAVEMENT, 340, 76, white),
      row(7, 48, (x, i) => peak(x, EAVES + 6, 26, i % 2 ? -30 : -50, sky)),
    ),
    paint.merged(
      block(0, EAVES, 340, 46, white, 22),
      row(4, 76, x => dome(x, EAVES + 40, 96, 38, white)),
    ),
    times(8, i => star((i % 2 ? 1 : -1) * (125 + (i % 3) * 14), -250 - i * 38, 34, white, 6)),
  ]),
  friend('cool penguin', { ...tooWarm, wears: 'jumper', feels: 'happy', does: 'dance' }, { y: PAVEMENT, size: 340 }),
];
/**
 * wears is not overridden here, so the lion keeps its beach shirt and gains the shades.
 */
const summer = [
  painting('sand', {}, [
    edged(oval(0, PAVEMENT, 340, 76, '#FBE09A'), star(120, PAVEMENT + 4, 48, coral)),
    row(7, 48, (x, i) => outlined(block(x, EAVES - 20, 48, 76, i % 2 ? white : sun, 16))),
  ]),
  friend('warm lion', { ...tooCold, accessory: 'shades', feels: 'happy', does: 'dance' }, { y: PAVEMENT, size: 340 }),
];

const [WINTER, SUMMER] = [0, 1] as const;
/**
 * A kind can have at most seven things, one for each entry of SEATS. Summer uses all seven and
 * winter six; an eighth would make seatIn throw while the solution is being built.
 */
const seasons = sorting({
  things: [
    ['fruitJuice', pic('beverage-box'), SUMMER],
    ['snowman', pic('snowman-without-snow'), WINTER],
    ['tree', pic('palm-tree'), SUMMER],
    ['castle', pic('sand-castle'), SUMMER],
    ['gloves', pic('pair-of-mittens'), WINTER],
    ['tea', pic('hot-beverage'), WINTER],
    ['sun', pic('sun'), SUMMER],
    ['iceSkates', pic('ice-skate'), WINTER],
    ['glasses', pic('sunglasses'), SUMMER],
    ['slippers', pic('thong-sandal'), SUMMER],
    ['hat', pic('bobble-hat'), WINTER],
    ['iceCream', pic('soft-ice-cream'), SUMMER],
    ['snow', pic('snowflake'), WINTER],
  ],
  // Five things stand on the top shelf and four on each lower one: i = 7 gives x = 2 * 127 - 290 =
  // -36 and y = -329 + 59 = -270.
  placeOf: i => ({ x: i < 5 ? i * 142 - 284 : ((i - 5) % 4) * 127 - 290, y: SHELVES[i < 5 ? 0 : i < 9 ? 1 : 2]! + 59 }),
  size: 128,
  habitats: pics('winter-room', 'summer-room'),
  fill: cream,
  fixtures: emptyRoom,
  newcomers: [winter, summer],
});

/**
 * The things come after the van, whose shelves would otherwise be drawn over them.
 */
export default level(
  vantu_kel_level_67,
  '按照不同类别分类。',
  seasons.fields,
  street({ variant: 1, time: 'dusk', horizon: -60, bare: true, sunless: true }),
  house,
  ...seasons.rooms,
  // hides the newcomers until it has driven away
  van,
  ...seasons.items,
  rightMark({ y: -330 }),
);

export const solve = seasons.solve;
