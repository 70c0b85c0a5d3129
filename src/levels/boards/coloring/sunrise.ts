/*
 * Lets a sleepy sun rise and wake behind a village, on a picture covered by four boards in two
 * rows. The village comes after the sun in the artwork, so the hills hide its lower part.
 */
import { appears, artwork, hops, travels, vanishes } from '#artwork';
import { node, picture } from '#engine';
import { blue, square, swaying } from '#scenery';
import { freeBoards } from './freeBoards';

/**
 * Both faces ride on the rising node, and both get 0.8, half of the 1.6 given to `travels`, so
 * they change over on the way.
 */
const sunrise = node(
  'sun',
  { y: 35 },
  travels(0, 60, 1.6),
  picture('asleep', 'sun-sleepy', {}, vanishes(0.8)),
  picture('awake', 'sun-waking', {}, appears(0.8, 0), swaying(8, 1.4)),
);
const art = artwork(
  'village at sunrise',
  480,
  400,
  picture('sky', 'dawn-sky'),
  sunrise,
  picture('village', 'hill-village'),
  picture('rooster', 'rooster', square(170, -25, 70), appears(1), hops(14)),
  picture('dove', 'dove', square(270, 120, 70), appears(), travels(-110, 30, 2.5)),
);
/**
 * Neighbours overlap by 12 px: the right pair starts at x -66, the left pair ends at -54.
 */
export const { endWordNode, scene, things, ways } = freeBoards(art, {
  centre: { x: -62, y: 200 },
  mark: { x: 0, y: -260 },
  frame: blue,
  boards: [
    { size: [312, 272], from: [106, -184], to: [90, 70] },
    { size: [312, 152], from: [-106, -400], to: [90, -130] },
    { size: [192, 272], from: [-166, -184], to: [-150, 70] },
    { size: [192, 152], from: [166, -400], to: [-150, -130] },
  ],
});
