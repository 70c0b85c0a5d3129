/*
 * Builds a board of three chains, from supplier through material to product, on three conveyor
 * belts. Three frames select the row layout, and without a host the rows keep their wide spacing
 * and the winning pictures stand on the floor. The props are layered by their order: two cogs, the
 * machine that half hides them, two more cogs, then the belts.
 */
import { type Color, type Picture, pic, picture } from '#engine';
import { friend } from '#puppet';
import { coral, paint, painting, sun, swaying, white, workshop } from '#scenery';
import { crossChains, linkChains, matchingBoard } from './board';
import { thing } from './cards';

const { at, block, bothSides, disc, edged, line, merged, outlined, oval, row, lighter, times } = paint;

/**
 * The y is the upper edge, on which the cartons stand. The middle row is centred at -30 and a
 * carton reaches 92 below its middle, hence the belt at -122. Twenty rollers 60 apart fill the
 * width of 1200.
 */
const belt = (y: number) =>
  painting('belt', { y }, [
    edged(block(0, -34, 1200, 34, '#8D93A3')),
    row(20, 60, x => [disc(x, -17, 24, '#D9DFE8'), disc(x, -17, 8, '#8D93A3')]),
  ]);
/**
 * The teeth start at 44, inside the hub's radius of 55, so that merging leaves no gap. Eight of
 * them stand 45 degrees apart, the same angle that swaying gets, and a smaller cog gets a smaller
 * second value: 2.4 at scale 0.8.
 */
const cog = (x: number, y: number, scale: number, color: Color) =>
  painting(
    'cog',
    { x, y, scale },
    [
      merged(
        disc(0, 0, 110, color),
        times(8, i => at(0, 0, block(0, 44, 28, 26, color, 5), 1, i * 45)),
      ),
      edged(disc(0, 0, 36, white)),
    ],
    swaying(45, 3 * scale),
  );
const gauge = [edged(disc(0, 0, 64, white)), line(coral, 5, 0, 0, 14, 16)];
/** The machine that the belts run through. */
const works = painting('works', {}, [
  edged(block(0, -500, 700, 920, '#A9DCCB', 40)),
  [-10, -322].map(y => [
    edged(block(0, y + 104, 1200, 36, '#F6C777')),
    row(4, 240, x => edged(block(x, y + 96, 22, 52, '#E5A94F', 5))),
  ]),
  at(-240, 116, gauge),
  at(240, -196, gauge),
  row(12, 56, x => disc(x, -484, 12, '#7FBFAA')),
]);
/**
 * The machine's top edge is at -500 + 920 = 420, so about the upper half of these cogs shows above
 * it.
 */
const cogsBehind = [cog(-290, 425, 1, '#F6C777'), cog(300, 415, 0.8, '#BDA8E3')];
/**
 * These lie at the heights of the gaps between the rows, each across from a gauge.
 */
const cogsInFront = [cog(120, 118, 0.8, '#F5A794'), cog(-120, -196, 0.8, '#BDA8E3')];
const carton = (color: Color) => [
  outlined(block(0, -92, 186, 184, color, 10)),
  block(0, -76, 156, 152, lighter(color, 0.8), 6),
];
const goods = (...icons: Picture[]) => icons.map(icon => thing(icon, 136));
const size = 400;

/** Three conveyor belts in a factory. The suppliers are its best customers. */
export default matchingBoard({
  guided: true,
  backdrop: workshop({ variant: 1, horizon: 60, tone: 'blue' }),
  props: [...cogsBehind, works, ...cogsInFront, ...[189, -122, -433].map(belt)],
  frames: [
    carton('#D9A86C'),
    carton('#8FBFE0'),
    [outlined(bothSides(at(30, 98, oval(0, 0, 58, 30, sun), 1, 20))), carton(coral)],
  ],
  matches: [
    {
      cards: goods(pic('ewe'), pic('yarn'), pic('scarf')),
      together: friend(
        'sheep',
        {
          animal: 'sheep',
          wears: 'tshirt',
          feels: 'proud',
          holds: pic('yarn'),
          carries: { chest: picture('scarf', 'warm-scarf', { y: 40 }) },
        },
        { size },
      ),
    },
    {
      cards: goods(pic('sheaf-of-rice'), pic('bread'), pic('sandwich')),
      together: friend(
        'baker',
        {
          animal: 'hen',
          wears: 'baker',
          feels: 'chew',
          does: 'eat',
          carries: { paw: thing(pic('sandwich'), 210, { x: 50, y: 20 }) },
        },
        { size: 360 },
      ),
    },
    {
      cards: goods(pic('cow'), pic('milk-carton'), pic('soft-ice-cream')),
      together: friend(
        'cow',
        {
          animal: 'cow',
          wears: 'dungarees',
          looks: 'left',
          feels: 'yum',
          carries: { paw: thing(pic('soft-ice-cream'), 250, { x: 20, y: 90 }) },
        },
        { size },
      ),
    },
  ],
});

export const solve = linkChains();
/**
 * Ewe and yarn end at the sandwich, grain and bread at the scarf; the cow's chain stays right.
 */
export const wrong = crossChains();
