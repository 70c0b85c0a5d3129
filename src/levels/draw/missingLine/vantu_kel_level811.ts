/*
 * Sets up a level where a zigzag of mustard turns a sleeping hot dog into a lively one. The bun,
 * the paper area and both looks are children of `hot dog`, so the finale's single track moves them
 * together.
 */
import { evenly, node, picture, smooth, sound, track } from '#engine';
import { square, swaying, tabletop } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// Mustard wakes the hot dog up, and it turns out to be a real one.

const line = [
  [-180, 0],
  [-120, 40],
  [-60, 0],
  [0, 40],
  [60, 0],
  [120, 40],
  [180, 0],
] as const;

const asleep = node('asleep', {}, picture('shut eye', 'hotdog-asleep'), picture('snore', 'zzz', square(270, 110, 80)));
const awake = drawnPart(
  {},
  picture('tail', 'hotdog-tail', { x: -272, y: 10 }, swaying(22, 0.25)),
  picture('mustard and face', 'hotdog-awake'),
);
/**
 * Has a size but no picture: it only marks the area passed as `paper`.
 */
const sausage = node('sausage', { width: 580, height: 150 });
const hotDog = node('hot dog', { y: 20 }, picture('bun', 'hotdog-bun'), sausage, asleep, awake);
const bottle = picture('bottle', 'mustard-bottle', { x: -140, y: -340, angle: 18 });
const squeezed = picture('squeezed', 'mustard-bottle', { anchorX: 0.97, angle: 235, active: false });

/**
 * Seven values over 1.6 s fall about 0.27 s apart. The hops shrink from 80 to 60 to 40 px, and
 * both lists end where they began, so the hot dog comes to rest in place.
 */
export default missingLine({
  title: '热狗还差一道酱。',
  line,
  color: '#FFD23F',
  leeway: 100,
  near: 75,
  tool: { lying: bottle, held: squeezed },
  paper: sausage,
  pic1: asleep,
  pic2: awake,
  subject: hotDog,
  mark: { x: 210, y: -310 },
  finaleSound: sound('bark'),
  finale: [track('hot dog', evenly(1.6, { y: [20, 100, 20, 80, 20, 60, 20], angle: [0, 8, 0, -6, 0, 4, 0] }, smooth))],
  scene: [tabletop({ variant: 1, bare: true }), picture('plate', 'hotdog-plate', { y: 10 }), bottle, hotDog],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
