import { artwork, travels, vanishes } from '#artwork';
import { type PartSpec, picture } from '#engine';
import { leaf, square, swaying } from '#scenery';
import { SIDE, squareBoards } from './squareBoards';

const turtle = (...motions: PartSpec[]) => picture('turtle', 'patchwork-turtle', { x: -15, y: -20 }, ...motions);
const art = artwork(
  'racing turtle',
  SIDE,
  SIDE,
  picture('track', 'racing-track'),
  turtle(vanishes()),
  picture('snail', 'snail', { ...square(-150, -158, 74), scaleX: -1 }, travels(290, 0, 1.5, 0.2)),
);
export const { fields, scene, things, ways } = squareBoards(art, {
  centre: { x: -138, y: 38 },
  mark: { x: -130, y: -330 },
  frame: leaf,
  // one cell too many: a board must cross the frame, as the turtle does
  rows: ['aadd', 'ccd.', 'cbb.'],
  escapes: [turtle(travels(315, 0, 1.2, 0.2), swaying(1.5, 0.4))],
  // just out of the grid's reach, or a tap would move them
  from: [
    [-330, 284],
    [50, 284],
    [-361, -480],
    [-99, -480],
  ],
});
