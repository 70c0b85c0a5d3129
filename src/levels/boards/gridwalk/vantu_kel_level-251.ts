/*
 * Sets up a snow level on knitted tiles, with no ending beyond the onlooker's cheer.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, snow } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_251 extends GridWalk {}

const { line, row } = paint;

/**
 * Each stitch is a V 18 wide; at a spacing of 26 that leaves 8 between neighbours.
 */
const knitwear: BoardLook = {
  tile: '#FFF3F8',
  pattern: [-40, 40].map(y => row(4, 26, x => line('#D9B8EC', 5, x - 9, y + 6, x, y - 6, x + 9, y + 6))),
  bed: '#A57FD6',
  trail: '#2FC4B8',
  bloom: pic('penguin'),
};

export default gridWalk(vantu_kel_level_251, '-251', {
  ground: knitwear,
  place: snow,
  staging: { variant: 2, time: 'dawn' },
  obstacles: [
    { shows: pic('ice'), hides: pic('mammoth') },
    { shows: pic('seal'), calls: sound('clap') },
    { shows: pic('curling-stone'), calls: sound('clink') },
  ],
  onlooker: { animal: 'bear', fur: '#F4F1EC', wears: 'fishJumper' },
  at: -40,
  hat: 'beanie',
});

/**
 * Seventeen cells of a four by five box; the three left over match the obstacles.
 */
export const solve = path('-251', '←←↑→↑→↑↑←←←↓→↓←↓');
