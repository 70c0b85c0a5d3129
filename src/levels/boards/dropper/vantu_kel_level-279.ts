/*
 * Describes a bowl of noodles whose five regions each hide a dab of their right colour. The area
 * constants are kept plain: the stand shows four of them finished, while the picture uses copies
 * made by dabbed, so no dab gets into the finished bowl. The bowl comes after noodles and ham to
 * hide their lower edges.
 */
import type { Color } from '#engine';
import { cafe, ink, paint } from '#scenery';
import { type Area, atLast, face, finished, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, GLEAM, heart, inked, outline, pen, round, scattered } from './sketching';
import { noodleBar } from './stands';

export class vantu_kel_level_279 extends Studio {}

const { arc, at, bothSides, curve, disc, line, polygon, row, oval } = paint;

/**
 * Four uses depend on this order: the picture, the finished bowl, the dabs and each region's
 * index. Swapping two entries without their regions would change the answer in all of them.
 */
const colors: Color[] = ['#D28C3C', '#1ED2F0', '#BE3228', '#FFB99B', '#462305'];

/** The patterns are the same on every colour, so that they give none away. */
const SHADE: Color = '#5A1E0040';

/** A dab of a region's right colour waits under the wrong paint. */
const dabbed = (area: Area, x: number, y: number, size = 50): Area => ({
  ...area,
  notes: inked(disc(x, y, size, colors[area.index]!)),
});

/**
 * One outline holds both the heap and the strand being lifted. The strand's top is at about 229
 * near x 40, where the chopsticks reach 235, so they hide its end when drawn later.
 */
const noodles = region(
  0,
  [35, 30],
  [outline('M-195 -50C-190 60 -80 85 -10 80L-5 215Q40 240 85 222L88 72C150 60 195 20 195 -50')],
  () => [
    pen(SHADE, 6, 'M18 220L14 60', 'M42 226L40 50', 'M65 222L66 60'),
    [40, 65, 90].map(radius => curve(SHADE, 6, arc(85, -35, radius, radius * 0.85, 0, 180))),
    scattered(disc(0, 0, 14, '#7BC65A'), 130, 20, 160, -10, 5, 5),
  ],
);
/**
 * Both sticks are a single shape about 42 high at x -40, which is why their dab there is 36 wide
 * instead of the usual 50. The gap has to be drawn after this region to show.
 */
const chopsticks = region(4, [175, 216], [outline('M-95 186L256 182L250 256L-95 222')], () =>
  [195, 225].map(x => line(SHADE, 12, x, 175, x - 4, 270)),
);
/** It parts the two sticks to the eye alone: their paint and their touch area are one. */
const gap = [polygon('#FFF1D6', -95, 204, 266, 208, 264, 232), line(ink, 5, 256, 232, -95, 204, 256, 208)];
/**
 * Two overlapping slices in one region, so a single paint covers both.
 */
const ham = region(3, [-125, 45], [round(-135, 38, 140, 136), round(-62, -2, 108)], () => [
  curve(SHADE, 7, arc(-135, 38, 54, 52, 0, 360)),
  curve(SHADE, 7, arc(-62, -2, 40, 40, -60, 80)),
  scattered(oval(0, 0, 18, 11, GLEAM), -155, 55, -120, 64, -112, 28, -148, 18, -52, -2),
]);
/**
 * The rim sags to -45 in the middle, still above the noodles' flat edge at -50, which therefore
 * stays covered.
 */
const china = region(
  2,
  [-120, -105],
  [outline('M-218 -32Q0 -58 218 -32Q205 -175 85 -212L90 -242L-90 -242L-85 -212Q-205 -175 -218 -32')],
  () => [
    pen(SHADE, 20, 'M-218 -50Q0 -76 218 -50'),
    line(SHADE, 10, -90, -216, 90, -216),
    bothSides(at(140, -115, pen(SHADE, 7, 'M-20 -18L-20 18L18 18L18 -8L-2 -8L-2 2'))),
  ],
);
/**
 * Left out of the finished bowl on the stand, so its colour can be learnt only from its own dab.
 */
const cloth = region(1, [-205, -215], [below('M-270 -105L270 -105')], () => [
  row(7, 80, x => line(SHADE, 14, x, -105, x, -280)),
  [-150, -230].map(y => line(SHADE, 14, -270, y, 270, y)),
]);

/** A bowl of noodles with ham. */
export default studio(vantu_kel_level_279, {
  startOrder: [3, 2, 0, 4, 1],
  colors,
  place: cafe({ variant: 4, tone: 'butter' }),
  stand: noodleBar([finished([noodles, chopsticks, ham, china], colors), gap]),
  frame: '#5C8F6B',
  painter: { animal: 'panda', wears: 'whites', hat: 'headband' },
  clue: '答案藏在颜料底下。',
  layers: [
    still(
      backcloth('#FFF1D6'),
      row(9, 60, x => line('#F5E0B8', 5, x, -100, x, 276)),
    ),
    dabbed(cloth, 215, -190),
    dabbed(noodles, 135, 0),
    dabbed(chopsticks, -40, 206, 36),
    still(gap),
    dabbed(ham, -170, 25),
    dabbed(china, 135, -125),
    ...face(0, -135),
    atLast(-150, 130, scattered(pen('#E0C79A', 9, 'M0 0C-26 26 26 44 0 80'), -45, 0, 0, 10)),
    atLast(200, 110, heart),
  ],
});

/**
 * Region 0 is freed and filled within the first four taps, region 2 with the fifth. That leaves
 * paint 3 held from the first tap until the tenth: 4 and 1 are lifted after it and must be put
 * down before it.
 */
export const solve = taps(0, 1, 2, 0, 2, 3, 4, 1, 4, 3);
export { wrong } from './Studio';
