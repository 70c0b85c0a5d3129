/*
 * Builds a board of three chains that run from the top row through the middle one to the bottom.
 * Three frames select the row layout, and the position of an icon in stages sets both its row and
 * its size. Because there is a host, the rows close up above it and the winning pictures hang on
 * medallions.
 */
import { type Color, node, type Picture, pic } from '#engine';
import { leaf, paint, painting, park, pink, sun, swaying, white } from '#scenery';
import { crossChains, linkChains, matchingBoard } from './board';
import { thing } from './cards';

const { at, block, bothSides, disc, edged, inked, line, merged, oval, row, times } = paint;

/**
 * Fewer petals are drawn larger, 54 across for 12 and 62 for 10, so neighbours overlap and the
 * flower stays about CARD wide. The 90 degrees put the first petal on the vertical axis, where the
 * pins lie.
 */
const bloom = (petals: number, color: Color) => [
  inked(
    merged(
      times(petals, i => at(0, 0, disc(66, 0, 480 / petals + 14, color), 1, (i * 360) / petals + 90)),
      disc(0, 0, 150, color),
    ),
  ),
  edged(disc(0, 0, 152, '#FFFBEF')),
];
const stages = (...icons: Picture[]) => icons.map((icon, i) => thing(icon, 100 + i * 16));
/**
 * The sway sits on the parent, so the glasses move together with the icon.
 */
const aged = (icon: Picture, x: number, y: number, size: number) =>
  node('elder', {}, swaying(4, 2.4), thing(icon, 196), thing(pic('glasses'), size, { x, y }));
/** Three tiers of window boxes, in which the cards grow. */
const flowerStand = painting('flower stand', { y: -490 }, [
  bothSides(edged(block(352, 0, 18, 880, white, 8))),
  times(3, i =>
    at(0, 146 + i * 265, [
      row(3, 240, x => at(x, 20, [line('#6DB33A', 10, 0, 0, 0, 60), bothSides(edged(oval(84, 22, 64, 24, leaf)))])),
      edged(block(0, 0, 730, 34, '#D98F63', 8)),
    ]),
  ),
]);

/** Small, bigger, grown up. The gardener sleeps through it, and at the end all three need reading glasses. */
export default matchingBoard({
  guided: true,
  backdrop: park({ variant: 2, time: 'dawn', horizon: -300 }),
  props: [flowerStand],
  frames: [bloom(12, leaf), bloom(10, sun), bloom(9, pink)],
  medallion: bloom(14, white),
  host: {
    animal: 'sloth',
    wears: 'grandpa',
    feels: 'sleep',
    does: 'sleep',
    encore: { feels: 'surprise', does: 'stand', holds: pic('hourglass-done') },
  },
  matches: [
    { cards: stages(pic('egg'), pic('hatching-chick'), pic('chicken')), together: aged(pic('chicken'), -16, 4, 130) },
    {
      cards: stages(pic('chestnut'), pic('seedling'), pic('deciduous-tree')),
      together: aged(pic('deciduous-tree'), 0, 30, 130),
    },
    {
      cards: stages(pic('crescent-moon'), pic('first-quarter-moon'), pic('full-moon')),
      together: aged(pic('full-moon-face'), 0, 22, 170),
    },
  ],
});

export const solve = linkChains();
/**
 * Egg and chick end at the tree, chestnut and seedling at the chicken; the moons stay right.
 */
export const wrong = crossChains();
