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
  centre: { x: -138, y: 38 },
  mark: { x: -130, y: -330 },
  frame: leaf,
  // one cell too many: a board must cross the frame, as the turtle does
  rows: ['aadd', 'ccd.', 'cbb.'],
  escapes: [turtle(travels(315, 0, 1.2, 0.2), swaying(1.5, 0.4))],
  // just out of the grid's reach, or a tap would move them
  from: [
    [-330, 284],
    [50, 284],
    [-361, -480],
    [-99, -480],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'rabbit', wears: 'sportsKit', feels: 'sleep', looks: 'left' },
  { x: 268, y: -480, size: 290 },
  endsUp('surprise', 'jump'),
);
const TRACK = '#F0A27C';
/** The picture lies on a race track in the sand, just short of the finishing line. */
const finish = painting('finish', {}, [
  block(0, -210, 1300, 480, TRACK),
  block(0, -1000, 1300, 480, TRACK),
  line(white, 6, -650, -520, 650, -520),
  times(5, i => line(white, 6, -650, i * 120 - 210, 650, i * 120 - 210)),
  times(12, i => row(2, 40, (x, k) => block(290 + x, i * 40 - 210, 40, 40, (i + k) % 2 ? white : '#8A7468'))),
]);

const says = (name: string, text: string) => remark(name, text, { x: 264, y: -28, width: 192, height: 144 }, 'below');
const words = {
  advice: says('advice', '呼……用玻璃涂……'),
  stillGrey: says('still grey', '呼……还有灰的……'),
  beyond: says('beyond', '呼……出框也行……'),
  inTheDark: says('in the dark', '谁把灯关了……'),
  colouredTwice: says('coloured twice', '呼……那块涂过了……'),
  crooked: says('crooked', '呼……那块歪了……'),
  stiff: says('stiff', '呼……转不了……'),
};

export default level(
  vantu_kel_level_117,
  '给乌龟涂满颜色。',
  { ...fields, viewer, ...words },
  beach({ variant: 1, time: 'dusk', bare: true, horizon: 440 }),
  finish,
  viewer,
  ...Object.values(words),
  ...things,
);

export const solve = moves();
