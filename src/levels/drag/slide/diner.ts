/*
 * Paints the fixed parts of a diner as separate layers, so that a cook can stand between the room
 * and the sill. Both layers place themselves by `HATCH`, which keeps the opening and its ledge
 * aligned. The awning and the guest's shelf are pieces of their own.
 */
import type { Color } from '#engine';
import { cream, paint, painting, papered, WINDOW, white } from '#scenery';

const { at, block, disc, dome, edged, line, polygon, row } = paint;
const RED: Color = '#F08F80';
const WALL: Color = '#FFE9B8';
const CHROME: Color = '#DDE3EA';
/**
 * The bottom middle of the opening: blocks grow upward from their y, so the wall patch in
 * `hatchSill` (-60 + 130) ends exactly at 70.
 */
const HATCH = { x: -195, y: 70 };

/**
 * Twelve dots 30 degrees apart close the ring; 104 is the middle of the rim, between the radii 93
 * and 115.
 */
const menu = [
  edged(disc(0, 0, 230, RED), disc(0, 0, 186, cream)),
  row(12, 30, angle => at(0, 0, disc(0, 104, 11, white), 1, angle)),
  edged(
    block(0, -58, 120, 24, '#F6CE98', 11),
    block(0, -36, 128, 22, '#BE9678', 11),
    block(0, -16, 124, 11, '#FFE08F'),
    block(0, -6, 132, 14, '#BCE496', 7),
    dome(0, 8, 122, 54, '#F6CE98'),
  ),
];
/**
 * Its foot is at y 0, so at y -50 it stands on the counter's red top (-80 + 30).
 */
const milkshake = edged(
  disc(0, 74, 44, white),
  polygon('#FFC4D2', -14, 0, 14, 0, 26, 70, -26, 70),
  disc(0, 102, 14, RED),
);

/** The room, with the kitchen hatch that the cook stands in. */
export const diner = papered(
  { variant: 2, tone: 'rose', wall: WALL, floor: '#F2B3A8', horizon: -250, bare: true },
  painting('fittings', {}, [
    at(HATCH.x, HATCH.y, [edged(block(0, 0, 320, 340, CHROME, 20), block(0, 0, 288, 324, '#CDE8E2', 12))]),
    at(78, 275, menu, 0.8),
  ]),
);

/** Covers the cook's legs. */
export const hatchSill = painting('hatch sill', {}, [
  block(HATCH.x, -60, 330, 130, WALL),
  edged(block(HATCH.x, HATCH.y - 14, 350, 26, CHROME, 12)),
  edged(block(0, -260, WINDOW.width, 190, '#A5DCD0'), block(0, -80, WINDOW.width + 20, 30, RED)),
  [-130, -160, -190].map(y => line('#D6F1EA', 9, -WINDOW.width / 2, y, WINDOW.width / 2, y)),
  [-330, -90, 130].map(x => at(x, -50, milkshake, 0.75)),
]);

const STRIPE = 75;
/** Hangs down behind the title: what is flung into the air comes out below it. */
export const awning = painting('awning', {}, [
  edged(
    row(WINDOW.width / STRIPE, STRIPE, (x, i) => block(x, 424, STRIPE, 300, i % 2 ? '#FFF7EC' : '#F7B5A9', STRIPE / 2)),
  ),
  block(0, 640, WINDOW.width, 320, WALL),
  edged(block(0, 630, WINDOW.width + 20, 36, RED)),
]);

/** Out of the waiter's way. */
export const GUEST_SEAT = { x: 268, y: 128 };
/**
 * Drawn around the seat's own point, with the top of the board 4 px above it (-26 + 30).
 */
export const shelf = painting('shelf', GUEST_SEAT, [
  edged([-1, 1].map(side => polygon(CHROME, side * 62, -22, side * 30, -22, side * 62, -62))),
  edged(block(0, -26, 190, 30, RED, 15)),
]);
