import { label, pic } from '#engine';
import { classroom, coral, ink, leaf, paint, painting, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { plate } from './cards';
import { rack, shelves, uprights } from './racks';

const { at, block, bothSides, disc, edged, line, merged, outlined, oval, polygon, row, times } = paint;

/** A counting lesson. The hamster can hardly wait, and leaves only the stones. */
const slate = [outlined(block(0, -90, 186, 180, wood, 14)), edged(block(0, -72, 150, 144, '#3F7561', 6))];
const cherry = [
  line(ink, 12, 0, 20, 4, 38, 16, 50),
  line(leaf, 4, 0, 20, 4, 38, 16, 50),
  outlined(disc(0, 0, 52, '#E8384F')),
  oval(-10, 9, 11, 14, '#FFB3BC'),
];
const stone = [line('#5E9E3A', 6, 0, 10, 6, 32, 20, 44), outlined(oval(0, 0, 26, 32, '#E3B98A'))];
/** The places of one to four things on a plate. */
// biome-ignore format: a table
const helpings: [x: number, y: number][][] = [
  [[0, -8]],
  [[-32, -8], [32, -8]],
  [[0, 20], [-38, -32], [38, -32]],
  [[-42, 20], [22, 24], [-22, -42], [42, -36]],
];
const digit = (count: number, size: number, y = 0) =>
  label('digit', count, { y, color: white }, { size, outline: { color: ink, width: 6 } });
const cherryTree = [
  edged(block(0, 30, 34, 300, '#A9744F')),
  merged(times(8, i => bothSides(disc(i % 2 ? 44 : 60, 200 + i * 92, 132, '#9BD08A')))),
  edged(polygon(coral, -80, 0, 80, 0, 104, 110, -104, 110)),
];

export default matchingBoard({
  backdrop: classroom({ variant: 2, tone: 'blue' }),
  props: [rack('left', cherryTree), rack('right', uprights('#B9834F', 84), shelves(wood))],
  frames: [plate(leaf), slate],
  medallion: slate,
  host: {
    animal: 'hamster',
    wears: 'braces',
    hat: 'graduate',
    holds: pic('spoon'),
    feels: 'yum',
    encore: { feels: 'chew', does: 'hug', holds: pic('cherries') },
  },
  matches: helpings.map((places, i) => ({
    cards: [
      painting(
        'cherries',
        {},
        places.map(([x, y]) => at(x, y, cherry)),
      ),
      digit(i + 1, 120),
    ],
    together: [
      digit(i + 1, 130, 42),
      painting(
        'stones',
        { y: -66 },
        row(i + 1, 46, x => at(x, 0, stone)),
      ),
    ],
  })),
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
