import { node, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { hatPicture } from '#puppet';
import { bedroom, blue, lilac, pink, remark, shadowed, standingAt } from '#scenery';
import { mouseBoard, slides, waitingBelow } from './board';

const waiting = waitingBelow({ animal: 'mouse', wears: 'granny' });

const supper = node(
  'supper',
  {},
  ...shadowed(picture('cheese', 'cheese-wedge', standingAt(-270, -490, 150))),
  movesAtEnd({ x: 315, y: -8 }, 0.8),
);

/** Nap time. Granny waits with supper while the cats sleep. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    '..b...',
    '..b..a',
    'MM...a',
    '......',
    '..c...',
    '..c...',
  ],
  backdrop: bedroom({ variant: 3, bare: true, horizon: -330 }),
  wall: '#E7B57C',
  floor: ['#FFF6E3', '#FBEBCB'],
  cats: {
    cushions: [pink, blue, lilac],
    resting: 'sleep',
    last: 'yawn',
    wear: () => picture('hat', hatPicture('nightcap'), { y: 32, scale: 0.3 }),
  },
  asides: [remark('a says', '再睡五分钟……', { x: 80, y: 305, width: 230, height: 100 }, 'right')],
  waiting,
  front: [waiting, supper],
  arrival: { to: { x: 210, y: -462 }, hat: 'nightcap' },
});

export const solve = slides('a↑1 M→5');
