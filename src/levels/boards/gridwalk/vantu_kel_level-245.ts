/*
 * Sets up a beach level on striped towels, where the onlooker ends up with a drink and shades.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { beach, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_245 extends GridWalk {}

const { block, row } = paint;

const towels: BoardLook = {
  tile: '#FFFFFF',
  pattern: row(3, 36, x => block(x, -52, 18, 106, '#C4F0E8')),
  bed: '#FF8F6B',
  trail: '#2DB5B0',
  bloom: pic('tropical-drink'),
};

/**
 * An x of 0 counts as the left side, so the otter looks right and its words stand to its right.
 */
export default gridWalk(vantu_kel_level_245, '-245', {
  ground: towels,
  place: beach,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('umbrella-on-ground'), hides: pic('turtle') },
    { shows: pic('palm-tree'), hides: pic('parrot') },
    { shows: pic('crab'), calls: sound('snap') },
  ],
  onlooker: { animal: 'otter', wears: 'swimRing' },
  at: 0,
  ending: { says: '我只点了一杯……好吧！', holds: pic('tropical-drink'), accessory: 'shades' },
  hat: 'sailor',
});

/**
 * Seventeen cells of a five by four box; the three left over match the obstacles.
 */
export const solve = path('-245', '→→→→↑←←←←↑→↑→→↓→');
