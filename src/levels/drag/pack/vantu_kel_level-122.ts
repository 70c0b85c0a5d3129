/*
 * Lays out a packing level in the snow, where the clothes hang on a line and the skis and goggles
 * lie below. `suitcase` makes prefab and moves from the trip. The case stays on its sledge, while
 * at the end a snowman drops onto the penguin. CENTRE and PENGUIN are shared, so that sledge and
 * case, or snowman, shadow and penguin, stay together when one is moved.
 */
import { node, pic, picture } from '#engine';
import { appearsAtEnd, endsUp, movesAtEnd } from '#finale';
import { friend } from '#puppet';
import { blue, coral, ink, paint, painting, snow, square, white } from '#scenery';
import { Packing } from './Packing';
import { CASE_FOOT, suitcase } from './suitcase';

export class vantu_kel_level_122 extends Packing {}

const { arc, block, curve, disc, dome, inked, lighter, line, merged, outlined, polygon, row, shade } = paint;
const CENTRE = { x: -90, y: -70 };
const PENGUIN = { x: 272, y: -325 };

/**
 * The pegs match the start places of the clothes: one each at -290, 90 and 290 for trousers, hat
 * and scarf, and the pair at -150 and -50 for the mittens, whose middle is -100. They stay behind
 * when the clothes are taken down.
 */
const clothesLine = painting('clothes line', { y: 404 }, [
  line('#8A6A52', 6, -700, 0, 700, 0),
  [-290, -150, -50, 90, 290].map(x => outlined(block(x, -22, 18, 30, coral, 6))),
]);
/**
 * The arc begins at its lowest point, -8 - 36 = -44, which is the height of the first point, so
 * the straight run passes into the curl at the left without a kink.
 */
const runner = [{ x: 250, y: -44 }, ...arc(-240, -8, 36, 36, 270, 110)];
/**
 * Its origin is at the case's feet. The runner is drawn twice, 24 wide in ink and 12 wide in red,
 * which leaves an outline of 6 on either side.
 */
const sledge = painting('sledge', { x: CENTRE.x, y: CENTRE.y - CASE_FOOT }, [
  outlined(row(3, 170, x => block(x, -44, 26, 50, '#C98F5A'))),
  curve(ink, 24, runner),
  curve('#E9554A', 12, runner),
]);
const snowShadow = painting('snow shadow', { x: PENGUIN.x, y: PENGUIN.y - 34, scale: 0 }, shade(215), appearsAtEnd());
/** Drops from above when the lid slams, and leaves only the penguin's head free. */
const snowfall = node(
  'snowfall',
  { x: PENGUIN.x, y: 1000 },
  painting('snowman', {}, [
    [-1, 1].map(side => line('#8A5A36', 10, 0, 150, side * 95, 230)),
    inked(merged(disc(0, 55, 184, white), disc(0, 150, 140, white))),
    [50, 100, 150].map(y => disc(-14, y, 18, ink)),
    inked(merged(dome(0, 335, 150, 56, white), disc(-30, 345, 50, white))),
    outlined(polygon('#FF9A3C', -14, 272, -14, 244, -104, 252)),
  ]),
  movesAtEnd(PENGUIN, 0.5),
);

/** The penguin, of all animals, feels the cold. */
const { prefab, moves } = suitcase(vantu_kel_level_122, {
  title: '把去滑雪的行李装好。',
  backdrop: snow({ variant: 0, horizon: -170, time: 'dawn', sunless: true }, clothesLine),
  traveller: friend(
    'penguin',
    { animal: 'penguin', wears: 'winterCoat', hat: 'headphones', feels: 'cold', does: 'shiver', looks: 'left' },
    { ...PENGUIN, size: 370 },
    endsUp('surprise'),
  ),
  centre: CENTRE,
  carrier: [sledge],
  finale: [snowShadow, snowfall],
  mark: { x: -60, y: 280 },
  shell: blue,
  lining: '#E9B44C',
  lid: [row(7, 64, x => block(x, -165, 22, 330, lighter(blue, 0.35), 11)), outlined(disc(0, 0, 230, white))],
  stickers: [
    picture('snowman', 'snowman-without-snow', square(0, 0, 170)),
    picture('flake', 'snowflake', square(175, 115, 95)),
  ],
  things: [
    [pic('ski-trousers'), -290, 284],
    [pic('long-skis'), -150, -415],
    [pic('long-scarf'), 290, 228],
    [pic('bobble-hat'), 90, 340],
    [pic('pair-of-mittens'), -100, 340],
    [pic('goggles'), 130, -415],
  ],
  packed: 'BBBC AEEC ADFC',
});

export default prefab;

/**
 * The order follows the letters, not the rows: the trousers, A, go first although B opens the
 * plan. They end 1.5 CELL left of the case's middle and half a CELL below it.
 */
export const solve = moves();
