/*
 * Sets up the pizza for the sharing level: a round food, four diners in a row behind the counter,
 * and a fifth friend who appears at the end. The cutting, judging and serving come from the
 * imported class, which gets the food's parts, the diners and the tips as properties. The hamster
 * is not among the diners, so no piece is served to it.
 */
import { node, pic, point } from '#engine';
import { appearsAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { cafe, coral, counter, leaf, lilac, paint, painting, sun } from '#scenery';
import { swipe } from '#solving';
import { behindFood, food, knifeBadge, vantu_kel_level_15 } from './SharingLevel';

const PLATE = { x: 0, y: -185 };
const CORNERS = 48;
/**
 * The half step puts the corners at 3.75, 11.25 degrees and so on, so that level and upright cuts
 * through the middle cross edges and never hit a corner.
 */
const pizza = food(
  pic('whole-pizza'),
  PLATE,
  paint.times(CORNERS, i => point.turned({ x: 250, y: 0 }, ((i + 0.5) * 360) / CORNERS)),
);

const seat = (x: number) => ({ x, y: 20, size: 385 });
const diners = [
  friend('fox', { animal: 'fox', wears: 'hoodie', color: leaf, feels: 'yum' }, seat(-270)),
  friend('panda', { animal: 'panda', wears: 'stripedJumper', color: coral, feels: 'love' }, seat(-90)),
  friend('mouse', { animal: 'mouse', wears: 'blouse', color: sun, looks: 'left' }, seat(90)),
  friend('hippo', { animal: 'hippo', wears: 'tshirt', color: lilac, feels: 'sly', looks: 'left' }, seat(270)),
];
const peel = painting('peel', PLATE, [
  paint.inked(
    paint.merged(paint.at(0, 0, paint.block(0, -410, 80, 200, '#C98F56', 30), 1, 50), paint.disc(0, 0, 580, '#C98F56')),
  ),
  paint.disc(0, 0, 530, '#DDAA72'),
]);
/** Lies under the pizza until it is shared out among the others. */
const fifth = node(
  'fifth',
  { x: 0, y: -390, scale: 0 },
  appearsAtEnd(),
  friend(
    'hamster',
    {
      animal: 'hamster',
      wears: 'dungarees',
      color: coral,
      feels: 'happy',
      does: 'wave',
      holds: pic('fork-and-knife-with-plate'),
    },
    { size: 400 },
  ),
);
const scene = behindFood(
  cafe({ variant: 1, horizon: 60, bare: true }),
  ...diners,
  counter({ y: 130, depth: 640, top: '#F6C9BC' }),
  peel,
  fifth,
  knifeBadge({ x: -272, y: -450 }),
);

export default level(
  vantu_kel_level_15,
  '将披萨切成四等份。',
  { ...pizza, diners, tips: PLATE },
  scene,
  rightMark({ x: -178, y: -190 }),
);

/**
 * Both cuts pass through PLATE and reach beyond the radius of 250; the wrong ones miss the middle
 * by 85 and 90 px.
 */
export const solve = [swipe([-320, -185], { by: [640, 0] }), swipe([0, 120], { by: [0, -600] })];
export const wrong = [swipe([-320, -100], { by: [640, 0] }), swipe([-90, 120], { by: [0, -600] })];
