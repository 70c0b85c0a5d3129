/*
 * Sets up an underwater temple level without an ending, so nobody speaks when the path is done.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, underWater } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_249 extends GridWalk {}

const { block } = paint;

/**
 * The inner block repeats the tile's colour and leaves a frame of (92 - 72) / 2 = 10 on every
 * side.
 */
const sunkenTemple: BoardLook = {
  tile: '#C9F0E4',
  pattern: [block(0, -44, 92, 88, '#A9E0D0', 8), block(0, -34, 72, 68, '#C9F0E4', 6)],
  bed: '#2F9A9A',
  trail: '#FF7F6B',
  bloom: pic('oyster'),
};

export default gridWalk(vantu_kel_level_249, '-249', {
  ground: sunkenTemple,
  place: underWater,
  staging: { variant: 2 },
  obstacles: [
    { shows: pic('coral'), hides: pic('tropical-fish') },
    { shows: pic('amphora'), hides: pic('octopus') },
    { shows: pic('blowfish'), calls: sound('boing'), grows: 1.6 },
  ],
  onlooker: { animal: 'elephant', wears: 'beachShirt', accessory: 'snorkel' },
  at: -40,
  hat: 'bandana',
});

/**
 * Twenty-two cells of a five by five box; the three left over match the obstacles.
 */
export const solve = path('-249', '→→→→↓↓↓↓←←←←↑↑→↓→↑→↑←');
