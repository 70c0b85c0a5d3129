import { appears, artwork, travels } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { square, street, swaying, white } from '#scenery';
import { vantu_kel_level_117 } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { SIDE, squareBoards } from './squareBoards';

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
);
const { fields, things, moves } = squareBoards(art, {
  frame: white,
  rows: ['aab', 'abb', 'ccc'],
  from: [
    [-320, -320],
    [60, -320],
    [-196, -475],
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'bear', wears: 'builder', holds: 'paintbrush', looks: 'left', reacts: true },
  { x: 295, y: -30, size: 310 },
);

export default level(
  vantu_kel_level_117,
  '给小屋涂满颜色。',
  fields,
  street({ variant: 2, bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
