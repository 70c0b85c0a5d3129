/*
 * Defines a street board at dusk with slanted stripes on its tiles and four obstacles, and exports
 * the route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, street } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_256 extends GridWalk {}

const { line, row } = paint;

/**
 * Each stripe is centred on its x and y: for x = 0 and y = 44 it goes from (-5, 40) to (5, 48).
 * The two values of y give two bands of stripes.
 */
const roadworks: BoardLook = {
  tile: '#D5D9E0',
  pattern: [-46, 44].map(y => row(4, 26, x => line('#FFCB45', 8, x - 5, y - 4, x + 5, y + 4))),
  bed: '#F29A2E',
  trail: '#4FA6EC',
  bloom: pic('sunflower'),
};

export default gridWalk(vantu_kel_level_256, '-256', {
  ground: roadworks,
  place: street,
  staging: { variant: 5, time: 'dusk' },
  obstacles: [
    { shows: pic('tractor'), hides: pic('beaver'), rise: 44, calls: sound('honk'), leaves: { x: -500, y: 0 } },
    { shows: pic('construction'), calls: sound('clink') },
    { shows: pic('brick'), hides: pic('mouse-face') },
    { shows: pic('construction'), calls: sound('clink') },
  ],
  onlooker: { animal: 'hippo', wears: 'builder' },
  at: 270,
  ending: { says: '午休？才九点！', feels: 'surprise', does: 'shrug' },
  hat: 'hardHat',
});

/**
 * This board is 6 cells wide and 4 high. The 19 steps cover 20 of its 24 cells, and the rest match
 * the four obstacles.
 */
export const solve = path('-256', '←↑↑→↑←←←↓→↓↓←←←↑→↑←');
