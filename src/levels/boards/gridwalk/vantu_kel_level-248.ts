/*
 * Sets up a reef level under water, where the frog ends as a teacher with book and cap.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, underWater } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_248 extends GridWalk {}

const { disc } = paint;

const reef: BoardLook = {
  tile: '#FFD9DF',
  pattern: [disc(-40, 36, 17, '#FFF3F4'), disc(-25, 44, 8, '#FFF3F4'), disc(41, -36, 14, '#F7B9C5')],
  bed: '#E9798F',
  trail: '#2FC4B8',
  bloom: pic('tropical-fish'),
};

/**
 * The startled octopus swells to about 1.27 by 1.51 before it springs back to its normal size.
 */
export default gridWalk(vantu_kel_level_248, '-248', {
  ground: reef,
  place: underWater,
  staging: { variant: 1 },
  obstacles: [
    { shows: pic('coral'), hides: pic('shrimp') },
    { shows: pic('octopus'), calls: sound('plop-1'), grows: 1.35 },
  ],
  onlooker: { animal: 'frog', wears: 'diver' },
  at: 170,
  ending: { says: '同学们，请坐！', holds: pic('open-book'), hat: 'graduate' },
  hat: 'tiara',
});

/**
 * Eighteen cells of a four by five box; the two left over match the obstacles.
 */
export const solve = path('-248', '→→↓↓→↓↓←←←↑↑↑→↓↓→');
