import { appears, artwork, hops, travels } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { coral, farm, ink, paint, painting, square, swaying, wood } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { freeBoards } from './freeBoards';

const { at, block, bothSides, edged, line, outlined, shade } = paint;

export class vantu_kel_level_43 extends ColoringLevel {}

const art = artwork(
  'farmyard',
  400,
  400,
  picture('yard', 'farmyard'),
  picture('tractor', 'tractor', square(125, 65, 115), travels(-55, 0, 1.6)),
  picture('rooster', 'rooster', square(-5, 15, 95), hops(24, { delay: 0.4 })),
  picture('sunflower', 'sunflower', square(165, -35, 100), swaying(8, 1)),
  picture('cow', 'cow', { ...square(-90, -85, 200), scaleX: -1 }, hops(10, { delay: 0.2 })),
  picture('pig', 'pig', square(110, -120, 140), hops(40)),
  ...[-120, -65, -10].map((x, i) =>
    picture('chick', 'front-facing-baby-chick', square(x, -172, 50), appears(0.2 + 0.2 * i)),
  ),
);
const { endWordNode, things, moves } = freeBoards(art, {
  centre: { x: -120, y: -252 },
  mark: { x: 0, y: 200 },
  frame: coral,
  winRatio: 0.85,
  boards: [
    { size: [285, 275], from: [-170, 264], to: [-62, 65] },
    { size: [150, 410], from: [130, 196], to: [130, 0] },
    { size: [285, 150], from: [-170, 42], to: [-62, -130] },
  ],
});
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

export default level(
  vantu_kel_level_43,
  '将图片的颜色补全。',
  { endWordNode, viewer },
  farm({ variant: 1, bare: true, horizon: -260 }),
  washingLine,
  viewer,
  ...things,
);

export const solve = moves();
