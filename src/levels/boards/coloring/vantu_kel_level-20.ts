/*
 * Floats the balloon puzzle in an open sky, where a pig watches. The clouds are computed from the
 * same `boards` as the puzzle: each lies 22 px below its board's lower edge, at y 330 - 73 - 22 =
 * 235 for the first.
 */
import { endsUp } from '#finale';
import { level } from '#level';
import { friend } from '#puppet';
import { openSky, paint, painting, remark, white } from '#scenery';
import { boards, endWordNode, hero, things, ways } from './balloon';
import { ColoringLevel } from './ColoringLevel';
import { movesAlong } from './canvas';

const { at, disc, merged, row } = paint;

export class vantu_kel_level_20 extends ColoringLevel {}

const viewer = friend(
  'viewer',
  { animal: 'pig', wears: 'sailorShirt', feels: 'think' },
  { x: -255, y: -470, size: 300 },
  endsUp('surprise', 'wave'),
);
const stillGrey = remark('still grey', '还有灰的！', { x: -250, y: -88, width: 232, height: 96 }, 'below');
/** Each board has drifted in on a cloud. */
const clouds = painting('clouds', {}, [
  boards.map(({ size: [, height], from: [x, y] }) =>
    at(x, y - height / 2 - 22, merged(row(5, 50, (puff, i) => disc(puff, 22, i % 2 ? 84 : 66, white)))),
  ),
]);

/**
 * The hero is a field here but no child of its own, because `things` already holds it inside the
 * end picture.
 */
export default level(
  vantu_kel_level_20,
  '给热气球上色。',
  { endWordNode, viewer, hero, stillGrey },
  openSky({ variant: 0, bare: true, horizon: -440 }),
  clouds,
  viewer,
  stillGrey,
  ...things,
);

export const solve = movesAlong(ways);
