import { pic, picture } from '#engine';
import { appearsAtEnd, movesAtEnd } from '#finale';
import { friend } from '#puppet';
import { beckoning, coral, paint, painting, pink, snow, square, sun, white } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { plushElephantHead } from './kit/toyHeads';

const { at, block, bothSides, cycle, disc, edged, line, outlined, times } = paint;
const SLOPE = 12;

const hill = painting('hill', {}, at(190, -374, edged(block(0, -900, 2000, 900, white)), 1, SLOPE));
const sledge = painting('sledge', { y: -330 }, [
  outlined(bothSides(block(120, -56, 24, 50, '#B9794B'))),
  outlined(line(coral, 16, 220, -60, -220, -60, -256, -42, -264, -10, -244, 12)),
  outlined(block(0, -16, 420, 28, '#E7A95C', 12)),
]);
const flower = (i: number) => [
  line('#6DB33A', 7, 0, -56, 0, 0),
  edged(
    times(5, petal => at(0, 0, disc(0, 19, 30, cycle([coral, pink, '#B79BE0'], i)), 1, petal * 72)),
    disc(0, 0, 22, sun),
  ),
];
const flowers = painting(
  'spring',
  { x: 190, y: -400, scale: 0 },
  times(6, i => at(i * 56 - 140, i * 12 - 10 - (i % 2) * 64, flower(i))),
  appearsAtEnd(),
);

const granny = friend(
  'bystander',
  { animal: 'sloth', wears: 'granny', holds: pic('hot-beverage') },
  { x: -260, y: -300, size: 290 },
  movesAtEnd({ x: 255, y: -290 }, 0.5),
);

/** The plush elephant can't sneeze for a knot in its trunk. Undone, it sneezes flowers, and its sledge shoots off. */
export default findSore({
  curedMood: 'laugh',
  scenery: [snow({ variant: 0, horizon: -110, sunless: true }), hill, flowers, granny],
  toy: { x: 110, y: -62, angle: SLOPE, scale: 0.84 },
  curedPose: { x: -130, y: -113, angle: SLOPE },
  body: [sledge, picture('body', 'toy-elephant')],
  head: { animal: plushElephantHead, calm: 'sick', y: 56, scale: 1.3 },
  ill: [picture('trunk', 'trunk-drooping', { y: 182 })],
  cured: [
    picture('trunk', 'trunk-raised', { y: 182 }),
    picture('flowers', 'bouquet', square(186, 120, 130), beckoning(0.15, 0.5)),
    picture('plaster', 'crossed-plaster', square(84, 20, 70)),
  ],
  stuffing: [
    [pic('peanuts'), -30, -130, 110],
    [pic('peanuts'), 20, -210, 80],
    [pic('cloud'), -160, -80, 80],
  ],
  sore: [pic('trunk-knot'), 76, 20, 104],
  lens: { x: -205, y: 290 },
  bystander: granny,
  ending: { feels: 'surprise', does: 'stand', hands: 'ears' },
  tick: { x: 170, y: 260 },
});

export const solve = [drag('lens', { to: 'sore' })];
