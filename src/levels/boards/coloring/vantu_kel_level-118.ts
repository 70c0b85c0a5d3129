import { appears, artwork, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { outerSpace, paint, painting, square, sun, swaying } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { onlooker } from './onlooker';
import { SIDE, squareBoards } from './squareBoards';

const { at, block, disc, outlined, row, shade } = paint;

const rocket = node(
  'rocket',
  { x: -5, y: -5, angle: -35 },
  travels(190, 272, 1.5, 0.4),
  picture('flame', 'rocket-flame', { y: -105, anchorY: 1 }, appears(0.2), swaying(5, 0.2)),
  picture('hull', 'red-rocket'),
  picture('pilot', headPicture(animals.dog, 'happy'), square(0, 36, 62)),
);
const art = artwork('rocket', SIDE, SIDE, picture('space', 'starry-space'), rocket);
const { fields, things, moves } = squareBoards(art, {
  centre: { x: 130, y: -190 },
  mark: { x: 0, y: 240 },
  frame: sun,
  rows: ['bcc', 'bda', 'aaa'],
  from: [
    [-356, 150],
    [62, 150],
    [-356, 8],
    [216, 215],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'dog', wears: 'spacesuit', feels: 'think', reacts: true },
  { x: -245, y: -470, size: 310 },
);
const words = onlooker('我只会开火箭，涂色靠你啦！', { x: -232, y: -56, width: 264, height: 100 });
/** A rover carries the picture; the boards have floated away. */
const rover = painting('rover', {}, [
  at(130, -470, [
    shade(480),
    outlined(block(0, 34, 440, 36, '#C9D2DC', 12)),
    row(4, 116, x => [outlined(disc(x, 22, 76, '#5E5560')), outlined(disc(x, 22, 32, sun))]),
  ]),
]);

export default level(
  vantu_kel_level_117,
  '给火箭涂满颜色。',
  { ...fields, viewer, ...words },
  outerSpace({ variant: 2, bare: true, horizon: -330 }),
  rover,
  viewer,
  ...Object.values(words),
  ...things,
);

export const solve = moves();
