/*
 * Builds a jigsaw of a cat band with the lid of its box on the table. Each musician comes from one
 * function, the moon is built on its own, and the artwork joins them before jigsaw cuts it. The
 * fields and nodes then go to the level, and the moves become the solution.
 */
import { appears, artwork, changing, hops, travels } from '#artwork';
import { type Color, type NodeSpec, node, type Picture, pic, picture } from '#engine';
import { level } from '#level';
import { animals, eyesPicture, hatPicture, headPicture, type Mood, mouthPicture } from '#puppet';
import { paint, painting, patterned, square, swaying } from '#scenery';
import { JigsawLevel, jigsaw, LID } from './JigsawLevel';

export class vantu_kel_level_27 extends JigsawLevel {}

/**
 * The instrument is a child of the musician, so it sways and grows with him: a drum of 105 appears
 * at 105 * 1.35, about 142.
 */
function musician(x: number, y: number, fur: Color, suit: Picture, plays: Mood, instrument: NodeSpec) {
  // A copy with its own fur, so that the shared cat keeps its colour.
  const cat = { ...animals.cat, fur };
  return node(
    'musician',
    { x, y, scale: 1.35 },
    swaying(5, 0.7),
    picture('suit', suit, { y: 62 }),
    ...changing('face', headPicture(cat), headPicture(cat, plays), square(0, 160, 130)),
    instrument,
  );
}

/** The music has woken it. */
const moon = node(
  'moon',
  { x: -176, y: 188 },
  appears(0.5),
  painting('face', {}, paint.outlined(paint.disc(0, 0, 104, '#FFE9A8'))),
  picture('eyes', eyesPicture('bored'), { y: -6, scale: 3.4 }),
  picture('mouth', mouthPicture('flat'), { y: -30, scale: 3.4 }),
  picture('headphones', hatPicture('headphones'), { y: 50, scale: 0.62 }),
);
/**
 * The two clouds of notes take their delay from their index: the left one appears at once, the
 * right one after 0.2 seconds.
 */
const band = artwork(
  'cat band',
  510,
  510,
  picture('roof', 'evening-roof', square(0, 0, 510)),
  moon,
  musician(
    0,
    -150,
    '#FFF6E3',
    pic('red-band-suit'),
    'laugh',
    picture('drum', 'drum', square(0, 30, 105), hops(6, { seconds: 0.2 })),
  ),
  musician(-168, -240, '#F5B04C', pic('teal-band-suit'), 'proud', picture('guitar', 'guitar', square(5, 60, 125))),
  musician(165, -240, '#B9B4C4', pic('teal-band-suit'), 'whistle', picture('trumpet', 'trumpet', square(0, 65, 115))),
  picture('fan', headPicture(animals.mouse, 'love'), square(0, -214, 76), hops(22)),
  ...[-180, 170].map((x, i) =>
    picture('notes', 'bright-notes', square(x, 80, 70), appears(0.2 * i), travels(20, 70, 1.6)),
  ),
);
/**
 * The 13 pieces lie in five rows, though the picture has four. LID must stand in two rows that
 * follow each other, as the lid is placed halfway between the first of them and the next. At 220 +
 * 2 * 16 = 252 it is lower than two rows of 510 / 4 = 127.5.
 */
const { fields, nodes, moves } = jigsaw(band, {
  rows: [3, 4, 3, 3],
  dealt: [
    [7, LID, 2],
    [12, LID, 0],
    [5, 11, 3],
    [9, 1, 6],
    [4, 10, 8],
  ],
});

export default level(vantu_kel_level_27, '完成下面的拼图。', fields, patterned({ variant: 1, tone: 'mint' }), ...nodes);

export const solve = moves();
