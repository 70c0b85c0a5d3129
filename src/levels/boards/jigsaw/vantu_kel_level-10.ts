/*
 * Builds a jigsaw of an undersea scene in three stages. The artwork is put together from still and
 * moving pictures, then jigsaw cuts and deals it, and its results are shared out: fields and nodes
 * go to the level, moves to the solution.
 */
import { appears, artwork, changing, hops, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, headPicture } from '#puppet';
import { patterned, square, swaying } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

export class vantu_kel_level_10 extends JigsawLevel {}

/**
 * Figures inside a node move with it: the captain and the mate sway with the submarine, and the
 * crown hops with the octopus. The three bubbles start at y = 40, 10 and -20 with sizes 44, 36 and
 * 28, each 0.2 seconds after the last.
 */
const dive = artwork(
  'cat in a submarine',
  600,
  600,
  picture('sea', 'coral-sea'),
  picture('jellyfish', 'jellyfish', square(-215, 210, 130), hops(20, { seconds: 0.9 })),
  picture('fish', 'tropical-fish', square(215, 215, 120), travels(-50, 20, 1.5)),
  node(
    'submarine',
    { x: -10, y: 25 },
    swaying(3, 1.4),
    picture('hull', 'little-submarine'),
    ...changing('captain', headPicture(animals.cat), headPicture(animals.cat, 'love'), square(78, 10, 98)),
    picture('mate', headPicture(animals.mouse), square(-52, 0, 54)),
  ),
  node(
    'octopus',
    { x: 190, y: -185 },
    hops(30),
    picture('swimmer', 'octopus', square(0, 0, 170)),
    picture('crown', 'crown', square(0, 92, 84), appears(0.4)),
  ),
  picture('crab', 'crab', square(-215, -250, 85), travels(90, 0, 1.5)),
  ...[0, 1, 2].map(i =>
    picture('bubble', 'soap-bubble', square(-255, 40 - 30 * i, 44 - 8 * i), appears(0.2 * i), travels(0, 110, 1.5)),
  ),
);
/**
 * The rows add up to 7 pieces, so `dealt` must hold each number from 0 to 6. A missing one would
 * make jigsaw fail when it looks up the piece's row.
 */
const { fields, nodes, moves } = jigsaw(dive, {
  rows: [2, 3, 2],
  dealt: [
    [5, 1],
    [4, 3, 2],
    [0, 6],
  ],
});

export default level(
  vantu_kel_level_10,
  '完成下面的拼图。',
  fields,
  patterned({ variant: 2, tone: 'butter' }),
  ...nodes,
);

export const solve = moves();
