import { type Color, node, picture } from '#engine';
import { drawn, friend, stroke } from '#puppet';
import { street } from '#scenery';
import { parkBench, tallLamp } from '../sets/streetFurniture';

export const WOOL: Color = '#E5383B';
/** The thread's two ends. */
export const PAW = { x: -122, y: -80 };
export const MOUTH = { x: 890, y: -80 };

export const streetOfTheThread = [
  node('houses', { x: 400 }, street({ variant: 6, sunless: true, width: 2200 })),
  parkBench({ x: 550, y: -296, scale: 0.72 }),
  friend('sleeper', { animal: 'dog', wears: 'pyjamas', does: 'sleep', shadow: false }, { x: 580, y: -222, size: 250 }),
  tallLamp({ x: 740, y: -280 }, 640),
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
