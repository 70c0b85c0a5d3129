/*
 * Sets up a snowy night level on gingerbread, which ends with a ringing bell and a dizzy onlooker.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, snow } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_252 extends GridWalk {}

const { block } = paint;

/**
 * The brown block is inset by 5 all round, and what shows of the cream one beneath is the icing.
 */
const gingerbread: BoardLook = {
  tile: '#D9985E',
  pattern: [block(0, -47, 100, 96, '#FFF6E3', 16), block(0, -42, 90, 86, '#D9985E', 12)],
  bed: '#D9454F',
  trail: '#5DB866',
  bloom: pic('bell'),
};

/**
 * The bell is taken out of the ending and played, while feels and hands go on to the deer as its
 * pose.
 */
export default gridWalk(vantu_kel_level_252, '-252', {
  ground: gingerbread,
  place: snow,
  staging: { variant: 4, time: 'night' },
  obstacles: [
    { shows: pic('wrapped-gift'), hides: pic('teddy-bear') },
    { shows: pic('snowman-without-snow'), hides: pic('rabbit-face') },
    { shows: pic('evergreen-tree'), hides: pic('owl') },
    { shows: pic('wrapped-gift'), hides: pic('nesting-dolls') },
  ],
  onlooker: { animal: 'deer', wears: 'stripedJumper', accessory: 'redNose' },
  at: 0,
  ending: { says: '你说什么？我听不见！', feels: 'dizzy', hands: 'ears', sounds: sound('bell') },
  hat: 'nightcap',
});

/**
 * Twenty-one cells of a five by five box; the four left over match the obstacles.
 */
export const solve = path('-252', '→↓→↑→→↓←↓↓→↓←←←←↑→↑←');
