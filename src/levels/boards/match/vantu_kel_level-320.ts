import { type Color, picture } from '#engine';
import { friend } from '#puppet';
import { coral, paint, painting, sun, workshop } from '#scenery';
import { crossChains, linkChains, matchingBoard } from './board';
import { thing } from './cards';

const { at, block, bothSides, disc, edged, outlined, oval, row, lighter } = paint;

/** Three conveyor belts in a factory. The suppliers are its best customers. */
const belt = (y: number) =>
  painting('belt', { y }, [
    edged(block(0, -34, 1200, 34, '#8D93A3')),
    row(20, 60, x => [disc(x, -17, 24, '#D9DFE8'), disc(x, -17, 8, '#8D93A3')]),
  ]);
const carton = (color: Color) => [
  outlined(block(0, -92, 186, 184, color, 10)),
  block(0, -76, 156, 152, lighter(color, 0.8), 6),
];
const goods = (...icons: string[]) => icons.map(icon => thing(icon, 136));
const size = 400;

export default matchingBoard({
  backdrop: workshop({ variant: 1, horizon: 60, bare: true, tone: 'blue' }),
  props: [189, -122, -433].map(belt),
  frames: [
    carton('#D9A86C'),
    carton('#8FBFE0'),
    [outlined(bothSides(at(30, 98, oval(0, 0, 58, 30, sun), 1, 20))), carton(coral)],
  ],
  matches: [
    {
      cards: goods('ewe', 'yarn', 'scarf'),
      together: friend(
        'sheep',
        {
          animal: 'sheep',
          wears: 'tshirt',
          feels: 'proud',
          holds: 'yarn',
          carries: { chest: picture('scarf', 'warm-scarf', { y: 40 }) },
        },
        { size },
      ),
    },
    {
      cards: goods('sheaf-of-rice', 'bread', 'sandwich'),
      together: friend(
        'baker',
        {
          animal: 'hen',
          wears: 'baker',
          feels: 'chew',
          does: 'eat',
          carries: { paw: thing('sandwich', 210, { x: 50, y: 20 }) },
        },
        { size: 360 },
      ),
    },
    {
      cards: goods('cow', 'glass-of-milk', 'soft-ice-cream'),
      together: friend(
        'cow',
        {
          animal: 'cow',
          wears: 'dungarees',
          looks: 'left',
          feels: 'yum',
          carries: { paw: thing('soft-ice-cream', 250, { x: 20, y: 90 }) },
        },
        { size },
      ),
    },
  ],
});

export const solve = linkChains();
export const wrong = crossChains();
