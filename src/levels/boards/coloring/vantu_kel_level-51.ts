import { appears, artwork, flaps, hops, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { forest, square, sun } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { freeBoards } from './freeBoards';

export class vantu_kel_level_51 extends ColoringLevel {
  protected override winTimes = { start: 0.2, before: 0.7, after: 3 };
  protected override endFadeSeconds = 0.3;
}

const butterfly = node(
  'butterfly',
  { y: 45, angle: -8 },
  hops(26, { seconds: 0.9, delay: 0 }),
  picture('wings', 'butterfly-wings', {}, flaps()),
  picture('body', 'butterfly-body'),
);
const art = artwork(
  'butterfly on a flower',
  480,
  400,
  picture('flower', 'big-flower'),
  butterfly,
  picture('ladybird', 'lady-beetle', square(-120, -160, 56), travels(30, 20, 2)),
  picture('bee', 'honeybee', square(270, -130, 70), appears(), travels(-140, 0, 1.5, 0.5)),
);
const { endWordNode, things, moves } = freeBoards(art, {
  frame: sun,
  winRatio: 0.9,
  boards: [
    { size: [290, 205], from: [-165, -158], to: [-110, 90] },
    { size: [290, 205], from: [165, -158], to: [110, 90] },
    { size: [290, 205], from: [-165, -378], to: [-110, -90] },
    { size: [290, 205], from: [165, -378], to: [110, -90] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'frog', wears: 'tourist', hands: 'camera', feels: 'think', reacts: true },
  { x: -312, y: -36, size: 250 },
);

export default level(
  vantu_kel_level_51,
  '将图片的颜色补全。',
  { endWordNode },
  forest({ variant: 0, bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
