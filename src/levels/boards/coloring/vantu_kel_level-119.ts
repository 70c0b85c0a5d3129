import { artwork, travels } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { beach, leaf, square, swaying } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { SIDE, squareBoards } from './squareBoards';

const art = artwork(
  'racing turtle',
  SIDE,
  SIDE,
  picture('track', 'racing-track'),
  picture('turtle', 'patchwork-turtle', { x: -15, y: -20 }, travels(12, 0, 2), swaying(1.5, 0.8)),
  picture('snail', 'snail', { ...square(-150, -158, 74), scaleX: -1 }, travels(290, 0, 1.5, 0.2)),
);
const { fields, things, moves } = squareBoards(art, {
  frame: leaf,
  rows: ['aab', 'acb', 'dde'],
  from: [
    [-340, -320],
    [-30, -320],
    [170, -200],
    [-250, -475],
    [180, -420],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'rabbit', wears: 'sportsKit', feels: 'sleep', looks: 'left', reacts: true },
  { x: 292, y: -30, size: 310 },
);

export default level(
  vantu_kel_level_117,
  '给乌龟涂满颜色。',
  fields,
  beach({ variant: 1, time: 'dusk', bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
