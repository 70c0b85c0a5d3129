import { type Color, node, picture } from '#engine';
import { drawn, friend, stroke } from '#puppet';
import { paint, painting, street, wood } from '#scenery';

const { block, disc, dome, edged, row, shade } = paint;

export const WOOL: Color = '#E5383B';
/** The thread's two ends. */
export const PAW = { x: -122, y: -80 };
export const MOUTH = { x: 890, y: -80 };

const IRON = '#8E9DB0';
const bench = [
  shade(300),
  edged(
    row(2, 210, x => block(x, 0, 16, 170, IRON, 4)),
    [100, 140].map(y => block(0, y, 270, 30, wood, 8)),
    block(0, 56, 290, 26, wood, 8),
  ),
];
const lamp = [
  shade(110),
  edged(block(0, 0, 18, 560, IRON), block(0, 0, 44, 60, IRON, 8), block(0, 470, 90, 12, IRON, 6)),
  edged(disc(0, 590, 76, '#FFE9A8'), dome(0, 610, 80, 30, IRON)),
];

export const streetOfTheThread = [
  node('houses', { x: 400 }, street({ variant: 6, sunless: true, width: 2200 })),
  painting('bench', { x: 550, y: -290 }, bench),
  friend('sleeper', { animal: 'dog', wears: 'pyjamas', does: 'sleep', shadow: false }, { x: 580, y: -222, size: 250 }),
  painting('lamp', { x: 740, y: -280 }, lamp),
];

/** A bow at the paw, a heart-shaped loop on the pavement, over the sleeper, round the lamp and into the mouth. */
const WAY =
  `M${PAW.x} ${-PAW.y}c-50-50-56 24 0 0c50-50 56 24 0 0C-90 260-90 450 60 450` +
  'C190 390 110 330 70 385C30 330-40 390 80 450C300 480 380 380 440 270S510 150 560 155S690 60 720-190' +
  `c30-40 70 0 20 10c-40 0-20-40 20-10C760 60 790 170 ${MOUTH.x} ${-MOUTH.y}`;
export const looseThread = picture(
  'loose thread',
  drawn('red thread of fate', [-200, -240, 1120, 740], () => stroke(WAY, '#8F1D21', 14) + stroke(WAY, WOOL, 8)),
  { x: -200, y: 240, width: 1120, height: 740, anchorX: 0, anchorY: 1 },
);
