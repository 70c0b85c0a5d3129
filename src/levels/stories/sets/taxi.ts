import { type Easing, type NodeSpec, node, type Place, picture, shape, smooth } from '#engine';
import { coral, ink, sun, white } from '#scenery';
import type { Actor, Beat } from '#story';
import { moves, together } from '#story';
import { board } from './places';

const LENGTH = 430;
const WHEEL = 104;
/** From the middle of the taxi to its seats; the driver sits in front, on the right. */
const SEATS = [100, -98] as const;
/** The pose of a figure in the taxi. */
const RIDER = { size: 0.8, looks: 'right', does: 'sit' } as const;

const wheel = (n: number, x: number) =>
  shape(
    `wheel ${n}`,
    { x, y: WHEEL / 2 - 4, width: WHEEL, height: WHEEL },
    { form: 'circle', fill: '#4A4757', line: ink },
    shape('rim', { width: 54, height: 54 }, { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
    ...[0, 60, 120].map(angle => shape(`spoke ${angle}`, { width: 6, height: 50, angle }, { fill: ink })),
  );

const checker = (i: number): Place => ({
  x: (i - 9.5) * 20,
  y: 168 - (i % 2 ? 0 : 20),
  width: 20,
  height: 20,
});

/** A taxi facing right, in two halves: list its riders between `back` and `front`. */
export function taxi(place: Place) {
  const back = node(
    'taxi back',
    place,
    shape('cabin', { y: 280, width: LENGTH - 30, height: 270 }, { fill: '#DDF1F8', line: ink, radius: 40 }),
    board('seat', { x: -120, y: 210, width: 120, height: 130 }, coral),
  );
  const pillar = (x: number) =>
    shape(`pillar ${x}`, { x, y: 280, width: 22, height: 250 }, { fill: sun, line: ink, radius: 8 });
  const wheels = [wheel(1, -130), wheel(2, 130)];
  const front = node(
    'taxi front',
    place,
    pillar(-195),
    pillar(0),
    pillar(195),
    shape('roof', { y: 412, width: LENGTH, height: 44 }, { fill: sun, line: ink, radius: 22 }),
    shape(
      'sign',
      { x: 60, y: 452, width: 130, height: 54 },
      { fill: white, line: ink, radius: 16 },
      picture('flash', 'high-voltage', { width: 44, height: 44 }),
    ),
    shape('body', { y: 105, width: LENGTH, height: 184 }, { fill: sun, line: ink, radius: 44 }),
    ...Array.from({ length: 20 }, (_, i) => shape(`check ${i}`, checker(i), { fill: ink })),
    shape('gap', { y: 92, width: 6, height: 116 }, { fill: ink }),
    ...[40, -160].map(x =>
      shape(`handle ${x}`, { x, y: 118, width: 44, height: 14 }, { fill: white, line: ink, lineWidth: 5, radius: 7 }),
    ),
    shape('lamp', { x: 196, y: 104, width: 44, height: 52 }, { form: 'circle', fill: '#FFF6C9', line: ink }),
    shape('bumper', { x: -150, y: 24, width: 150, height: 30 }, { fill: white, line: ink, radius: 15 }),
    shape('other bumper', { x: 150, y: 24, width: 150, height: 30 }, { fill: white, line: ink, radius: 15 }),
    ...wheels,
  );
  return { back, front, wheels, x: place.x ?? 0, y: place.y ?? 0 };
}
export type Taxi = ReturnType<typeof taxi>;

/** Seats a figure: 0 is the driver's seat. `away` is how far the taxi is from its place. */
export const sits = (who: Actor, { x, y }: Taxi, seat: 0 | 1, away = 0): Beat =>
  who.at(x + SEATS[seat] + away, y + 14, RIDER);

/** Drives the taxi to an offset from its place. The riders are listed by seat. */
export function drives(cab: Taxi, riders: Actor[], to: number, seconds: number, easing: Easing = smooth): Beat {
  const go = (thing: NodeSpec, x: number) => moves(thing, { x }, seconds, easing);
  return together(
    ...[cab.back, cab.front].map(half => go(half, cab.x + to)),
    ...riders.map((who, seat) => go(who.node, cab.x + SEATS[seat]! + to)),
    ...cab.wheels.map(each => moves(each, { angle: (-to / WHEEL) * 114.6 }, seconds, easing)),
  );
}
