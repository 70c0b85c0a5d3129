/*
 * Describes a night run through a garden past an owl and leaves the building to mouseRun. Odd
 * courses of the wall have 11 bricks instead of 10, which shifts them by half a brick, 75 px.
 * Bricks come every 150 px, five to each 750 px, so the bond carries on where the background
 * repeats.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { forest, paint } from '#scenery';
import { mouseRun, SPAN, sneakHome, standInTheOpen, WALL_FOOT } from './mouseRun';
import { Sneaking } from './Sneaking';

export class vantu_kel_level_235 extends Sneaking {}

const { block, row, times } = paint;

/** Through the garden at night, with the owl behind the wall. */
export default mouseRun(vantu_kel_level_235, {
  title: '别让猫头鹰发现小老鼠。',
  config: { catID: 1, riseFirst: 2, riseInterval: [3, 5], itemInfo: { 0: 18, 1.5: 3, 3: 15, 5: 7, 6.5: 1, 8: 11 } },
  watcher: animals.owl,
  place: forest({ variant: 1, time: 'night', horizon: -70 }),
  wall: [
    block(0, WALL_FOOT, SPAN, -WALL_FOOT, '#666B99'),
    times(5, y =>
      row(10 + (y % 2), 150, x => block(x, WALL_FOOT + 4 + y * 60, 142, 52, y % 2 ? '#8286B3' : '#7A7FAD', 12)),
    ),
    block(0, -30, SPAN, 30, '#A2A6CC'),
  ],
  floor: '#6E9E86',
  obstacles: {
    18: pic('cover-flowerpot'),
    15: pic('cover-can'),
    7: pic('cover-gnome'),
    11: pic('cover-stump'),
    3: pic('mushroom'),
    1: pic('chestnut'),
  },
});

export const solve = sneakHome();
/**
 * Holds still from the start, without waiting for a cover.
 */
export const wrong = standInTheOpen();
