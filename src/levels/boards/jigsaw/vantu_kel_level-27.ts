import { appears, artwork, hops, travels, vanishes } from '#artwork';
import { type Color, type NodeSpec, node, picture } from '#engine';
import { level } from '#level';
import { animals, headPicture, type Mood } from '#puppet';
import { patterned, square, swaying } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

function musician(x: number, y: number, fur: Color, suit: string, plays: Mood, instrument: NodeSpec) {
  const cat = { ...animals.cat, fur };
  return node(
    'musician',
    { x, y },
    swaying(5, 0.7),
    picture('suit', suit, { y: 62 }),
    picture('face', headPicture(cat), square(0, 160, 130), vanishes(0.2)),
    picture('playing face', headPicture(cat, plays), square(0, 160, 130), appears()),
    instrument,
  );
}

const band = artwork(
  'cat band',
  600,
  600,
  picture('roof', 'evening-roof'),
  musician(-200, -150, '#F5B04C', 'red-band-suit', 'proud', picture('violin', 'violin', square(30, 70, 120))),
  musician(195, -150, '#B9B4C4', 'teal-band-suit', 'whistle', picture('trumpet', 'trumpet', square(20, 80, 125))),
  musician(-75, -275, '#FFF6E3', 'teal-band-suit', 'laugh', picture('guitar', 'guitar', square(0, 60, 145))),
  musician(
    50,
    -90,
    '#C98B5E',
    'red-band-suit',
    'happy',
    picture('drum', 'drum', square(0, 35, 125), hops(6, { seconds: 0.2 })),
  ),
  picture('fan', headPicture(animals.mouse, 'love'), square(215, -250, 85), hops(22)),
  picture('fee', 'fish', square(95, -250, 75)),
  ...[-215, -60, 200].map((x, i) =>
    picture('notes', 'musical-notes', square(x, 110, 70), appears(0.2 * i), travels(20, 90, 1.6)),
  ),
);
const { fields, nodes, moves } = jigsaw(band, {
  rows: [3, 4, 3, 3],
  dealt: [
    [7, 11, 2],
    [12, 9, 0],
    [5, 3, 6, 4],
    [1, 10, 8],
  ],
});

export default level(JigsawLevel, '完成下面的拼图。', fields, patterned({ variant: 1, tone: 'mint' }), ...nodes);

export const solve = moves();
