/*
 * Sets up an autumn forest level with an onlooker on the left, whose words therefore appear on the
 * right.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { forest, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_244 extends GridWalk {}

const { at, oval } = paint;

const leafFall: BoardLook = {
  tile: '#FFD9A8',
  pattern: inCorners(at(0, 0, oval(0, 0, 24, 13, '#F0A05A'), 1, 40)),
  bed: '#B9603A',
  trail: '#8F6BC4',
  bloom: pic('maple-leaf'),
};

/**
 * A growth below 1 makes the startled snail shrink to about 0.61 by 0.73 and stay so for 0.6
 * seconds.
 */
export default gridWalk(vantu_kel_level_244, '-244', {
  ground: leafFall,
  place: forest,
  staging: { variant: 5, time: 'dusk' },
  obstacles: [
    { shows: pic('mushroom'), hides: pic('lady-beetle') },
    { shows: pic('wood'), hides: pic('hedgehog') },
    { shows: pic('snail'), calls: sound('boing'), grows: 0.65 },
  ],
  onlooker: { animal: 'owl', wears: 'cardigan', accessory: 'spectacles' },
  at: -170,
  ending: { says: '我才刚扫完！', holds: pic('broom'), feels: 'angry' },
  hat: 'detective',
});

/**
 * Thirteen cells of a four by four box; the three left over match the obstacles.
 */
export const solve = path('-244', '↑→↑←←↓←↑↑→→→');
