/*
 * Sets up a small picnic level on a checked cloth.
 */
import { pic } from '#engine';
import type { BoardLook } from '#gridwalk';
import { meadow, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_241 extends GridWalk {}

const { block } = paint;

/**
 * The stripes are translucent, so they add up to darker squares where they cross.
 */
const picnic: BoardLook = {
  tile: '#FFFFFF',
  pattern: [-36, 0, 36].map(d => [block(d, -52, 18, 104, '#FF7F8E55'), block(0, d - 9, 108, 18, '#FF7F8E55')]),
  bed: '#F2788A',
  trail: '#4FA6EC',
  bloom: pic('strawberry'),
};

export default gridWalk(vantu_kel_level_241, '-241', {
  ground: picnic,
  place: meadow,
  staging: { variant: 2 },
  obstacles: [{ shows: pic('sunflower'), hides: pic('honeybee') }],
  onlooker: { animal: 'rabbit', wears: 'sundress' },
  at: 200,
  ending: { says: '草莓？我自己带了饭。', holds: pic('carrot'), feels: 'yum' },
  hat: 'flowers',
});

/**
 * Five cells of a three by two box. The sixth lies under the last step, and a bee there rises just
 * 62 * 0.7 = 43.4 at the end.
 */
export const solve = path('-241', '↓→↑→');
