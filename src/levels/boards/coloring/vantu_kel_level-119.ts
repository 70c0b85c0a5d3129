/*
 * Sets the turtle puzzle on a beach race track beside a sleeping rabbit. One of its boards has a
 * cell outside the frame, and the viewer has a remark about going beyond it. The bubbles are
 * written here and not taken from `onlooker`, because each one has its own sleepy wording.
 */
import { endsUp } from '#finale';
import { level } from '#level';
import { friend } from '#puppet';
import { beach, paint, painting, remark, white } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { movesAlong } from './canvas';
import { fields, things, ways } from './turtle';

const { block, line, row, times } = paint;

const viewer = friend(
  'viewer',
  { animal: 'rabbit', wears: 'sportsKit', feels: 'sleep', looks: 'left' },
  { x: 268, y: -480, size: 290 },
  endsUp('surprise', 'jump'),
);
/**
 * Colours two bands, y -210 to 270 and -1000 to -520. The sand between them is where the rabbit
 * stands, at y -480.
 */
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
/**
 * The keys become fields of the level, so they must keep the names it expects; the strings passed
 * to `says` name the nodes.
 */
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

export const solve = movesAlong(ways);
