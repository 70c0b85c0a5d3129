import { pic, picture } from '#engine';
import { coral, meadow, paint, painting, square, white, wood } from '#scenery';
import { Packing } from './Packing';
import { BEHIND_CASE, SHELL, suitcase } from './suitcase';

export class vantu_kel_level_123 extends Packing {}

const { block, darker, disc, outlined, row, times } = paint;

const blanket = painting('blanket', { y: -262, angle: -2 }, [
  paint.edged(block(0, -240, 720, 480, white, 14)),
  row(6, 120, x => block(x, -238, 60, 476, '#FF7F6B33')),
  row(4, 120, y => block(0, y - 30, 716, 60, '#FF7F6B33')),
]);

/** The hedgehog has baked far too big a cake for its hamper. */
const { prefab, moves } = suitcase(vantu_kel_level_123, {
  title: '把野餐的箱子装好。',
  backdrop: meadow({ variant: 2, horizon: BEHIND_CASE }, blanket),
  traveller: { animal: 'hedgehog', wears: 'sundress', hat: 'flowers', feels: 'yum' },
  side: 'left',
  shell: wood,
  lining: '#6FAE6A',
  lid: [
    times(8, i => row(7 - (i % 2), 66, x => block(x, i * 43 - 165, 52, 28, darker(wood, 0.16), 12))),
    outlined(block(0, -26, SHELL.width, 52, coral), disc(0, 0, 170, white)),
  ],
  stickers: [
    picture('berry', 'strawberry', square(0, 0, 120)),
    ...[-190, -125, 130].map(x => picture('ant', 'ant', square(x, 52, 60))),
  ],
  things: [pic('layer-cake'), pic('thermos-flask'), pic('long-loaf'), pic('melon-slice')],
  packed: 'AAAB AAAB CCDD',
  strewn: '.DD..B .....B AAA... AAA.CC',
});

export default prefab;

export const solve = moves();
