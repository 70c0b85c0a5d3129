/*
 * Sets up a sore-spot case in the sky: the cure swaps the muscles for thin arms and brings the
 * hero down from 85 to -180. The balloon is found at -152, 70, stays visible there and then moves
 * off, while the string vanishes.
 */
import { pic, picture } from '#engine';
import { movesAtEnd, vanishesAtEnd } from '#finale';
import { animals, friend } from '#puppet';
import { ink, openSky, paint, painting, square, swaying } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

const { at, block, cycle, edged, line, row, times } = paint;
const ROOF = -450;

/**
 * Windows go from the top down, two to a floor. A height of 170 gives 3 floors, at 122, 70 and 18.
 * Rounding down keeps the lowest at 4 or more, and a tower under 52 has none.
 */
const tower = (height: number) => [
  block(0, -300, 104, height + 300, '#A9C9E6', 6),
  times(Math.floor(height / 52), i => row(2, 44, x => block(x, height - 48 - i * 52, 24, 30, '#E3F1FB', 4))),
];
/**
 * The wall and the parapet come after the towers and hide their feet. Rows of 9 and 10 bricks
 * alternate, which shifts every other row by half a brick.
 */
const rooftop = painting('rooftop', { y: ROOF }, [
  row(11, 112, (x, i) => at(x, 40, tower(cycle([250, 360, 170, 290, 130], i)))),
  edged(block(0, -500, 1300, 470, '#D98B6C'), block(0, -40, 1300, 96, '#CFC6C9')),
  times(7, i => row(9 + (i % 2), 130, x => block(x, -90 - i * 50, 118, 38, '#E39E80', 6))),
]);
/**
 * Both ends are fixed points in the level, so a new place for the hero or his fan needs a new
 * path.
 */
const tether = painting('tether', {}, line(ink, 5, 224, -380, 170, -350, 130, -280, 130, -170), vanishesAtEnd());

/**
 * It is passed both in `cured` and as `culprit`, and shares its centre with `sore`.
 */
const balloon = picture(
  'balloon',
  'balloon',
  square(-152, 70, 128),
  swaying(10, 1),
  movesAtEnd({ x: -300, y: 480 }, 1.2),
);

/** The hero flies only because his muscles are balloons. His fan holds the string, and likes him all the same. */
export default findSore({
  title: '他并不是真正的自信。',
  curedMood: 'blush',
  scenery: [openSky({ variant: 0 }), rooftop, tether],
  toy: { x: 50, y: 85, angle: 32, scale: 0.86, mirrored: true },
  curedPose: { x: -70, y: -180, angle: 0 },
  body: [picture('body', 'toy-hero')],
  head: { animal: animals.lion, calm: 'proud', y: 84, scale: 1.15 },
  ill: [picture('muscles', 'hero-muscles')],
  cured: [picture('arms', 'hero-noodles'), balloon],
  culprit: balloon,
  stuffing: [
    [pic('teddy-bear'), 0, -10, 150],
    [pic('cloud'), 155, 60, 110],
    [pic('socks'), 170, -40, 80],
  ],
  sore: [pic('balloon'), -152, 70, 110],
  lens: { x: -225, y: -290 },
  bystander: friend(
    'bystander',
    { animal: 'mouse', wears: 'starShirt', feels: 'amazed', looks: 'left' },
    { x: 270, y: -475, size: 280 },
  ),
  ending: { feels: 'love', does: 'clap' },
  tick: { x: -215, y: 290 },
});

export const solve = [drag('lens', { to: 'sore' })];
