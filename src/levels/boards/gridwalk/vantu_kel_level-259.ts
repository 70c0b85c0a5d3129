/*
 * Defines a board in outer space with a floor colour of its own, and exports the route that solves
 * it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { outerSpace, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_259 extends GridWalk {}

const { disc, oval } = paint;

const moonBase: BoardLook = {
  tile: '#E6E8F7',
  pattern: [oval(0, 0, 92, 88, '#D5D8EE'), inCorners(disc(2, 2, 9, '#A6ABD0'))],
  bed: '#5B5794',
  trail: '#35D3A5',
  bloom: pic('ringed-planet'),
};

/**
 * The rocket's `leaves` has equal x and y, so its way is a diagonal. The two rocks look the same
 * but hide different figures, so the order of the list tells them apart only here.
 */
export default gridWalk(vantu_kel_level_259, '-259', {
  ground: moonBase,
  place: outerSpace,
  staging: { variant: 0, floor: '#E8A184' },
  obstacles: [
    { shows: pic('satellite-antenna'), calls: sound('phone') },
    { shows: pic('rock'), hides: pic('alien') },
    { shows: pic('rocket'), hides: pic('dog-face'), calls: sound('whoosh'), leaves: { x: 1100, y: 1100 } },
    { shows: pic('rock'), hides: pic('flying-saucer') },
  ],
  onlooker: { animal: 'monkey', wears: 'spacesuit' },
  at: -200,
  ending: { says: '那我怎么回家？', feels: 'afraid', does: 'wave' },
  hat: 'headphones',
});

/**
 * The route covers 26 of 30 cells without crossing itself, and goes no higher than its start.
 */
export const solve = path('-259', '→↓↓↓↓←↑↑←↓←↓←↑←↑→↑→→↑←←←↓');
