/*
 * Defines a castle board at dawn with flowers in the tile corners and five obstacles, and exports
 * the route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { castle, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_262 extends GridWalk {}

const { star } = paint;

/**
 * The pattern is the result of inCorners itself, with no list around it, as there is nothing else
 * to draw.
 */
const flowerBeds: BoardLook = {
  tile: '#E4F7D0',
  pattern: inCorners(star(0, 0, 22, '#C9A0F0')),
  bed: '#8F6BC4',
  trail: '#E8508F',
  bloom: pic('frog'),
};

export default gridWalk(vantu_kel_level_262, '-262', {
  ground: flowerBeds,
  place: castle,
  staging: { variant: 1, time: 'dawn' },
  obstacles: [
    { shows: pic('crystal-ball'), hides: pic('unicorn'), calls: sound('magic') },
    { shows: pic('swan'), calls: sound('honk') },
    { shows: pic('deciduous-tree'), calls: sound('swish') },
    { shows: pic('fountain'), hides: pic('tropical-fish') },
    { shows: pic('deciduous-tree'), hides: pic('owl') },
  ],
  onlooker: { animal: 'cat', wears: 'wizard' },
  at: 40,
  hat: 'wizard',
});

/**
 * With five obstacles on 5 by 5 cells, 20 are left to walk. The 19 steps touch just these,
 * counting the start.
 */
export const solve = path('-262', '←↑↑→↓→↓→→↑←↑↑↑←↓←↑←');
