/*
 * Sets up a one-stroke level that a straight drag to the right solves, with a guiding hand to show
 * it.
 */
import { pic } from '#engine';
import type { BoardLook } from '#gridwalk';
import { farm, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_240 extends GridWalk {}

const { at, disc, line, row } = paint;

const tuft = row(3, 6, x => line('#8CC95A', 4, x, 0, x * 1.8, 13));
const turf: BoardLook = {
  tile: '#B9E87C',
  pattern: [at(-38, 30, tuft), at(38, -42, tuft), disc(42, 36, 9, '#FFFFFF')],
  bed: '#B9834F',
  trail: '#FF7F6B',
  bloom: pic('cherry-blossom'),
};

/**
 * If the grid has a single row, the obstacles go into a row added beneath it, and the nulls keep
 * every second place there free.
 */
export default gridWalk(vantu_kel_level_240, '-240', {
  ground: turf,
  place: farm,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('tulip'), hides: pic('honeybee') },
    null,
    { shows: pic('bucket'), hides: pic('baby-chick') },
    null,
  ],
  onlooker: { animal: 'pig', wears: 'gardener' },
  at: 190,
  ending: { says: '阿嚏！我花粉过敏！', feels: 'cry', does: 'sneeze' },
  guided: true,
});

export const solve = path('-240', '→→→');
