/*
 * Paints a winter backdrop by handing houses, drifts and flakes to `place`, with the caller's
 * things in front. Sizes and spots come from remainders of the index, so the street looks
 * irregular yet is the same on every call.
 */
import { type Color, type NodeSpec, node, shape } from '#engine';
import { square, white } from '#scenery';
import { place } from './places';

const WALLS: Color[] = ['#F3C9B4', '#C9D6EE', '#F6E0A8', '#CFE3CC', '#E3CDE8'];

function house(i: number) {
  // Heights stay from 140 to 199: house 2 gets 74 % 60 = 14, so it is 154 high.
  const height = 140 + ((i * 37) % 60);
  const roof = [
    { x: -108, y: height },
    { x: 0, y: height + 74 },
    { x: 108, y: height },
  ];
  // Houses stand 190 apart and walls are 180 wide, which leaves gaps of 10, while the roofs, 216
  // wide, overlap their neighbours.
  return node(
    `house ${i}`,
    { x: (i - 4) * 190 },
    shape('wall', { width: 180, height, anchorY: 0 }, { fill: WALLS[i % WALLS.length]! }),
    shape('roof', {}, { form: 'polygon', points: roof, fill: white, line: white, lineWidth: 16 }),
    ...[-42, 42].map(x => shape(`window ${x}`, square(x, height - 60, 46), { fill: '#FFF3C4', radius: 10 })),
  );
}

/** A row of houses under deep snow. */
export const snowyStreet = (name: string, { horizon = -230, sky = '#B9D8F0' as Color }, ...things: NodeSpec[]) =>
  place(
    name,
    { wall: sky, floor: '#E4EFFA', horizon },
    node('houses', { y: horizon }, ...Array.from({ length: 9 }, (_, i) => house(i))),
    ...Array.from({ length: 11 }, (_, i) =>
      shape(
        `drift ${i}`,
        { x: (i - 5) * 160, y: horizon, width: 220, height: 50 + (i % 3) * 14 },
        { form: 'circle', fill: '#E4EFFA' },
      ),
    ),
    ...Array.from({ length: 70 }, (_, i) =>
      shape(`flake ${i}`, square(((i * 397) % 1200) - 600, ((i * i * 53) % 1500) - 700, 10 + (i % 3) * 5), {
        form: 'circle',
        fill: white,
      }),
    ),
    ...things,
  );
