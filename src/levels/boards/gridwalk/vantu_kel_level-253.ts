/*
 * Defines a desert board by handing a tile look and four obstacles to gridWalk, with a solution
 * registered through path under the same key, '-253'.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { desert, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_253 extends GridWalk {}

const { at, star } = paint;

const mosaic: BoardLook = {
  tile: '#FFF0D0',
  pattern: [at(0, 0, star(0, 0, 104, '#F6DBA8', 8)), inCorners(star(0, 0, 20, '#5CC2BE', 4))],
  bed: '#D3794A',
  trail: '#2DB5B0',
  bloom: pic('gem-stone'),
};

export default gridWalk(vantu_kel_level_253, '-253', {
  ground: mosaic,
  place: desert,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('palm-tree'), hides: pic('parrot') },
    { shows: pic('camel'), calls: sound('burp') },
    { shows: pic('amphora'), hides: pic('ghost') },
    { shows: pic('cactus'), hides: pic('hedgehog') },
  ],
  onlooker: { animal: 'alpaca', wears: 'tourist', hat: undefined },
  at: 275,
  hat: 'headband',
});

/**
 * The 20 steps touch 21 different cells of a 5 by 5 square and none twice. The 4 cells left over
 * match the four obstacles, so a new obstacle needs a new route.
 */
export const solve = path('-253', '↑→→→↓↓↓→↓←←↑←↓←↑↑→↑→');
