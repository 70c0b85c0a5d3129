/*
 * Builds a board that pairs young creatures and plants with their grown forms. Cards show the
 * young one in a tilted snapshot and the grown one in a flower-shaped portrait. In a reunion the
 * grown one fades in first in the list, and the young one is painted over it, smaller and to one
 * side. There are only three matches, and both exports count three.
 */
import { appears } from '#artwork';
import { node, type Picture, pic } from '#engine';
import { coral, paint, painting, papered, pink, sun, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { bust, thing } from './cards';

const { at, block, bothSides, disc, edged, inked, line, merged, outlined, polygon, times } = paint;

/**
 * The whole photo leans by 4 degrees, and baby() gives its icon the same angle so that it sits
 * straight in the picture. The pink tape runs from 86 to 108 and so straddles the upper edge at
 * 96.
 */
const snapshot = at(
  0,
  0,
  [
    outlined(block(0, -100, 172, 196, white, 6)),
    block(0, -62, 146, 144, '#F3DDB6'),
    line('#C9B9A6', 5, -46, -82, -26, -77, -8, -85, 14, -78, 44, -83),
    edged(block(0, 86, 70, 22, pink)),
  ],
  1,
  4,
);
/**
 * Fourteen petals, about 25.7 degrees apart, reach 82 + 18 = 100. Merging them with the disc first
 * keeps ink lines out of the flower; the pale centre is then laid over it.
 */
const portrait = [
  inked(
    merged(
      times(14, i => at(0, 0, disc(82, 0, 36, sun), 1, (i * 360) / 14)),
      disc(0, 0, 170, sun),
    ),
  ),
  edged(disc(0, 0, 152, '#D8EFE0')),
];
const baby = (icon: Picture) => thing(icon, 112, { y: 10, angle: 4 });
const grown = (icon: Picture) => thing(icon, 128);
const corkboard = painting(
  'corkboard',
  { x: -240, y: -462 },
  edged(block(0, 0, 250, 872, '#B9834F', 14), block(0, 14, 222, 844, '#DDB087', 8)),
);
const ribbon = painting('ribbon', { x: 240, y: 398 }, [
  edged(polygon(coral, -30, 0, 30, 0, 30, -880, 0, -850, -30, -880)),
  edged(bothSides(polygon(coral, 0, 0, 76, 26, 76, -26)), disc(0, 0, 32, coral)),
]);

/** Granny's wall of baby photos and portraits. Each grown-up is photographed with its younger self. */
export default matchingBoard({
  backdrop: papered({ variant: 6, tone: 'rose', horizon: -470 }),
  props: [corkboard, ribbon],
  frames: [snapshot, portrait],
  medallion: portrait,
  host: {
    animal: 'koala',
    wears: 'granny',
    holds: pic('camera'),
    feels: 'love',
    encore: { feels: 'cry', does: 'cry' },
  },
  surprise: node(
    'granny as a baby',
    { x: 205, y: -340, angle: 6, active: false },
    painting('snapshot', {}, snapshot),
    node(
      'in the photo',
      { y: -1, scale: 0.78 },
      bust({ animal: 'koala', wears: 'granny', feels: 'happy', holds: pic('baby-bottle') }),
    ),
  ),
  matches: [
    {
      cards: [baby(pic('baby-chick')), grown(pic('rooster'))],
      together: [
        thing(pic('rooster'), 190, { x: 20, y: -4 }, appears(0.6)),
        thing(pic('baby-chick'), 90, { x: -80, y: -66, scaleX: -1 }, swaying(8, 0.6)),
      ],
    },
    {
      cards: [baby(pic('bug')), grown(pic('butterfly'))],
      together: [
        thing(pic('butterfly'), 170, { x: 22, y: 22 }, appears(0.6)),
        thing(pic('bug'), 84, { x: -72, y: -76 }, swaying(10, 1)),
      ],
    },
    {
      cards: [baby(pic('seedling')), grown(pic('deciduous-tree'))],
      together: [
        thing(pic('deciduous-tree'), 200, { x: -18, y: 8 }, appears(0.6)),
        thing(pic('seedling'), 84, { x: 66, y: -62 }, swaying(8, 1)),
      ],
    },
  ],
});

export const solve = linkPairs(3);
export const wrong = crossPairs(3);
