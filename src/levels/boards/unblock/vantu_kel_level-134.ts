import { pic, picture } from '#engine';
import { coral, office, paint, painting, remark, shadowed, standingAt } from '#scenery';
import { mouseBoard, slides, waitingBelow } from './board';

const { bothSides, outlined, polygon } = paint;
const bowTie = outlined(bothSides(polygon(coral, 0, 0, 22, 12, 22, -12)));

const waiting = waitingBelow({ animal: 'hamster', wears: 'shirtAndTie', holds: pic('alarm-clock') });

/** The mouse will stop beside it. */
const luggage = shadowed(picture('briefcase', 'briefcase', standingAt(45, -498, 130)));

/** The cats' meeting goes on and on, and the mouse's bus is due. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    'bba...',
    '..a...',
    'MMac.e',
    '...c.e',
    '....d.',
    '....d.',
  ],
  backdrop: office({ variant: 4, bare: true, horizon: -330, tone: 'mint' }),
  wall: '#8D99A8',
  floor: ['#C9D6E6', '#B9C9DD'],
  cats: {
    cushions: ['#7C9BCB', '#83BDB3', '#A595CC'],
    resting: 'bored',
    last: 'talk',
    wear: () => painting('bow tie', { y: -38 }, bowTie),
  },
  // each below the faces of the first row, and clear of the mouse
  asides: [
    remark('a says', '请看下一页……', { x: -208, y: 32, width: 176, height: 100 }, 'right'),
    remark('c says', '我再补充一点……', { x: -135, y: 247, width: 230, height: 86 }, 'right'),
    remark('e says', '这事发封邮件不就行了？', { x: 50, y: 247, width: 250, height: 86 }, 'right'),
  ],
  waiting,
  front: [waiting, ...luggage],
  arrival: { to: { x: 210, y: -462 }, hat: 'bowler' },
});

export const solve = slides('a↓3 c↑2 e↑2 M→5');
