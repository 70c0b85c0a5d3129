import { appears, artwork, travels } from '#artwork';
import { pic, picture } from '#engine';
import { endsUp } from '#finale';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { paint, painting, square, street, sun, swaying, white } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { onlooker } from './onlooker';
import { SIDE, squareBoards } from './squareBoards';

const { block, edged, line, polygon, row } = paint;

const puff = (step: number) =>
  picture(
    'smoke',
    'chimney-puff',
    { x: 84 + 36 * step, y: 168, scale: 0.6 + 0.2 * step },
    appears(0.3 * step),
    travels(14, 10, 1.5),
  );
const art = artwork(
  'cottage',
  SIDE,
  SIDE,
  picture('cottage', 'garden-cottage'),
  picture('tenant', headPicture(animals.rabbit, 'happy'), square(58, -48, 76), appears(0.2), swaying(8, 0.9)),
  ...[0, 1, 2].map(puff),
  picture('print', pic('paw-prints'), square(-52, -78, 66), appears(0.4)),
  picture('print', pic('paw-prints'), { ...square(-62, 56, 66), angle: -30 }, appears(0.8)),
);
const { fields, things, moves } = squareBoards(art, {
  centre: { x: -130, y: 204 },
  mark: { x: -60, y: -250 },
  frame: white,
  // the corner piece belongs in no corner
  rows: ['aac', 'bac', 'bdd'],
  // just out of the grid's reach, or a tap would move them
  from: [
    [-340, -466],
    [134, 84],
    [-50, -466],
    [-261, -188],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'bear', wears: 'builder', holds: pic('paintbrush'), looks: 'left' },
  { x: 232, y: -470, size: 380 },
  endsUp('whistle'),
);
const words = onlooker('刷子干了，用彩色玻璃吧！', { x: 233, y: -8, width: 256, height: 108 });
/** The house is being painted on a building site. */
const scaffold = painting('scaffold', {}, [
  [-350, 40, 350].map(x => edged(block(x, -480, 18, 460, '#C9D2DC', 6))),
  line('#C9D2DC', 10, 40, -440, 350, -60),
  line('#C9D2DC', 10, 40, -60, 350, -440),
  edged(block(0, -46, 780, 30, sun, 6)),
  row(12, 62, x => polygon('#6B5A52', x - 20, -44, x, -44, x + 20, -18, x, -18)),
]);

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

export const solve = moves();
