/*
 * Builds the set for the sale: pasture, booth, counter, poster, kennel and the money. Booth and
 * counter share the STALL origin but stay separate nodes, so that the level can list the seller
 * between them. The coins and the melted lump start hidden at the same spot over the counter,
 * ready for the swap at the end.
 */
import { node, picture } from '#engine';
import { coral, farm, groundShadow, ink, paint, painting, square, sun, white, wood } from '#scenery';
import { awning, board } from '../sets/places';

const { arch, block, disc, line, outlined, oval, polygon, row } = paint;

/** Where Fibs stands, behind his counter. */
export const STALL = { x: -10, y: -70 };
const COUNTER = 120;

export const pasture = farm({ variant: 1, horizon: 40, bare: true, sunless: true });
export const booth = node(
  'booth',
  STALL,
  painting('posts', {}, outlined(row(2, 250, x => block(x, 0, 18, 420, wood, 6)))),
  awning({ y: 430, width: 320, height: 80 }),
);
export const counter = node(
  'counter',
  STALL,
  groundShadow(0, -14, 330),
  painting('planks', {}, [
    outlined(block(0, -16, 280, COUNTER, wood, 8)),
    row(4, 56, x => line('#C99E6B', 4, x, -8, x, COUNTER - 22)),
    outlined(block(0, COUNTER - 22, 310, 24, '#F0D2A8', 10)),
  ]),
);
/** What was advertised. */
export const poster = node(
  'poster',
  { x: -262, y: 215 },
  groundShadow(0, -235, 90),
  board('stake', { y: -160, width: 20, height: 150 }),
  board('sheet', { width: 190, height: 210, angle: 5 }, white, picture('poodle', 'poodle', square(0, 0, 165))),
);
export const kennel = node(
  'kennel',
  { x: -50, y: -490 },
  groundShadow(0, 0, 170),
  painting('hut', {}, [
    outlined(polygon(coral, -56, 0, 56, 0, 56, 84, 0, 130, -56, 84)),
    arch(0, 2, 56, 72, ink),
    line(ink, 26, -70, 78, 0, 136, 70, 78),
    line('#8A5A3A', 14, -70, 78, 0, 136, 70, 78),
    outlined(polygon(sun, -128, -8, -68, -8, -76, 18, -120, 18), oval(-98, 18, 44, 12, '#B57A5C')),
    disc(0, 96, 14, white),
  ]),
);

/**
 * Comes to y = -70 + 120 + 30 = 80. A coin is 80 across, so the lowest reaches down to 40 and
 * meets the counter, whose top is at 52.
 */
const TILL = { x: STALL.x + 85, y: STALL.y + COUNTER + 30, active: false };
export const coins = node('coins', TILL, ...[0, 1, 2].map(i => picture(`coin ${i}`, 'coin', square(0, i * 26, 80))));
/**
 * Starts squashed, so that it can spread to full size while the coins are flattened.
 */
export const melted = picture('melted', 'melted-chocolate', {
  ...TILL,
  width: 190,
  height: 130,
  scaleX: 0.4,
  scaleY: 0.2,
});
