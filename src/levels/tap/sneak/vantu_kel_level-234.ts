/*
 * Describes a kitchen run past a cat and leaves the building of the level to mouseRun. The wall
 * tiles are 75 px apart, ten to each 750 px, and as ten is even the chequered colours also match
 * where the background repeats.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { kitchen, paint } from '#scenery';
import { mouseRun, SPAN, sneakHome, standInTheOpen, WALL_FOOT } from './mouseRun';
import { Sneaking } from './Sneaking';

export class vantu_kel_level_234 extends Sneaking {}

const { block, row, times } = paint;

/** Along the worktop, with the cat behind the tiles. */
export default mouseRun(vantu_kel_level_234, {
  title: '别让猫发现小老鼠。',
  config: {
    catID: 0,
    riseFirst: 2.5,
    riseInterval: [3, 7],
    itemInfo: { 0: 17, 1.5: 2, 2.5: 1, 3: 14, 5: 13, 6.5: 6, 8: 16 },
  },
  watcher: animals.cat,
  place: kitchen({ variant: 1, horizon: -130 }),
  wall: [
    block(0, WALL_FOOT, SPAN, -WALL_FOOT, '#C5DCE4'),
    times(4, y =>
      row(20, 75, (x, i) => block(x, WALL_FOOT + 4 + y * 76, 69, 70, (i + y) % 2 ? '#F4FAFB' : '#DDEFF5', 8)),
    ),
    block(0, -30, SPAN, 30, '#C99A62'),
    block(0, -22, SPAN, 22, '#E7C193'),
  ],
  floor: '#EBCB9F',
  obstacles: {
    17: pic('cover-toaster'),
    14: pic('cover-milk'),
    13: pic('cover-stewpot'),
    16: pic('cover-jam'),
    2: pic('strawberry'),
    1: pic('egg'),
    6: pic('garlic'),
  },
});

/**
 * Presses when a cover is deep enough and lets go when the cat stops watching, until the right
 * mark shows.
 */
export const solve = sneakHome();
export const wrong = standInTheOpen();
