import { appears, artwork, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { beach, lilac, square, swaying } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { freeBoards } from './freeBoards';

export class vantu_kel_level_20 extends ColoringLevel {}

const balloon = node(
  'balloon',
  { y: -5 },
  swaying(3, 1.6),
  travels(20, 30, 1.8),
  picture('cloth', 'striped-balloon', { y: 15 }),
  picture('passenger', headPicture(animals.pig, 'happy'), square(0, -76, 66)),
  picture('basket', 'balloon-basket', { y: -125 }),
);
const art = artwork(
  'hot-air balloon',
  392,
  392,
  picture('fields', 'patchwork-fields'),
  ...[0, 1].map(i =>
    picture(
      'dove',
      'dove',
      { ...square(-230 - 40 * i, 20 + 60 * i, 60), scaleX: -1 },
      appears(),
      travels(110, 20, 1.2),
    ),
  ),
  balloon,
);
const { endWordNode, things, moves } = freeBoards(art, {
  frame: lilac,
  winRatio: 0.95,
  boards: [
    { size: [212, 205], from: [-230, -160], to: [-84, 78] },
    { size: [212, 205], from: [70, -160], to: [84, 78] },
    { size: [212, 205], from: [-70, -380], to: [-84, -78] },
    { size: [212, 205], from: [230, -380], to: [84, -78] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'pig', wears: 'sailorShirt', feels: 'think', reacts: true },
  { x: -290, y: -36, size: 310 },
);

export default level(
  vantu_kel_level_20,
  '给热气球上色。',
  { endWordNode },
  beach({ variant: 1, bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
