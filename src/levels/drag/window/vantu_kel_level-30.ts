/*
 * Sets up a castle painting that is completed in four quarters. `windowsOver` cuts the artwork and
 * returns the fields, the layers and the solution, while the play itself is inherited from
 * `WindowPainting`. The order of `corners` ties everything together, since windows, finished parts
 * and the king's wishes are matched by index.
 */
import { appears, artwork, hops, standingFrame, travels } from '#artwork';
import { pic, picture } from '#engine';
import { level, rightMark } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { paint, painting, papered, remark, square, sun, swaying } from '#scenery';
import { dashes, steadyHand, WindowPainting, windowsOver } from './WindowPainting';

/** The king's castle is painted quarter by quarter. */
export class vantu_kel_level_30 extends WindowPainting {}

const SIDE = 520;
const QUARTER = SIDE / 2;
const CENTRE = { x: 0, y: 130 };
const castle = artwork(
  'castle with flags',
  SIDE,
  SIDE,
  picture('castle', 'flagged-castle'),
  picture('dragon', 'dragon', square(195, 185, 115), hops(16, { seconds: 0.6, delay: 0.8 })),
  picture('swan', 'swan', square(190, -215, 80), travels(-70, 0, 1.6, 0.8)),
  picture('queen', headPicture(animals.rabbit, 'happy'), square(0, 28, 62), appears(0.8)),
  picture('pony', 'unicorn', square(-195, -165, 100), swaying(6, 0.8)),
  ...[-95, 95].map((x, i) => picture('sparkles', 'sparkles', square(x, 190 + 20 * i, 70), appears(1 + 0.2 * i))),
);
/**
 * Clockwise from the top left. Each wish asks for what the next quarter holds: the dragon at the
 * top right, the lake with the swan at the bottom right, the unicorn at the bottom left.
 * Reordering these means reordering the wishes.
 */
const corners = [
  { x: -1, y: 1 },
  { x: 1, y: 1 },
  { x: 1, y: -1 },
  { x: -1, y: -1 },
];
/**
 * The first quarter lies at (-130, 130) in the painting, so its home on the stage is (-130, 260);
 * the offset of (-95, -90) starts its window at (-225, 170).
 */
const quarters = windowsOver(
  castle,
  CENTRE,
  { width: QUARTER, height: QUARTER },
  corners.map(({ x, y }) => ({ at: { x: (x * QUARTER) / 2, y: (y * QUARTER) / 2 }, offset: { x: x * 95, y: -90 } })),
  painting('fold lines', CENTRE, [dashes(13), paint.at(0, 0, dashes(13), 1, 90)]),
);
const king = friend(
  'king',
  { animal: 'lion', wears: 'royal', feels: 'think', reacts: true },
  { x: -230, y: -490, size: 290 },
);
const painter = friend(
  'painter',
  { animal: 'squirrel', wears: 'apron', hat: 'beret', holds: pic('artist-palette'), looks: 'left', reacts: true },
  { x: 230, y: -490, size: 270 },
);
/**
 * Three wishes for four quarters: the last quarter ends the level, so nothing is left to ask for.
 */
const wishes = ['阳光不错。我的龙呢？', '好龙！再来一片湖。', '还差一匹独角兽！'].map((words, i) =>
  remark(`wish ${i}`, words, { x: 12, y: -280, width: 300, height: 130 }, 'left'),
);

export default level(
  vantu_kel_level_30,
  '完成画作。',
  { ...quarters.fields, patron: king, wishes },
  papered({ variant: 0, tone: 'rose', horizon: -130 }),
  standingFrame(CENTRE, castle, sun),
  ...quarters.canvas,
  king,
  painter,
  ...quarters.windows,
  ...wishes,
  rightMark({ y: -330 }),
);

export const solve = quarters.solve;
export const exceptions = steadyHand;
