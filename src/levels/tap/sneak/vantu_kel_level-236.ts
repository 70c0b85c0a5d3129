/*
 * Hands mouseRun everything that sets this level apart: the watcher, the scene, a painted wall,
 * the timing and the pictures of the obstacles. The values in itemInfo and the keys of obstacles
 * are the same eight numbers, so a number that is changed in one must be changed in the other as
 * well.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { farm, paint } from '#scenery';
import { mouseRun, SPAN, sneakHome, standInTheOpen, WALL_FOOT } from './mouseRun';
import { Sneaking } from './Sneaking';

/**
 * Adds nothing to Sneaking; it gives this level a class of its own to pass to mouseRun.
 */
export class vantu_kel_level_236 extends Sneaking {}

const { arch, block, disc, edged, row } = paint;

/** Across the farmyard at dawn, with the fox behind the fence. */
export default mouseRun(vantu_kel_level_236, {
  title: '别让狐狸发现小老鼠。',
  config: {
    catID: 2,
    riseFirst: 1.5,
    riseInterval: [2.5, 5],
    itemInfo: { 0: 8, 1.5: 4, 2.5: 17, 5: 9, 6.5: 5, 7.5: 12, 10.5: 10, 12: 0 },
  },
  watcher: animals.fox,
  place: farm({ variant: 1, time: 'dawn', horizon: -40 }),
  wall: [
    block(0, WALL_FOOT, SPAN, -WALL_FOOT - 14, '#7FA9A0'),
    row(20, 75, (x, i) => [
      edged(arch(x, WALL_FOOT, 70, 14 - WALL_FOOT, i % 2 ? '#BBDDD2' : '#AFD5CA')),
      [-60, -270].map(y => disc(x, y, 9, '#7FA9A0')),
    ]),
  ],
  floor: '#D9BE8A',
  obstacles: {
    8: pic('cover-crate'),
    17: pic('cover-hay'),
    9: pic('cover-pumpkin'),
    12: pic('cover-barrel'),
    10: pic('cover-sack'),
    4: pic('red-apple'),
    5: pic('potato'),
    0: pic('egg'),
  },
});

export const solve = sneakHome();
export const wrong = standInTheOpen();
