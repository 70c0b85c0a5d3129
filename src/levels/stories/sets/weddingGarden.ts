/*
 * Supplies the painted pieces of a wedding scene: a lawn for a time of day, an aisle under flags,
 * and an arch of flowers. Blossoms and flags take their colours in turn from one palette.
 */
import { type Color, node } from '#engine';
import { paint, painting, park, pink, type Time, white } from '#scenery';

const { arc, at, block, bothSides, curve, cycle, disc, edged, merged, oval, polygon, times } = paint;
const PETALS: Color[] = [pink, white, '#FFD98A', '#FF8FA0'];

/**
 * Five petals turned by 72 degrees each close the full circle.
 */
const blossom = (color: Color) => [
  merged(times(5, i => at(0, 0, disc(0, 15, 24, color), 1, i * 72))),
  disc(0, 0, 15, '#FFC24A'),
];
const hoop = [{ x: 165, y: -205 }, ...arc(0, 130, 165, 165, 0, 180), { x: -165, y: -205 }];
/**
 * Eight posies go up the legs in steps of 70, then nine follow the half circle from 0 to 180
 * degrees. The arc's ends, at y 130, are again 70 above the last pair.
 */
const posies = [
  ...[-150, -80, -10, 60].flatMap(y => [-165, 165].map(x => ({ x, y }))),
  ...times(9, i => ({ x: 165 * Math.cos((i * Math.PI) / 8), y: 130 + 165 * Math.sin((i * Math.PI) / 8) })),
];

/** The lawn where Radish and Pokey marry. */
export const weddingLawn = (time: Time = 'day') =>
  node(time, { active: time === 'day' }, park({ time, bare: true, sunless: time === 'day', horizon: -160 }));

/** The aisle, and flags overhead. */
export const weddingAisle = () =>
  painting('aisle', {}, [
    edged(polygon('#FFE3EA', -130, -200, 130, -200, 330, -950, -330, -950), oval(0, -200, 420, 70, white)),
    times(16, i => at(((i * 137) % 380) - 190, -270 - i * 26, oval(0, 0, 22, 12, pink), 1, i * 50)),
    bothSides([
      curve(white, 5, arc(330, 424, 330, 46, 180, 360)),
      times(8, i => {
        // Spaces the flags evenly across the line, since x works out as 330 * (i + 0.6) / 4.2:
        // about 47 for the first and 597 for the last. The fraction must not exceed 2, or `acos`
        // gives NaN, so a ninth flag needs another divisor.
        const turn = Math.acos(1 - (i + 0.6) / 4.2);
        const flag = edged(polygon(cycle(PETALS, i), -28, 0, 28, 0, 0, -56));
        return at(330 - 330 * Math.cos(turn), 424 - 46 * Math.sin(turn), flag);
      }),
      block(660, -200, 14, 660, white),
    ]),
  ]);

export const flowerArch = () =>
  painting('arch', {}, [
    curve('#7DB872', 44, hoop),
    curve('#9BD08A', 34, hoop),
    posies.map(({ x, y }, i) => at(x, y, blossom(cycle(PETALS, i)))),
  ]);
