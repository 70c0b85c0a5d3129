import { appears, artwork, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { lilac, openSky, paint, painting, square, swaying, white } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { freeBoards } from './freeBoards';

const { at, disc, merged, row } = paint;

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
  centre: { x: 90, y: -238 },
  mark: { x: 0, y: 220 },
  frame: lilac,
  winRatio: 0.95,
  boards: [
    { size: [212, 205], from: [-245, 305], to: [-84, 78] },
    { size: [212, 205], from: [10, 318], to: [84, 78] },
    { size: [212, 205], from: [-238, 62], to: [-84, -78] },
    { size: [212, 205], from: [250, 150], to: [84, -78] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'pig', wears: 'sailorShirt', feels: 'think', reacts: true },
  { x: -255, y: -470, size: 350 },
);
/** Each board has drifted in on a cloud. */
const clouds = painting('clouds', {}, [
  [
    [-245, 180],
    [10, 193],
    [-238, -63],
    [250, 25],
  ].map(([x, y]) => at(x!, y!, merged(row(5, 50, (puff, i) => disc(puff, 22, i % 2 ? 84 : 66, white))))),
]);

export default level(
  vantu_kel_level_20,
  '给热气球上色。',
  { endWordNode, viewer },
  openSky({ variant: 0, bare: true, horizon: -440 }),
  clouds,
  viewer,
  ...things,
);

export const solve = moves();
