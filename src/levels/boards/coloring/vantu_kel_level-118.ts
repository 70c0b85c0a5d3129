import { appears, artwork, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { outerSpace, square, sun, swaying } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { SIDE, squareBoards } from './squareBoards';

const rocket = node(
  'rocket',
  { x: -5, y: -5, angle: -35 },
  travels(26, 36, 1.6),
  picture('flame', 'rocket-flame', { y: -105, anchorY: 1 }, appears(0.2), swaying(5, 0.2)),
  picture('hull', 'red-rocket'),
  picture('pilot', headPicture(animals.dog, 'happy'), square(0, 36, 62)),
);
const art = artwork('rocket', SIDE, SIDE, picture('space', 'starry-space'), rocket);
const { fields, things, moves } = squareBoards(art, {
  frame: sun,
  rows: ['aab', 'cab', 'ccd'],
  from: [
    [92, -320],
    [-65, -320],
    [-354, -320],
    [110, -470],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'dog', wears: 'spacesuit', feels: 'think', reacts: true },
  { x: -290, y: -30, size: 310 },
);

export default level(
  vantu_kel_level_117,
  '给火箭涂满颜色。',
  fields,
  outerSpace({ variant: 2, bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
