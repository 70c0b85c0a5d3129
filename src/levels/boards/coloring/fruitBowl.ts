/*
 * Piles fruit into a bowl and covers the picture with two wide boards and a tall one. The bowl
 * comes last in the artwork because it has to hide the lower parts of the fruit.
 */
import { appears, artwork, hops } from '#artwork';
import { picture } from '#engine';
import { square, swaying, wood } from '#scenery';
import { freeBoards } from './freeBoards';

/**
 * The worm precedes the apple and is anchored at its foot, y 20, which is inside the apple's
 * square, so it rises from behind it.
 */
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
/**
 * The wide boards meet around y 0: one reaches down to -10, the other up to 10.
 */
export const { endWordNode, scene, things, ways } = freeBoards(art, {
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
