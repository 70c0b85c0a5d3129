/*
 * Paints the hall and its wet weather for a story in which rain comes in at the door. The backdrop
 * stacks wainscot, doorway, rail and rug in that order, so the doorway covers the wainscot behind
 * it. DOOR and RAIL are exported so that the level can place figures and hanging clothes against
 * the same numbers. The puddle, drips and downpour stay outside the backdrop because the level
 * shows, moves and hides them by itself.
 */
import { node, part, particles, shape } from '#engine';
import { FloatEffect, paint, painting, sun, white, wood } from '#scenery';
import { place, rug } from '../sets/places';

const { at, block, disc, line, outlined, oval, times } = paint;
const WATER = '#8FD3F0';
export const DOOR = { x: -232, y: -230 };
export const RAIL = 372;

/**
 * Thirty streaks fall in six rows of five, with odd rows shifted by 20 and odd streaks lowered.
 * Streak 7 is column 2 of row 1: x = 80 - 96 + 20 = 4, y = 50 + 62 + 22 = 134.
 */
const rain = painting(
  'rain',
  {},
  times(30, i =>
    at(
      (i % 5) * 40 - 96 + (Math.floor(i / 5) % 2) * 20,
      50 + Math.floor(i / 5) * 62 + (i % 2) * 22,
      line('#E6F4FD', 5, 0, 0, 8, 36),
    ),
  ),
  part(FloatEffect),
);
const doorway = painting(
  'doorway',
  DOOR,
  [
    outlined(block(0, 0, 280, 570, white, 8), block(0, 0, 236, 546, '#7F97B8')),
    block(0, 4, 228, 80, '#6FA58F'),
    oval(-10, 40, 150, 32, WATER),
    [-62, 0, 62].map(x => disc(x, x ? 484 : 470, 100, '#5F7192')),
  ],
  rain,
);
const rail = painting('rail', { x: 145, y: RAIL }, [
  outlined(block(0, -16, 430, 36, wood, 14)),
  [-110, 110].map(x => [line('#8E8794', 9, x, 0, x, -70), outlined(disc(x, 2, 26, sun))]),
]);
const wainscot = painting('wainscot', { y: DOOR.y + 3 }, [
  block(0, 0, 1700, 170, '#B5D9C6'),
  block(0, 160, 1700, 16, white),
]);

export const hall = place(
  'hall',
  { wall: '#FFF0D0', stripes: '#FCE7BD', floor: '#D9A571' },
  wainscot,
  doorway,
  rail,
  rug({ x: 40, y: -420, width: 640, height: 150 }, '#F5A794'),
);

/**
 * Starts at scale 0, so nothing shows until the level lets it grow.
 */
export const puddle = shape(
  'puddle',
  { x: -30, y: -415, width: 330, height: 76, scale: 0 },
  { form: 'circle', fill: WATER, line: '#5FB0DA' },
);
/**
 * The three emitters are endless; they stop only when the node that holds them is switched off.
 */
export const drips = (name: string, x: number, y: number) =>
  node(
    name,
    { x, y },
    ...[-95, 0, 95].map(x =>
      particles(
        'drops',
        'water',
        { x },
        { endless: true, amount: 3, direction: -90, spread: 25, speed: 60, gravity: 700, lasts: 0.7, size: 30 },
      ),
    ),
  );
export const downpour = particles(
  'downpour',
  'water',
  { x: DOOR.x, y: 270, active: false },
  { endless: true, amount: 40, direction: -90, spread: 50, speed: 260, lasts: 0.6, size: 34 },
);
