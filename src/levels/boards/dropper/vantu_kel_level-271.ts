/*
 * Describes a puzzle of four regions painted from far to near: sky, mountains, meadow and road.
 * The meadow hides the feet of the mountains, and the road lies on top of it, widening from 36 at
 * the far end to 315 at the canvas edge to give depth. The cow is no region and takes no colour.
 */
import { picture } from '#engine';
import { forest, paint, white } from '#scenery';
import { atLast, region, still, stuckOn } from './layers';
import { Studio, studio, taps } from './Studio';
import { below, blot, cloud, grass, heart, inked, outline, pen, scattered, sunshine, wholeCanvas } from './sketching';
import { asTrailMap } from './stands';

export class vantu_kel_level_271 extends Studio {}

const { at, disc, polygon, times } = paint;

/**
 * Six petals stand 60 degrees apart, and the yellow disc is drawn after them to cover the point
 * where they meet.
 */
const daisy = [inked(times(6, i => at(0, 0, disc(0, 14, 18, white), 1, i * 60))), disc(0, 0, 17, '#FFC531')];

/**
 * The negative scaleX turns the picture to face the other way. This one object is in layers and is
 * also the sole entry in departs, so the cow walks off and the landscape stays.
 */
const cow = stuckOn(picture('cow', 'cow', { x: -160, y: -130, width: 150, height: 150, scaleX: -1 }));

/** A road into the mountains, and a cow that wonders what to eat. */
export default studio(vantu_kel_level_271, {
  startOrder: [1, 3, 0, 2],
  colors: ['#AAAAAA', '#516170', '#75BADD', '#52C057'],
  place: forest({ variant: 1, bare: true }),
  stand: asTrailMap,
  frame: '#B9834F',
  painter: { animal: 'deer', wears: 'anorak', hat: 'beanie' },
  photo: true,
  departs: { layers: [cow], x: 800, y: 0 },
  ending: { says: '看到牛就左转！' },
  layers: [
    region(2, [150, 215], [wholeCanvas], shade =>
      scattered(pen(shade, 7, 'M-40 0L30 0', 'M-12 -18L50 -18'), -210, 160, 30, 240, 215, 170),
    ),
    still(at(-190, 225, cloud, 0.8)),
    atLast(60, 165, sunshine),
    region(0, [-70, 60], [below('M-270 30L-205 105L-165 70L-70 215L45 70L130 150L270 10')], shade => [
      polygon(shade, -70, 215, 45, 70, 90, -30, -10, -30, -45, 80),
      polygon(shade, 130, 150, 270, 10, 270, -30, 180, -30),
      blot(white, 'M-70 215L-116 146L-88 156L-68 132L-48 158L-14 144'),
      blot(white, 'M130 150L96 118L122 120L136 102L148 118L166 114'),
    ]),
    region(3, [190, -90], [below('M-270 -20Q-130 10 0 -20Q140 -40 270 -5')], shade =>
      scattered(grass(shade), -230, -70, -110, -60, 130, -75, 225, -60, 235, -160, -235, -235),
    ),
    region(
      1,
      [40, -200],
      [outline('M-2 -20L34 -24C10 -90 170 -130 205 -280L-110 -280C10 -170 -70 -90 -2 -20')],
      shade => [
        pen(shade, 8, 'M8 -24C-58 -90 22 -170 -92 -280', 'M24 -24C0 -94 158 -130 188 -280'),
        pen(white, 7, 'M8 -50L8 -70', 'M18 -100L30 -128', 'M40 -165L46 -200', 'M48 -236L47 -272'),
      ],
    ),
    cow,
    atLast(-100, -55, at(0, 0, heart, 0.8)),
    atLast(205, -125, daisy),
    atLast(-200, -235, daisy),
    atLast(120, -55, at(0, 0, daisy, 0.7)),
  ],
});

/**
 * Region 3 is tapped only after 0 is home. It gives up colour 2, which lands above 1 and 3; region
 * 2 is already empty by then, so 2 can drop at once and free 3 and then 1.
 */
export const solve = taps(0, 1, 2, 0, 3, 2, 3, 1);
export { wrong } from './Studio';
