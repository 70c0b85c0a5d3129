import { appears, artwork, hops } from '#artwork';
import { node, pic, picture } from '#engine';
import { appearsAtEnd, movesAtEnd } from '#finale';
import { level } from '#level';
import { eyesPicture, friend, mouthPicture } from '#puppet';
import { coral, kitchen, paint, painting, square, swaying, white, wood } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { freeBoards } from './freeBoards';

const { block, disc, dome, edged, inked, merged, oval, row, times } = paint;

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
  centre: { x: -70, y: 200 },
  mark: { x: 0, y: -190 },
  frame: wood,
  debugDistance: 35,
  boards: [
    { size: [290, 214], from: [-180, -152], to: [62, 97] },
    { size: [290, 214], from: [-70, -376], to: [62, -97] },
    { size: [140, 414], from: [268, -250], to: [-137, 0] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'hedgehog', wears: 'apron', color: coral, feels: 'bored', looks: 'left', reacts: true },
  { x: 262, y: -110, size: 400 },
);
/** All the grey that was in the picture, with its luggage. */
const grey = node(
  'grey',
  { x: -60, y: -400, scale: 0 },
  appearsAtEnd(),
  movesAtEnd({ x: 190, y: -400 }, 2.4),
  swaying(5, 0.4),
  painting(
    'smoke',
    {},
    inked(
      merged(
        oval(0, 0, 130, 90, '#B9B4B8'),
        row(3, 42, x => disc(x, 30, 70, '#B9B4B8')),
      ),
    ),
  ),
  picture('eyes', eyesPicture('sad'), { x: 12, y: 18, scale: 3.2 }),
  picture('mouth', mouthPicture('frown'), { x: 12, y: -14, scale: 3.2 }),
  picture('luggage', pic('luggage'), square(-94, -14, 90)),
);
/** The picture stands on the kitchen table, and the boards lie on the cloth like place mats. */
const table = painting('table', {}, [
  edged(block(0, -520, 1300, 500, white)),
  row(13, 100, x => block(x, -518, 50, 496, '#FF7F6B38')),
  times(5, i => block(0, -494 + i * 100, 1300, 50, '#FF7F6B38')),
  edged(row(13, 100, x => dome(x, -520, 100, -44, '#FFB3A6'))),
]);

export default level(
  vantu_kel_level_42,
  '将图片的颜色补全。',
  { endWordNode, viewer },
  kitchen({ variant: 0, tone: 'peach', bare: true, horizon: -30 }),
  viewer,
  table,
  grey,
  ...things,
);

export const solve = moves();
