/*
 * Sets up a snow level in which a raccoon makes off with the onlooker's sled at the end.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, snow } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_250 extends GridWalk {}

const { line } = paint;

const ice: BoardLook = {
  tile: '#D3F0FC',
  pattern: [
    line('#FFFFFF', 7, -46, 18, -22, 42),
    line('#FFFFFF', 4, -46, 36, -40, 42),
    line('#FFFFFF', 4, 28, -42, 46, -24),
  ],
  bed: '#6FAEDD',
  trail: '#F25F6B',
  bloom: pic('snowflake'),
};

/**
 * A rise of 24 instead of the usual 62 keeps the raccoon low in the sled. The departure moves the
 * whole obstacle, so it rides along to the left.
 */
export default gridWalk(vantu_kel_level_250, '-250', {
  ground: ice,
  place: snow,
  staging: { variant: 0 },
  obstacles: [
    pic('evergreen-tree'),
    { shows: pic('snowman-without-snow'), hides: pic('rabbit-face') },
    { shows: pic('evergreen-tree'), hides: pic('owl') },
    { shows: pic('sled'), hides: pic('raccoon'), rise: 24, calls: sound('whoosh'), leaves: { x: -500, y: -60 } },
    null,
    pic('evergreen-tree'),
  ],
  onlooker: { animal: 'penguin', wears: 'winterCoat' },
  at: 60,
  ending: { says: '抓贼！我的雪橇！', feels: 'angry', does: 'stomp' },
  hat: 'headphones',
});

/**
 * Nineteen cells of a five by five box; the six left over match the six entries, null included.
 */
export const solve = path('-250', '↓→→↑→↓↓↓↓←↑↑←↓←↑←↑');
