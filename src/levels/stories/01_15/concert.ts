/*
 * Builds a concert scene with a loudspeaker, sound waves, spotlights and a wire plugged into a
 * socket. These hang under one node that starts hidden, while the pull area is exported apart and
 * shares the socket's position. The wire is a stretchable piece with a grip that carries the
 * slack, and WIRE holds its lengths.
 */
import { node, particles, pic, shape } from '#engine';
import { beckoning, coral, groundShadow, ink, paint, painting, square, sun, white } from '#scenery';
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
  [-880, -1241],
].map(([x, y]) => ({ x: x!, y: y! }));
/**
 * Sits at the lower end of the stretch, so its y must stay minus the rope's height when that
 * changes, or the wire comes apart. With the rope turned by -45 the last piece of slack runs
 * almost level, from about (-152, -258) to (-1500, -255) as seen from the grip.
 */
const grip = node(
  'grip',
  { y: -WIRE.rest },
  shape('edge', {}, { form: 'line', points: slack, line: ink, lineWidth: 34 }),
  shape('wire', {}, { form: 'line', points: slack, line: coral, lineWidth: 22 }),
);
const plug = shape('plug', { y: 34, width: 66, height: 76 }, { fill: coral, line: ink, radius: 18 });
/**
 * Pinned by its top end just inside the socket's lower left corner, so more height makes it grow
 * down and to the left. At 200 its end is about 141 left of and 141 below the pin.
 */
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
  { x: 0, y: 60, width: 160 },
  { ...notes, endless: true, amount: 5, lasts: 1.4, speed: 200, direction: 125, spread: 30 },
);
/** Fibs stands on it. */
export const SPEAKER = { x: 200, top: 10 };
const loudspeaker = node(
  'loudspeaker',
  { x: SPEAKER.x, y: SPEAKER.top },
  groundShadow(0, -440, 400),
  board('box', { width: 330, height: 440, anchorY: 1 }, '#8A5BB8'),
  board('front', { y: -135, width: 290, height: 285, anchorY: 1 }, '#4A4757'),
  cone('woofer', 20, -285, 220, 0.25),
  cone('tweeter', 85, -70, 92, 0.2),
);
const { arc, curve, polygon, times } = paint;
export const din = painting(
  'din',
  { x: SPEAKER.x, y: -230 },
  times(3, i => curve('#FFFFFFB0', 12, arc(0, 0, 215 + i * 45, 215 + i * 45, 155, 205))),
  beckoning(0.1, 0.25),
);
export const spotlights = painting('spotlights', { x: SPEAKER.x, y: SPEAKER.top }, [
  polygon('#FF9DB550', -150, 0, 150, 0, -380, 950, -460, 950),
  polygon('#FFF2A850', -150, 0, 150, 0, 220, 950, 140, 950),
]);
const socket = shape('socket', square(SOCKET.x, SOCKET.y, 96), { fill: white, line: ink, radius: 20 });
export const touchNode = node('pull', { ...SOCKET, width: 300, height: 300 });
/**
 * The socket comes before the rope, so that the plug shows on top of it.
 */
export const concert = node('concert', { active: false }, spotlights, din, loudspeaker, tune, socket, rope);
