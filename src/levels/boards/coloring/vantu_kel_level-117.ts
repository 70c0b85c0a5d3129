/*
 * Stages the cottage puzzle on a building site with a bear as the viewer. The layout module
 * supplies the nodes, the fields and the ways, so the puzzle and its solution can't drift apart.
 */
import { pic } from '#engine';
import { endsUp } from '#finale';
import { level } from '#level';
import { friend } from '#puppet';
import { paint, painting, street, sun } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { movesAlong } from './canvas';
import { fields, things, ways } from './cottage';
import { onlooker } from './onlooker';

const { block, edged, line, polygon, row } = paint;

const viewer = friend(
  'viewer',
  { animal: 'bear', wears: 'builder', holds: pic('held-brush'), looks: 'left' },
  { x: 232, y: -470, size: 380 },
  endsUp('whistle'),
);
/**
 * All six remarks share this place above the bear's head.
 */
const words = onlooker('刷子干了，用彩色玻璃吧！', { x: 233, y: -8, width: 256, height: 108 });
/** The house is being painted on a building site. */
const scaffold = painting('scaffold', {}, [
  [-350, 40, 350].map(x => edged(block(x, -480, 18, 460, '#C9D2DC', 6))),
  line('#C9D2DC', 10, 40, -440, 350, -60),
  line('#C9D2DC', 10, 40, -60, 350, -440),
  edged(block(0, -46, 780, 30, sun, 6)),
  row(12, 62, x => polygon('#6B5A52', x - 20, -44, x, -44, x + 20, -18, x, -18)),
]);

/**
 * The fields only point at nodes, so viewer and bubbles are listed again as children. `things`
 * comes last to keep the boards on top.
 */
export default level(
  vantu_kel_level_117,
  '给小屋涂满颜色。',
  { ...fields, viewer, ...words },
  street({ variant: 2, bare: true, horizon: -300 }),
  scaffold,
  viewer,
  ...Object.values(words),
  ...things,
);

export const solve = movesAlong(ways);
