/*
 * Sets up a case for the toy doctor: the lens is dragged to the sore spot, and the toy goes from
 * its sick state to the `cured` pictures and pose. `sore`, the plaster and the bee share the point
 * 166, -30 and have to move together. The bed lies behind the toy as scenery, the quilt before it
 * as foreground.
 */
import { pic, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { animals, friend } from '#puppet';
import { clinic, paint, painting, pink, square, sun, swaying, white } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

const { at, block, bothSides, disc, line, outlined, row, shade } = paint;
const STEEL = '#AEBFCB';

/**
 * The left pole ends at -250, 400, the origin of the honey drip, so a change to one needs the
 * other. The mattress is drawn after the pillow and hides its lower edge.
 */
const bed = painting('bed', {}, [
  at(0, -440, shade(740)),
  line(STEEL, 14, 330, -420, 330, 370, 290, 404, 60, 404),
  line(STEEL, 12, -335, -200, -335, 400, -250, 400),
  outlined(block(-330, -410, 30, 420, STEEL, 15), block(330, -410, 30, 290, STEEL, 15)),
  outlined(bothSides(disc(330, -416, 50, '#5E5768'))),
  at(-190, -170, outlined(block(0, 0, 330, 170, white, 70)), 1, -38),
  outlined(block(0, -270, 640, 110, white, 36)),
]);
/**
 * The dots are shifted by 80, the middle of the pink that stays free between the white hem's edge
 * at -165 and the quilt's end at 325.
 */
const quilt = painting('quilt', {}, [
  outlined(block(60, -345, 530, 200, pink, 40)),
  row(5, 96, (x, i) => disc(x + 80, i % 2 ? -290 : -210, 40, '#FFD3DE')),
  outlined(block(-200, -350, 70, 212, white, 26)),
]);
const honeyDrip = painting('honey drip', { x: -250, y: 400 }, [
  line(sun, 8, 0, -100, 0, -400),
  line(STEEL, 6, 0, 0, 0, -30),
  paint.edged(block(0, -126, 84, 96, sun, 28), block(0, -40, 64, 18, white, 6), block(0, -102, 52, 40, white, 8)),
]);
/**
 * One object serves as a `cured` picture and as `culprit`. Its square equals the one in `sore`, so
 * the bee sits just where the lens showed it.
 */
const bee = picture('bee', 'honeybee', square(166, -30, 110), swaying(8, 1), movesAtEnd({ x: -276, y: 286 }, 1));

/** The teddy lies in hospital on a honey drip. His head is bandaged, but the bee whose honey it is sits in his arm. */
export default findSore({
  curedMood: 'love',
  scenery: [clinic({ variant: 0, tone: 'mint', bare: true }), honeyDrip, bed],
  foreground: [quilt],
  toy: { x: 10, y: -40, angle: 58, scale: 0.95 },
  curedPose: { x: 0, y: 10, angle: 0 },
  body: [picture('body', 'toy-teddy')],
  head: { animal: { ...animals.bear, fur: '#D9985B' }, calm: 'sad', y: 56, scale: 1.2 },
  ill: [picture('bandage', 'head-bandage', { y: 262 })],
  cured: [picture('plaster', 'crossed-plaster', square(166, -30, 84)), bee],
  culprit: bee,
  stuffing: [
    [pic('red-heart'), 0, -40, 120],
    [pic('cloud'), -60, -170, 110],
    [pic('cloud'), 70, -190, 110],
    [pic('cloud'), -160, -30, 80],
  ],
  sore: [pic('honeybee'), 166, -30, 110],
  lens: { x: 130, y: 292 },
  bystander: friend(
    'bystander',
    { animal: 'rabbit', wears: 'nurse', holds: pic('sewing-needle'), looks: 'left' },
    { x: 240, y: -490, size: 320 },
  ),
  ending: { feels: 'love', does: 'hug' },
  tick: { x: 235, y: 300 },
});

/**
 * The names are those of the options above: `lens` is what moves, `sore` is where it has to go.
 */
export const solve = [drag('lens', { to: 'sore' })];
