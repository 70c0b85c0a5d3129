/*
 * Describes a sliding-block board in a bedroom and hands it to `mouseBoard`, which builds the
 * level. The same `waiting` node is both the figure that reacts to the win and an entry of
 * `front`, which puts it in the scene.
 */
import { picture } from '#engine';
import { hatPicture } from '#puppet';
import { bedroom, blue, lilac, pink, remark, shadowed, standingAt } from '#scenery';
import { mouseBoard, slides, waitingBelow } from './board';

const waiting = waitingBelow({ animal: 'mouse', wears: 'granny' });

/** The mouse will stop beside it. */
const supper = shadowed(picture('cheese', 'cheese-wedge', standingAt(45, -498, 150)));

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
  asides: [remark('a says', '再睡五分钟……', { x: 92, y: 310, width: 186, height: 124 }, 'right')],
  waiting,
  front: [waiting, ...supper],
  arrival: { to: { x: 210, y: -462 }, hat: 'nightcap' },
});

/**
 * Lifting a out of the third row clears the lane; the mouse then goes from columns 1 and 2 to 6
 * and 7, past the edge.
 */
export const solve = slides('a↑1 M→5');
