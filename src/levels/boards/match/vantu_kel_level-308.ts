import { type Color, node } from '#engine';
import { leaf, paint, park, pink, sun, swaying, white } from '#scenery';
import { crossChains, linkChains, matchingBoard } from './board';
import { thing } from './cards';

const { at, disc, edged, inked, merged, times } = paint;

/** Small, bigger, grown up. Time flies: at the end all three need reading glasses. */
const bloom = (petals: number, color: Color) => [
  inked(
    merged(
      times(petals, i => at(0, 0, disc(66, 0, 480 / petals + 14, color), 1, (i * 360) / petals + 90)),
      disc(0, 0, 150, color),
    ),
  ),
  edged(disc(0, 0, 152, '#FFFBEF')),
];
const stages = (...icons: string[]) => icons.map((icon, i) => thing(icon, 100 + i * 16));
const aged = (icon: string, x: number, y: number, size: number) =>
  node('elder', {}, swaying(4, 2.4), thing(icon, 196), thing('glasses', size, { x, y }));

export default matchingBoard({
  guided: true,
  backdrop: park({ variant: 2, time: 'dawn', horizon: -300 }),
  frames: [bloom(12, leaf), bloom(10, sun), bloom(9, pink)],
  medallion: bloom(14, white),
  host: { animal: 'sloth', wears: 'grandpa', holds: 'hourglass-done', encore: { feels: 'surprise', does: 'stand' } },
  matches: [
    { cards: stages('egg', 'hatching-chick', 'chicken'), together: aged('chicken', -10, 16, 130) },
    { cards: stages('chestnut', 'seedling', 'deciduous-tree'), together: aged('deciduous-tree', 0, 30, 130) },
    { cards: stages('crescent-moon', 'first-quarter-moon', 'full-moon'), together: aged('full-moon-face', 0, 22, 170) },
  ],
});

export const solve = linkChains();
export const wrong = crossChains();
