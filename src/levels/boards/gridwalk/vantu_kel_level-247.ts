/*
 * Sets up a pirate level at dusk, in which the onlooker swaps to a tiara at the end.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { beach, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_247 extends GridWalk {}

const { disc, line, row } = paint;

const pirateDeck: BoardLook = {
  tile: '#C99463',
  pattern: [row(2, 38, x => line('#A9744F', 4, x, -50, x, 52)), inCorners(disc(0, 0, 8, '#7A5238'))],
  bed: '#5E4A52',
  trail: '#E8505B',
  bloom: pic('gem-stone'),
};

/**
 * The staging is spread after the computed horizon, so its 268 wins. The hat inside the ending
 * goes to the crocodile, the outer one to the cow.
 */
export default gridWalk(vantu_kel_level_247, '-247', {
  ground: pirateDeck,
  place: beach,
  // so far up, the title hides all of the boat and not just its sail
  staging: { variant: 5, time: 'dusk', horizon: 268 },
  obstacles: [
    { shows: pic('palm-tree'), hides: pic('parrot') },
    { shows: pic('coconut'), calls: sound('bonk') },
    { shows: pic('crab'), calls: sound('snap') },
    { shows: pic('bucket'), hides: pic('octopus') },
  ],
  onlooker: { animal: 'crocodile', wears: 'pirate' },
  at: 110,
  ending: { says: '看什么看？挺配我的。', holds: pic('gem-stone'), hat: 'tiara', feels: 'kiss' },
  hat: 'pirate',
});

/**
 * Sixteen cells of a four by five box; the four left over match the obstacles.
 */
export const solve = path('-247', '→↓↓→↑→↑←↑→↑←←↓←');
