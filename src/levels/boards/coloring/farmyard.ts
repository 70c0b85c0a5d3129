/*
 * Fills a farmyard with animals that hop or appear, and covers it with three large boards. Later
 * pictures lie over earlier ones, so the order of the artwork matters.
 */
import { appears, artwork, hops, travels } from '#artwork';
import { picture } from '#engine';
import { coral, square, swaying } from '#scenery';
import { freeBoards } from './freeBoards';

const art = artwork(
  'farmyard',
  400,
  400,
  picture('yard', 'farmyard'),
  picture('tractor', 'tractor', square(125, 65, 115), travels(-55, 0, 1.6)),
  picture('rooster', 'rooster', square(-5, 15, 95), hops(24, { delay: 0.4 })),
  picture('sunflower', 'sunflower', square(165, -35, 100), swaying(8, 1)),
  picture('cow', 'cow', { ...square(-90, -85, 200), scaleX: -1 }, hops(10, { delay: 0.2 })),
  picture('pig', 'pig', square(110, -120, 140), hops(40)),
  ...[-120, -65, -10].map((x, i) =>
    picture('chick', 'front-facing-baby-chick', square(x, -172, 50), appears(0.2 + 0.2 * i)),
  ),
);
/**
 * The left boards end at x 80.5 and the tall one starts at 55, so they overlap by 25.5 px. Moving
 * `centre` shifts every target with it, but `from` and `mark` stay where they are.
 */
export const { endWordNode, scene, things, ways } = freeBoards(art, {
  centre: { x: -120, y: -252 },
  mark: { x: 0, y: 200 },
  frame: coral,
  winRatio: 0.85,
  boards: [
    { size: [285, 275], from: [-170, 264], to: [-62, 65] },
    { size: [150, 410], from: [130, 196], to: [130, 0] },
    { size: [285, 150], from: [-170, 42], to: [-62, -130] },
  ],
});
