/*
 * Builds a search of a frog at a lake, with a warden who looks down from a tower. The furniture
 * and `layout: fromAbove` belong together, as both rest on the height of the lookout. `takes: 2`
 * is the rod, the third of `things`.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { coral, meadow, paint, water, white, wood } from '#scenery';
import { COAT_X, FREE_X, fromAbove, LOOKOUT } from './kit/layouts';
import { findAll, twoLenses } from './kit/twoLenses';

const { at, block, bothSides, edged, polygon, row, shade, times } = paint;

/**
 * The tower's origin is at -470, so the 470 in the platform cancels it: the floor spans `LOOKOUT`
 * - 24 to `LOOKOUT` + 2 in the level. The two numbers have to change together. The legs end at 386
 * whatever `LOOKOUT` is.
 */
const lookout = [
  at(COAT_X, -500, edged(row(12, 42, x => block(x, 0, 40, 110, wood, 4)))),
  at(FREE_X, -470, [
    shade(260),
    times(4, i => edged(block(0, 50 + i * 80, 170, 14, white))),
    bothSides(edged(polygon(white, 86, 0, 108, 0, 88, 386, 68, 386))),
    edged(block(0, 470 + LOOKOUT - 24, 220, 26, coral, 8)),
  ]),
];

/** No fishing at this lake. The warden keeps the rod for himself. */
export default twoLenses({
  place: meadow({ variant: 1 }),
  side: 1,
  layout: fromAbove,
  furniture: lookout,
  suspect: {
    animal: animals.frog,
    hat: 'hairBow',
    calm: 'whistle',
    wears: 'raincoat',
    color: '#FFCB45',
    second: '#FF7F6B',
    shoes: '#E2574C',
  },
  says: ['钓鱼？我只是路过。', '脚底抹油，不如抹皂。', '小心，它一肚子气！', '这是一根牙签。'],
  things: [
    [pic('soap'), -130, -40],
    [pic('balloon'), 110, 105],
    [pic('long-rod'), 0, -150],
  ],
  lean: -80,
  emptyPockets: [
    [-60, 115],
    [120, -25],
  ],
  boxes: water,
  bystander: { animal: 'otter', wears: 'safetyVest', hat: 'straw' },
  stirs: ['laugh', 'afraid', 'love'],
  ending: { feels: 'love', does: 'dance', takes: 2 },
});

export const solve = findAll();
