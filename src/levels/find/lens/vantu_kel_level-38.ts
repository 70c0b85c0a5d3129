/*
 * Sets up a sore-spot case whose cure ends in a chain of effects: the sneeze appears, the shadow
 * goes and `Flight` carries granny off. The sledge belongs to the toy's `body`, so it slides along
 * with the elephant into `curedPose`. In `scenery` granny comes after the sneeze and is drawn in
 * front of the flowers.
 */
import { node, part, pic, picture, tween } from '#engine';
import { appearsAtEnd, Finale, vanishesAtEnd } from '#finale';
import { drawn, friend, oval, stroke } from '#puppet';
import { beckoning, coral, groundShadow, paint, painting, pink, snow, square, sun, white } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { plushElephantHead } from './kit/toyHeads';

const { at, block, bothSides, cycle, disc, edged, line, outlined, times } = paint;
/**
 * Degrees, shared by the hill, the toy and its cured pose. The slide has to fit them: 240 to the
 * left times tan 12° is 51 down, from -62 to -113. Another slope needs another `curedPose`.
 */
const SLOPE = 12;

/** Blown off her feet, and higher and higher. */
class Flight extends Finale {
  /**
   * The goals are places, not offsets. From -260, -300 a short gust throws her 495 to the right; a
   * rise five times as long then adds 40 across and 180 up.
   */
  play() {
    tween(this.node).to(0.4, { x: 235, y: -70 }).to(2, { x: 275, y: 110 });
  }
}

const hill = painting('hill', {}, at(190, -374, edged(block(0, -900, 2000, 900, white)), 1, SLOPE));
const sledge = painting('sledge', { y: -330 }, [
  outlined(bothSides(block(120, -56, 24, 50, '#B9794B'))),
  outlined(line(coral, 16, 220, -60, -220, -60, -256, -42, -264, -10, -244, 12)),
  outlined(block(0, -16, 420, 28, '#E7A95C', 12)),
]);
/**
 * Five petals turned by 72 degrees each close the circle, and the centre covers their inner ends.
 * The colours repeat after three, so blossoms 0 and 3 match.
 */
const blossom = (i: number) =>
  edged(
    times(5, petal => at(0, 0, disc(0, 19, 30, cycle([coral, pink, '#B79BE0'], i)), 1, petal * 72)),
    disc(0, 0, 22, sun),
  );
/**
 * For i from 0 to 8, `(i * 5) % 9` gives 0, 5, 1, 6, 2, 7, 3, 8, 4. Each blossom gets a height of
 * its own in a jumbled order, while x climbs evenly by 30.
 */
const sneeze = painting(
  'sneeze',
  { x: 50, y: 0, scale: 0 },
  [
    times(4, i => line('#8FC4E8', 10, 30 + i * 12, 50 - i * 50, 130 + i * 20, 70 - i * 70)),
    times(9, i => at(50 + i * 30, ((i * 5) % 9) * 34 - 180, blossom(i))),
  ],
  appearsAtEnd(),
);
const lump = drawn(
  'lump',
  [-50, -50, 100, 100],
  () => oval(0, 0, 39, 32, '#C2B1E3', 6) + stroke('M-24-10Q0 12 26-6M-20 12Q4-12 24 14', '#9C86C6', 6),
);
/**
 * A separate node, because a shadow that belongs to granny would fly up with her; hence her
 * `shadow: false`. Both need the same position.
 */
const grannysShadow = node('shadow', { x: -260, y: -300 }, groundShadow(0, 0, 130), vanishesAtEnd());

const granny = friend(
  'bystander',
  { animal: 'sloth', wears: 'granny', holds: pic('hot-beverage'), shadow: false },
  { x: -260, y: -300, size: 290 },
  part(Flight),
);

/** The plush elephant can't sneeze for a knot in its trunk. Undone, it sneezes flowers, and granny flies. */
export default findSore({
  curedMood: 'laugh',
  scenery: [snow({ variant: 0, horizon: -110, sunless: true }), hill, grannysShadow, sneeze, granny],
  toy: { x: 110, y: -62, angle: SLOPE, scale: 0.84 },
  curedPose: { x: -130, y: -113, angle: SLOPE },
  body: [sledge, picture('body', 'toy-elephant')],
  head: { animal: plushElephantHead, calm: 'sick', y: 56, scale: 1.3 },
  ill: [picture('trunk', 'trunk-drooping', { y: 182 }), picture('lump', lump, { x: 76, y: 20 })],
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
  ending: { feels: 'surprise', does: 'run', hands: 'ears' },
  tick: { x: -235, y: 295 },
});

export const solve = [drag('lens', { to: 'sore' })];
