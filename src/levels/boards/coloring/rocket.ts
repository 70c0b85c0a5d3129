/*
 * Sends a tilted rocket across a space picture made of four snapping boards.
 */
import { appears, artwork, travels } from '#artwork';
import { node, picture } from '#engine';
import { animals, headPicture } from '#puppet';
import { square, sun, swaying } from '#scenery';
import { SIDE, squareBoards } from './squareBoards';

/**
 * The tilt matches the flight: 290 across and 415 up is about 35 degrees from upright. Change one
 * with the other.
 */
const rocket = node(
  'rocket',
  { x: -5, y: -5, angle: -35 },
  travels(290, 415, 1.5, 0.2),
  picture('flame', 'rocket-flame', { y: -105, anchorY: 1 }, appears(0.2), swaying(5, 0.2)),
  picture('hull', 'red-rocket'),
  picture('pilot', headPicture(animals.dog, 'happy'), square(0, 36, 62)),
);
const art = artwork('rocket', SIDE, SIDE, picture('space', 'starry-space'), rocket);
/**
 * "d" is the middle cell, so its way ends exactly at `centre`.
 */
export const { fields, scene, things, ways } = squareBoards(art, {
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
