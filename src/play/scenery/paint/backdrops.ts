import { type Color, shape } from '#engine';
import { cream, wood } from '../palette';
import { WINDOW } from '../stageSize';
import { at, block, darker, edged, inked, lighter, row, times } from './art';
import { painting } from './painting';
import { floorboards, plainWall } from './room';
import { scenery } from './setting';

/** Only a wall and a floor, for a scene that paints its own place. */
export const backdrop = scenery('wall', s => [plainWall(s), floorboards(s)]);

/** Darkness, fog or a flash over the whole window. */
export const veil = (name: string, fill: Color, opacity = 255) => shape(name, { ...WINDOW, opacity }, { fill });

/**
 * A counter across the foreground of any place. Things stand on its top, from `y` down to `y - depth`; figures listed
 * before it stand behind it.
 */
export function counter({ y = -210, depth = 230, top = wood, front = cream, doors = true } = {}) {
  const { width, height } = WINDOW;
  const below = height / 2 + y - depth;
  const cupboard = row(Math.ceil(width / 250), 250, x => [
    edged(block(x, -330, 220, 270, lighter(front, 0.3), 16)),
    block(x, -104, 70, 12, darker(front, 0.25), 6),
  ]);
  const planks = row(Math.ceil(width / 60), 60, x => block(x, -below, 4, below - 44, darker(front, 0.1)));
  return painting('counter', { y }, [
    at(0, -depth, [
      block(0, -below, width, below, front),
      block(0, -44, width, 44, darker(front)),
      doors ? cupboard : planks,
    ]),
    inked(edged(block(0, -depth, width + 20, depth, lighter(top, 0.25)), block(0, -depth - 28, width + 20, 28, top))),
    times(Math.floor(depth / 80), i => block(0, -62 - i * 70, width, 3, top)),
  ]);
}

/** Hang in front of the sides of a wide window, for scenes that keep something beyond the edge of a phone. */
export function curtains() {
  const fold = (x: number, i: number) =>
    block(x, -WINDOW.height / 2, 100, WINDOW.height, i % 2 ? '#F5A794' : '#EE9783');
  const side = (sign: number) => times(3, i => fold(sign * (428 + i * 95), i));
  return painting('curtains', {}, edged(side(-1), side(1)));
}
