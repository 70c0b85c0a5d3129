/*
 * Sets up a farm level on straw; it has no ending of its own, so the onlooker simply cheers.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { farm, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_242 extends GridWalk {}

const { line } = paint;

/**
 * Every second straw is shifted by 22, from -46..24 to -24..46, so that their ends don't line up.
 */
const straw: BoardLook = {
  tile: '#FBE39A',
  pattern: [-38, -14, 12, 36].map((y, i) => line('#E8C468', 4, -46 + (i % 2) * 22, y, 24 + (i % 2) * 22, y + 4)),
  bed: '#C9583F',
  trail: '#5DB866',
  bloom: pic('hatching-chick'),
};

export default gridWalk(vantu_kel_level_242, '-242', {
  ground: straw,
  place: farm,
  staging: { variant: 4, time: 'dawn' },
  obstacles: [
    { shows: pic('wood'), hides: pic('fox') },
    { shows: pic('rooster'), calls: sound('cock-crow') },
  ],
  onlooker: { animal: 'sheep', wears: 'dungarees' },
  at: 40,
  hat: 'straw',
});

/**
 * Six cells of a four by two box; the two left over match the two obstacles.
 */
export const solve = path('-242', '→↓→↑→');
