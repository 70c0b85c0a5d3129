/*
 * Turns one table of garments into the single pieces and paints the suds they lie in. Each row
 * gives one picture and two places, and the rows are flattened into left, right, left, right, so
 * places in the result follow the row order.
 */
import { type Picture, pic } from '#engine';
import { paint, painting, square, white } from '#scenery';
import { single } from './Pairing';

const SIZE = 130;
type Spot = [x: number, y: number];

/**
 * Row i becomes items 2i and 2i + 1 of the flattened list: the high boot, row 2, gives items 4 and
 * 5.
 */
export const garments: [name: string, shows: Picture, left: Spot, right: Spot][] = [
  ['sneaker', pic('running-shoe'), [-275, -105], [100, -375]],
  ['boot', pic('hiking-boot'), [270, -115], [-190, -245]],
  ['high boot', pic('womans-boot'), [-90, -370], [95, -100]],
  ['sock', pic('spotted-sock'), [-90, -110], [275, -360]],
  ['glove', pic('gloves'), [190, -240], [-280, -378]],
];

/** The left and the right one of each. */
export const laundry = garments.flatMap(([name, shows, left, right]) => [
  single(`left ${name}`, shows, { ...square(...left, SIZE), scaleX: -1 }),
  single(`right ${name}`, shows, square(...right, SIZE)),
]);

export const suds = painting('suds', { y: -260 }, [
  paint.edged(paint.oval(-120, 130, 460, 200, '#D5EEF8'), paint.oval(0, -20, 760, 400, '#D5EEF8')),
  paint.oval(-120, 130, 452, 192, '#D5EEF8'),
  [
    [-320, 200],
    [50, 210],
    [-345, -40],
    [330, 60],
    [10, -215],
  ].map(([x, y]) =>
    paint.at(
      x!,
      y!,
      paint.merged(paint.disc(-26, 0, 44, white), paint.disc(6, 12, 58, white), paint.disc(36, -2, 36, white)),
    ),
  ),
]);
