import { artwork, travels, vanishes } from '#artwork';
import { type PartSpec, picture } from '#engine';
import { endsUp } from '#finale';
import { level } from '#level';
import { friend } from '#puppet';
import { beach, leaf, paint, painting, remark, square, swaying, white } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { SIDE, squareBoards } from './squareBoards';

const { block, line, row, times } = paint;

const turtle = (...motions: PartSpec[]) => picture('turtle', 'patchwork-turtle', { x: -15, y: -20 }, ...motions);
const art = artwork(
  'racing turtle',
  SIDE,
  SIDE,
  picture('track', 'racing-track'),
  turtle(vanishes()),
  picture('snail', 'snail', { ...square(-150, -158, 74), scaleX: -1 }, travels(290, 0, 1.5, 0.2)),
);
const { fields, things, moves } = squareBoards(art, {
  centre: { x: 0, y: 38 },
  mark: { x: -130, y: -330 },
  frame: leaf,
  rows: ['aab', 'acb', 'dde'],
  escapes: [turtle(travels(180, 0, 1.2, 0.2), swaying(1.5, 0.4))],
  // just out of the grid's reach, or a tap would move them
  from: [
    [-362, -476],
    [-360, -92],
    [228, -92],
    [-300, 280],
    [110, 280],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'rabbit', wears: 'sportsKit', feels: 'sleep', looks: 'left' },
  { x: 225, y: -480, size: 290 },
  endsUp('surprise', 'jump'),
);
/** The picture lies on a race track in the sand, just short of the finishing line. */
const finish = painting('finish', {}, [
  block(0, -210, 1300, 480, '#F0A27C'),
  times(5, i => line(white, 6, -650, i * 120 - 210, 650, i * 120 - 210)),
  times(12, i => row(2, 40, (x, k) => block(290 + x, i * 40 - 210, 40, 40, (i + k) % 2 ? white : '#8A7468'))),
]);

const besideHim = { x: 34, y: -300, width: 214, height: 120 };
const mumble = remark('mumble', '呼……还有灰的……', besideHim, 'right');
const inTheDark = remark('in the dark', '谁把灯关了……', besideHim, 'right');
const colouredTwice = remark('coloured twice', '呼……那块涂过了……', besideHim, 'right');
const crooked = remark('crooked', '呼……那块歪了……', besideHim, 'right');

export default level(
  vantu_kel_level_117,
  '给乌龟涂满颜色。',
  { ...fields, viewer, mumble, inTheDark, colouredTwice, crooked },
  beach({ variant: 1, time: 'dusk', bare: true, horizon: 440 }),
  finish,
  viewer,
  mumble,
  inTheDark,
  colouredTwice,
  crooked,
  ...things,
);

export const solve = moves();
