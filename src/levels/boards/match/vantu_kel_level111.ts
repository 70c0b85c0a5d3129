import { appears, vanishes } from '#artwork';
import { label, node, pic } from '#engine';
import { classroom, coral, ink, leaf, paint, painting, pink, sun, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { plate } from './cards';
import { rack, shelves, uprights } from './racks';

const { arc, at, block, bothSides, curve, disc, edged, line, merged, outlined, oval, polygon, row, times } = paint;

/** A counting lesson with pictures that look like digits. The hamster can hardly wait, and leaves only the stones. */
const slate = [outlined(block(0, -90, 186, 180, wood, 14)), edged(block(0, -72, 150, 144, '#3F7561', 6))];
const cherry = [
  line(ink, 12, 0, 20, 4, 38, 16, 50),
  line(leaf, 4, 0, 20, 4, 38, 16, 50),
  outlined(disc(0, 0, 52, '#E8384F')),
  oval(-10, 9, 11, 14, '#FFB3BC'),
];
const stone = [line('#5E9E3A', 6, 0, 10, 6, 32, 20, 44), outlined(oval(0, 0, 26, 32, '#E3B98A'))];
/** The places of up to three things on a plate. */
// biome-ignore format: a table
const helpings: [x: number, y: number][][] = [
  [],
  [[0, -8]],
  [[-32, -8], [32, -8]],
  [[0, 20], [-38, -32], [38, -32]],
];

const doughnut = [
  outlined(oval(0, 0, 92, 118, pink), oval(0, 0, 36, 58, '#3F7561')),
  times(9, i => at(0, 0, at(0, 42, block(0, 0, 5, 12, i % 2 ? white : sun, 2), 1, 60 * i), 1, i * 40)),
];
const pencil = [
  outlined(polygon('#F7DDB4', -17, 32, 17, 32, 0, 64), block(0, -44, 34, 76, sun), block(0, -62, 34, 20, pink, 6)),
  polygon(ink, -6, 53, 6, 53, 0, 64),
  line('#E5A94F', 4, 0, -40, 0, 30),
];
/** Its neck and body make a two. */
const neck = [...arc(-4, 30, 25, 24, 165, -35), ...arc(6, -34, 36, 14, 170, 190)];
const swan = [
  outlined(polygon(coral, -24, 48, -24, 24, -62, 26)),
  curve(ink, 30, neck),
  outlined({
    color: white,
    points: [...arc(-2, -38, 40, 24, 120, 290), { x: 40, y: -50 }, { x: 62, y: -10 }, { x: 24, y: -20 }],
  }),
  curve(white, 17, neck),
  disc(-15, 46, 8, ink),
];
const digit = (count: number, size: number) =>
  label('digit', count, { color: white }, { size, outline: { color: ink, width: 6 } });
const onSlates = [doughnut, pencil, swan].map(art => painting('lookalike', {}, art)).concat(digit(3, 120));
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
  matches: helpings.map((places, count) => ({
    cards: [
      painting(
        'cherries',
        {},
        places.map(([x, y]) => at(x, y, cherry)),
      ),
      onSlates[count]!,
    ],
    together: [
      node('drawn', { y: 42 }, vanishes(0.6), onSlates[count]!),
      node('counted', { y: 42 }, appears(0.6), digit(count, 130)),
      painting(
        'stones',
        { y: -66 },
        row(count, 46, x => at(x, 0, stone)),
      ),
    ],
  })),
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
