/*
 * Hangs the farmyard boards on a washing line beside a sheep. The line at y 412 and the pegs at
 * 390 to 424 fit the boards' starting tops, 264 + 137.5 = 401.5 and 196 + 205 = 401.
 */
import { level } from '#level';
import { friend } from '#puppet';
import { farm, ink, paint, painting, wood } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { movesAlong } from './canvas';
import { endWordNode, things, ways } from './farmyard';

const { at, block, bothSides, edged, line, outlined, shade } = paint;

export class vantu_kel_level_43 extends ColoringLevel {}

const viewer = friend(
  'viewer',
  { animal: 'sheep', wears: 'dungarees', hat: 'straw', feels: 'sad', reacts: true },
  { x: 238, y: -470, size: 390 },
);
/** The boards hang out to dry. */
const washingLine = painting('washing line', {}, [
  bothSides(edged(block(350, -330, 22, 760, wood, 8))),
  line(ink, 5, -350, 412, 350, 412),
  [-260, -80, 90, 170].map(x => outlined(block(x, 390, 16, 34, wood, 5))),
  at(-120, -470, [shade(520), edged(block(0, -10, 480, 36, '#F7D774', 14))]),
]);

/**
 * `washingLine` precedes `things`, so the boards cover the lower ends of the pegs.
 */
export default level(
  vantu_kel_level_43,
  '将图片的颜色补全。',
  { endWordNode, viewer },
  farm({ variant: 1, bare: true, horizon: -260 }),
  washingLine,
  viewer,
  ...things,
);

export const solve = movesAlong(ways);
