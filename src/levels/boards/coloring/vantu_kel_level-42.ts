import { appears, artwork, hops } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { coral, kitchen, square, swaying, wood } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { freeBoards } from './freeBoards';

export class vantu_kel_level_42 extends ColoringLevel {
  protected override opensMasks = true;
}

const art = artwork(
  'fruit bowl',
  400,
  400,
  picture('table', 'fruit-table'),
  picture('pineapple', 'pineapple', { ...square(-5, 70, 240), angle: 20 }, hops(12, { delay: 0.3 })),
  picture('melon', 'watermelon', square(-105, 20, 160)),
  picture('banana', 'banana', square(110, 30, 150)),
  picture('worm', 'apple-worm', { x: 20, y: 20, anchorY: 0 }, appears(0.3), swaying(10, 0.7)),
  picture('grapes', 'grapes', square(-75, -20, 125)),
  picture('orange', 'tangerine', square(110, -25, 105)),
  picture('apple', 'red-apple', square(20, -10, 125)),
  picture('bowl', 'blue-bowl', { y: -110 }),
);
const { endWordNode, things, moves } = freeBoards(art, {
  frame: wood,
  debugDistance: 50,
  boards: [
    { size: [420, 210], from: [-90, -155], to: [0, 95] },
    { size: [420, 210], from: [90, -378], to: [0, -85] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'hedgehog', wears: 'apron', color: coral, feels: 'bored', looks: 'left', reacts: true },
  { x: 292, y: -40, size: 310 },
);

export default level(
  vantu_kel_level_42,
  '将图片的颜色补全。',
  { endWordNode },
  kitchen({ variant: 0, tone: 'peach', bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
