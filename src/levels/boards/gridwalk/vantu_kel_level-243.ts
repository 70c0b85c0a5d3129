/*
 * Sets up a forest level on tree stumps, where the onlooker finishes with a chestnut in hand.
 */
import { pic } from '#engine';
import type { BoardLook } from '#gridwalk';
import { forest, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_243 extends GridWalk {}

const { arc, curve } = paint;

/**
 * The rings are full circles; with half its line of 4 the outer one reaches 47 from the middle.
 */
const stumps: BoardLook = {
  tile: '#F2D3A0',
  pattern: [28, 45].map(radius => curve('#DDB477', 4, arc(0, 0, radius, radius, 0, 360))),
  bed: '#6FA85A',
  trail: '#F2685C',
  bloom: pic('four-leaf-clover'),
};

export default gridWalk(vantu_kel_level_243, '-243', {
  ground: stumps,
  place: forest,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('evergreen-tree'), hides: pic('owl') },
    { shows: pic('mushroom'), hides: pic('mouse-face') },
  ],
  onlooker: { animal: 'squirrel', wears: 'checkedShirt' },
  at: 200,
  ending: { says: '真走运！我的栗子找到了！', holds: pic('chestnut'), feels: 'love' },
  hat: 'cap',
});

/**
 * Ten cells of a three by four box, ending beside the column of the start; the two left over match
 * the two obstacles.
 */
export const solve = path('-243', '↓→↓↓←←↑↑↑');
