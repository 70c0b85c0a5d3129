import { appears, artwork, hops, travels } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { coral, farm, square, swaying } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { freeBoards } from './freeBoards';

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
  frame: coral,
  winRatio: 0.9,
  boards: [
    { size: [150, 410], from: [-220, -272], to: [-125, 0] },
    { size: [150, 410], from: [0, -272], to: [0, 0] },
    { size: [150, 410], from: [220, -272], to: [125, 0] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'sheep', wears: 'dungarees', hat: 'straw', feels: 'sad', reacts: true },
  { x: -292, y: -40, size: 310 },
);

export default level(
  vantu_kel_level_43,
  '将图片的颜色补全。',
  { endWordNode },
  farm({ variant: 1, bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
