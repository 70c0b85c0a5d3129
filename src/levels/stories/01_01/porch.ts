/*
 * Draws a house front with a closed door, a carpet and a key and a mouse under it. The hall lies
 * behind the door in the same frame, so it comes into view when the door gives way. The key brings
 * its own clip, which takes it from the carpet to the lock, turns it and fades it out.
 */
import { ClipPlayer, clip, type Place, part, picture, shape, smooth, track } from '#engine';
import { coral, ink, square, swaying, white } from '#scenery';
import { board, bunting, panes, place } from '../sets/places';
import { crumb, knob } from '../sets/props';

/**
 * Used for door and hall alike, so the closed door covers the hall exactly.
 */
const DOOR = { x: 60, y: 35, width: 250, height: 530 };
/**
 * The knob lies at (-36, 15) in the porch, close to where the key's flight ends at (-20, 10).
 */
export const door = board(
  'door',
  DOOR,
  '#4F9FD0',
  board('upper panel', { y: 120, width: 160, height: 200 }, '#6BB4E0'),
  board('lower panel', { y: -130, width: 160, height: 170 }, '#6BB4E0'),
  knob(-96, -20),
);
/**
 * Has the key's place and comes after key and mouse in the porch, so it lies on top of them.
 */
export const carpet = shape(
  'carpet',
  { x: 60, y: -390, width: 270, height: 96 },
  { fill: coral, line: ink, radius: 22 },
  shape('border', { width: 232, height: 58 }, { line: white, lineWidth: 5, radius: 12 }),
  picture('paw', 'paw-prints', square(0, 0, 46)),
);
/** The key is carried to the lock and turns. */
const unlock = clip('unlock', {
  seconds: 1.2,
  tracks: [
    track('', {
      x: [
        [0.3, 60],
        [0.8, -20, smooth],
      ],
      y: [
        [0.3, -390],
        [0.8, 10, smooth],
      ],
      angle: [
        [0.8, 0],
        [1.1, -90, smooth],
      ],
      opacity: [
        [1.1, 255],
        [1.2, 0],
      ],
    }),
  ],
});
/**
 * Stands where the clip's first keys have it, so nothing jumps when the clip starts.
 */
export const key = picture(
  'key',
  'key',
  { x: 60, y: -390, width: 110, height: 110 },
  part(ClipPlayer, { clips: [unlock] }),
);
/** Sleeps beside the key, with its tail out in the fresh air, and has a home to let people into. */
export const mouse = picture('mouse', 'mouse', { ...square(-56, -386, 104), scaleX: -1 });
/**
 * The given place is spread last, so it can override the size as well as add a colour.
 */
const balloon = (name: string, place: Place) =>
  picture(name, 'balloon', { width: 150, height: 150, ...place }, swaying(6, 2.6));
/**
 * The order is the drawing order: hall, step, door, then key and mouse, with the carpet on top.
 * The mouse starts at x -108 and the carpet at -75, so 33 px of the mouse's picture stick out on
 * the left.
 */
export const porch = place(
  'porch',
  { wall: '#FFE3B5', stripes: '#FBD9A2', floor: '#C9B79C' },
  panes({ x: -250, y: 180, width: 170, height: 210 }, picture('plant', 'potted-plant', square(0, -40, 130))),
  bunting(392),
  shape(
    'hall',
    DOOR,
    { fill: '#F4D7E3', line: ink, radius: 16 },
    shape('floor', { y: -212, width: 250, height: 106 }, { fill: '#C58B5E', line: ink, radius: 8 }),
    picture('painting', 'framed-picture', square(0, 170, 130)),
    crumb(-60, -236),
    crumb(-6, -228),
    crumb(52, -238),
  ),
  picture('bush', 'potted-plant', square(285, -140, 210)),
  balloon('balloon', { x: 240, y: 130 }),
  balloon('other balloon', { x: 320, y: 190, color: '#FFE08A' }),
  shape('step', { x: 60, y: -246, width: 320, height: 36 }, { fill: '#E5D5BA', line: ink, radius: 12 }),
  door,
  key,
  mouse,
  carpet,
);
