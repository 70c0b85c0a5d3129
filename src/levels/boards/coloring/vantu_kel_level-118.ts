/*
 * Puts the rocket puzzle on a planet, with the picture riding on a rover and a dog looking on. It
 * runs on the same level class as the cottage puzzle and differs in fields and scenery.
 */
import { level } from '#level';
import { friend } from '#puppet';
import { outerSpace, paint, painting, sun } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { movesAlong } from './canvas';
import { onlooker } from './onlooker';
import { fields, things, ways } from './rocket';

const { at, block, disc, outlined, row, shade } = paint;

const viewer = friend(
  'viewer',
  { animal: 'dog', wears: 'spacesuit', feels: 'think', reacts: true },
  { x: -245, y: -470, size: 310 },
);
/**
 * The rover below is drawn at x 130, the picture's own `centre.x`, so the two have to move
 * together.
 */
const words = onlooker('我只会开火箭，涂色靠你啦！', { x: -232, y: -56, width: 264, height: 100 });
/** A rover carries the picture; the boards have floated away. */
const rover = painting('rover', {}, [
  at(130, -470, [
    shade(480),
    outlined(block(0, 34, 440, 36, '#C9D2DC', 12)),
    row(4, 116, x => [outlined(disc(x, 22, 76, '#5E5560')), outlined(disc(x, 22, 32, sun))]),
  ]),
]);

export default level(
  vantu_kel_level_117,
  '给火箭涂满颜色。',
  { ...fields, viewer, ...words },
  outerSpace({ variant: 2, bare: true, horizon: -330 }),
  rover,
  viewer,
  ...Object.values(words),
  ...things,
);

/**
 * Drags the boards in the order of `ways`, which is also their numbering.
 */
export const solve = movesAlong(ways);
