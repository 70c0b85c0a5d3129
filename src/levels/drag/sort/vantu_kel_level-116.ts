/*
 * Runs a clothes puzzle with three colours on four wardrobe shelves, where the sheep puts on a
 * prize for each finished colour. The same constants place the painted compartments and the piles
 * in them. ClothesSorting calls colourDone with an index into PRIZES, and celebrate when all three
 * colours are sorted.
 */
import { burst, type Color, needs } from '#engine';
import { level, rightMark } from '#level';
import { type Clothes, Friend, friend } from '#puppet';
import { bedroom, paint, painting, sun, white, wood } from '#scenery';
import { ClothesSorting, dyes, laundry, PIECE, restack } from './ClothesSorting';

/**
 * The order has to be that of dyes (lan, fen, lv), because colourDone receives an index and no
 * name.
 */
const PRIZES: Clothes[] = [{ hat: 'beanie', hatColor: dyes.lan }, { color: dyes.fen }, { legs: dyes.lv }];

/** The sheep tidies its wardrobe, and puts on something of each colour that is sorted. */
export class vantu_kel_level_116 extends ClothesSorting {
  sheep = needs(Friend);

  protected colourDone(colour: number) {
    this.sheep.wear(PRIZES[colour]!).feel('love', 1).act('nod');
  }

  protected celebrate() {
    this.sheep.cheer();
    burst(this.node, 'confetti', { x: 0, y: -480 });
  }
}

const { at, block, bothSides, darker, disc, dome, line, outlined, row, shade, times } = paint;
const knitted = (color: Color) => [
  line(white, 6, ...times(9, i => [i * 19 - 76, i % 2 ? 8 : -12]).flat()),
  bothSides([disc(58, 32, 11, white), disc(76, 22, 8, white)]),
  outlined(block(0, 30, 80, 42, darker(color, 0.12), 14)),
  row(5, 13, x => line(darker(color, 0.35), 3, x, 39, x, 63)),
];

const [MIDDLE, COLUMN, UPPER, LOWER] = [-92, 122, 20, -300];
/**
 * A pile's point is the centre of its lowest piece: half of 130 plus a gap of 8 puts it 73 above
 * the compartment's floor, so UPPER, 20, gives 93.
 */
const shelf = (y: number) => y + PIECE.height / 2 + 8;
const { fields, clothes } = laundry({
  piles: [
    { x: MIDDLE - COLUMN, y: shelf(UPPER), holds: ['fen1', 'fen2', 'lan1'] },
    { x: MIDDLE + COLUMN, y: shelf(UPPER), holds: ['lan2', 'lv1', 'lan3'] },
    { x: MIDDLE - COLUMN, y: shelf(LOWER), holds: ['lv2', 'lv3', 'fen3'] },
    { x: MIDDLE + COLUMN, y: shelf(LOWER), holds: [] },
  ],
  reach: 52,
  trim: knitted,
});
/**
 * Painted for one column and mirrored by bothSides. With the wardrobe shifted by MIDDLE, the
 * columns land at x -214 and 30, right where the piles are.
 */
const compartment = (y: number) => [
  outlined(block(COLUMN, y, 226, 296, '#B98A5E', 12)),
  block(COLUMN, y + 3, 220, 56, '#D3A877', 8),
  block(COLUMN, y + 262, 220, 31, '#A2754D', 8),
];
const wardrobe = painting('wardrobe', { x: MIDDLE }, [
  at(0, -450, shade(580)),
  outlined(bothSides(block(205, -452, 50, 50, darker(wood, 0.2), 12)), dome(0, 350, 300, 56, wood)),
  outlined(block(0, -420, 516, 770, wood, 14), block(0, 334, 536, 30, darker(wood), 12), disc(0, 382, 22, sun)),
  bothSides([
    compartment(UPPER),
    compartment(LOWER),
    outlined(block(COLUMN, -400, 226, 78, wood, 12), disc(COLUMN, -361, 26, sun)),
  ]),
]);
const sheep = friend(
  'sheep',
  { animal: 'sheep', wears: 'jumper', color: '#CFC8BE', legs: '#A9A29A', feels: 'think', looks: 'left' },
  { x: 268, y: -465, size: 430 },
);

export default level(
  vantu_kel_level_116,
  '将衣服按颜色分类。',
  { ...fields, sheep },
  bedroom({ variant: 8, tone: 'lilac', bare: true }),
  wardrobe,
  sheep,
  clothes,
  rightMark({ x: 262, y: 220 }),
);

/**
 * Pile 4 starts empty and gathers the lan pieces; lan3 and lan1 go first because they cover lv1
 * and fen2. The third move completes fen, the fourth lv and the fifth lan.
 */
export const solve = [
  restack('lan3', 4),
  restack('lan1', 4),
  restack('fen3', 1),
  restack('lv1', 3),
  restack('lan2', 4),
];
