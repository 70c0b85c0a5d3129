import { node, particles, pic, picture, shape } from '#engine';
import { beckoning, coral, ink, square, sun, white } from '#scenery';
import { board } from '../sets/places';

/** The wire's lengths: in its socket, far enough out to win, and at its limit. */
export const WIRE = { rest: 8, enough: 170, most: 200 };

const SOCKET = { x: 120, y: -60 };
const cone = (name: string, x: number, y: number, size: number, beat: number) =>
  shape(
    name,
    square(x, y, size),
    { form: 'circle', fill: '#6A6374', line: ink },
    shape('middle', square(0, 0, size * 0.45), { form: 'circle', fill: sun, line: ink }),
    beckoning(0.1, beat),
  );
/** The loose part of the wire, from the grip down to the planks. */
const slack = [
  [0, 14],
  [7, -49],
  [35, -120],
  [85, -200],
  [75, -290],
  [-100, -463],
].map(([x, y]) => ({ x: x!, y: y! }));
const grip = node(
  'grip',
  { y: -WIRE.rest },
  shape('edge', {}, { form: 'line', points: slack, line: ink, lineWidth: 34 }),
  shape('wire', {}, { form: 'line', points: slack, line: coral, lineWidth: 22 }),
);
const plug = shape('plug', { y: 34, width: 66, height: 76 }, { fill: coral, line: ink, radius: 18 });
export const rope = shape(
  'rope',
  { x: SOCKET.x - 44, y: SOCKET.y - 44, width: 28, height: WIRE.rest, anchorY: 1, angle: -45 },
  { fill: coral, line: ink },
  grip,
  plug,
);
const notes = {
  picture: pic('musical-note'),
  startColor: white,
  endColor: '#ffffff00',
  size: 70,
  endSize: 90,
} as const;
export const tune = particles(
  'tune',
  'hearts',
  { y: 190, width: 200 },
  { ...notes, endless: true, amount: 5, lasts: 1.4, speed: 200, spread: 35 },
);
const loudspeaker = node(
  'loudspeaker',
  { x: 85, y: -165 },
  board('box', { width: 270, height: 340 }, '#4A4757'),
  cone('woofer', 55, -75, 150, 0.25),
  cone('tweeter', -88, 112, 78, 0.2),
);
const socket = shape('socket', square(SOCKET.x, SOCKET.y, 96), { fill: white, line: ink, radius: 20 });
export const touchNode = node('pull', { ...SOCKET, width: 300, height: 300 });
export const concert = node('concert', { active: false }, loudspeaker, tune, socket, rope);
export const rock = picture('rock', 'rock', { ...square(285, -390, 190), active: false });
