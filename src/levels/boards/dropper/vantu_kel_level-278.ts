/*
 * Describes a rocket of four regions on a pad that is the fifth, plus a small finished copy that
 * shows the right colours. The hull list serves both the picture and the model, so a change of
 * shape reaches both. Pad and rocket are kept apart because only the rocket departs.
 */
import type { Color } from '#engine';
import { beckoning, outerSpace, paint, white } from '#scenery';
import { moonBase } from './housings';
import { atLast, face, finished, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, blot, bothWays, cloud, inked, outline, pen, round, scattered } from './sketching';

export class vantu_kel_level_278 extends Studio {}

const { arc, block, curve, disc, dome, line, row, star } = paint;

/**
 * The position is the region's index. The same array goes to studio and to the model, so the clue
 * can't drift from the solution.
 */
const colors: Color[] = ['#DC3C73', '#551919', '#0541CD', '#2DF5F5', '#3C3737'];

/** Rivets and stripes are the same on every colour, so that only the model tells which belongs where. */
const RIVET: Color = '#FFFFFF59';

/**
 * Ignores the shade and draws in RIVET, so its pattern gives no hint. Its flat top at -192 lies
 * just below the fins, which end at -188.
 */
const pad = region(4, [-170, -238], [below('M-270 -215L-225 -215L-205 -192L205 -192L225 -215L270 -215')], () => [
  row(9, 60, x => line(RIVET, 16, x - 14, -272, x + 14, -238)),
  line(RIVET, 6, -270, -220, 270, -220),
]);
/**
 * Runs from the fins up to the nose, each part overlapping the one before: the body reaches down
 * to -102 and covers the engine's top at -80, and the nose covers the body's upper edge at 160.
 */
const hull = [
  region(
    1,
    [0, -142],
    [
      outline('M-62 -80L62 -80L84 -182L-84 -182'),
      ...bothWays(outline('M80 10Q165 -50 160 -188L132 -188Q120 -110 60 -90')),
    ],
    () => pen(RIVET, 8, 'M-70 -128L70 -128', 'M-78 -160L78 -160'),
  ),
  region(2, [0, -62], [outline('M-82 160Q-128 20 -78 -102L78 -102Q128 20 82 160')], () => [
    line(RIVET, 16, -100, -88, 100, -88),
    row(5, 36, x => disc(x, -52, 13, RIVET)),
  ]),
  region(3, [0, 60], [round(0, 60, 128)], () => curve(RIVET, 12, arc(0, 60, 58, 58, 0, 360))),
  region(0, [0, 195], [outline('M-86 150Q-55 235 0 272Q55 235 86 150Q0 134 -86 150')], () => [
    pen(RIVET, 14, 'M-86 164Q0 148 86 164'),
    star(0, 205, 44, RIVET),
  ]),
];
const flame = atLast(
  0,
  -184,
  [
    inked(blot('#FF9F43', 'M-62 0Q-66 -50 -34 -62L-24 -42L0 -88L24 -42L34 -62Q66 -50 62 0')),
    dome(0, -2, 64, -44, '#FFF0A8'),
  ],
  beckoning(0.15, 0.25),
);
/**
 * The face and the flame are in here so that they leave with the hull. The model is made from the
 * hull alone and has neither.
 */
const rocket = [...hull, ...face(0, 58, 0.75), flame];

/**
 * The pad is only a block here, so its colour is taken from colors by hand: index 4 must stay the
 * pad's. The block's top is at -184, and the hull comes after it so that the fins stand in front.
 */
const model = [inked(block(0, -232, 300, 48, colors[4]!)), finished(hull, colors)];

/** A rocket on its launch pad, painted from a model. It takes off out of the picture. */
export default studio(vantu_kel_level_278, {
  startOrder: [3, 2, 0, 4, 1],
  colors,
  place: outerSpace({ variant: 4 }),
  stand: moonBase(model),
  frame: '#C9D2DC',
  painter: { animal: 'dog', wears: 'spacesuit' },
  clue: '照着小火箭来涂。',
  departs: { layers: rocket, x: 0, y: 1500 },
  layers: [
    still(
      backcloth('#E7DEFA'),
      scattered(star(0, 0, 30, white), -210, 220, -140, 130, 130, 235, -225, 20, 130, 110),
      disc(205, 195, 70, '#FFF0B8'),
      pen('#B3A6D6', 8, 'M185 -200L185 110L235 110L235 -200L185 -140L235 -80L185 -20L235 40L185 110', 'M185 40L90 40'),
    ),
    pad,
    ...rocket,
    atLast(-150, -205, cloud),
    atLast(150, -205, cloud),
  ],
});

/**
 * From [3, 2, 0, 4, 1], taps 0, 1 and 2 lift 3, 2 and 0; regions 0 and 2 are filled at once, which
 * leaves 3 waiting. Taps 3 and 4 lift 4 and 1 on top of it, and regions 1, 4 and 3 take them back
 * in reverse.
 */
export const solve = taps(0, 1, 2, 0, 2, 3, 4, 1, 4, 3);
export { wrong } from './Studio';
