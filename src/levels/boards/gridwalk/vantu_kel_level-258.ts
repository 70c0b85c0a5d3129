/*
 * Defines a café board with a wafer grid on its tiles, four obstacles and a closing line, and
 * exports the route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { cafe, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_258 extends GridWalk {}

const { line } = paint;

/**
 * Each d draws a pair: an upright line at x = d and a level one at y = d. Three values make six
 * lines, 30 apart in both directions.
 */
const wafers: BoardLook = {
  tile: '#FFE9BE',
  pattern: [-30, 0, 30].map(d => [line('#EFCB8A', 4, d, -50, d, 52), line('#EFCB8A', 4, -53, d, 53, d)]),
  bed: '#5CC2A8',
  trail: '#F2688C',
  bloom: pic('cherries'),
};

export default gridWalk(vantu_kel_level_258, '-258', {
  ground: wafers,
  place: cafe,
  staging: { variant: 2 },
  obstacles: [
    { shows: pic('teapot'), hides: pic('mouse-face') },
    { shows: pic('birthday-cake'), hides: pic('rabbit-face'), becomes: pic('fork-and-knife-with-plate') },
    { shows: pic('lollipop'), calls: sound('slurp-1') },
    { shows: pic('hot-beverage'), hides: pic('spouting-whale') },
  ],
  onlooker: { animal: 'hamster', wears: 'partyDress' },
  at: -30,
  ending: { says: '谁吃了我的蛋糕？', feels: 'cry' },
  hat: 'party',
});

/**
 * The start is the lower left cell of a field 6 wide and 5 high: the route never goes left of it
 * or below it.
 */
export const solve = path('-258', '→↑→→→↑←↑←←↓←↑↑→→→→↓→↓↓↓←←');
