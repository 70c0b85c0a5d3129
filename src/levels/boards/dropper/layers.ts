import type { Region } from '#dropper';
import { type Color, colorOf, type NodeSpec, node, type Point, rgba } from '#engine';
import { beckoning, ink, paint, painting, swaying, white } from '#scenery';
import { inked, pen } from './sketching';

/** A piece of a painting that takes no colour from the pipette. */
export interface Extra {
  spec: NodeSpec;
  role?: 'leaving' | 'arriving';
}

export interface Area extends Omit<Region, 'marks'> {
  spot: Point;
  marks: (shade: Color) => paint.Art;
}

/**
 * A region, with a point well inside it. Its marks are drawn in a shade of its own colour, which is the player's clue to
 * the paint that belongs there.
 */
export const region = (index: number, [x, y]: [number, number], outlines: Point[][], marks: Area['marks']): Area => ({
  index,
  spot: { x, y },
  outlines,
  marks,
});

/** A node among the layers, such as an icon. */
export const stuckOn = (spec: NodeSpec): Extra => ({ spec });
export const still = (...art: paint.Art[]) => stuckOn(painting('still', {}, art));

/** Pops up when the painting is finished, and keeps moving. */
export const atLast = (x: number, y: number, art: paint.Art, motion = swaying(7, 1.2)): Extra => ({
  spec: node('finishing touch', { x, y, active: false }, node('motion', {}, motion, painting('art', {}, art))),
  role: 'arriving',
});

/** Areas in their right colours, without their marks: the small copy of a painting. */
export const finished = (areas: Area[], colors: readonly Color[]): paint.Art =>
  areas.map(({ index, outlines }) => inked(outlines.map(points => ({ color: colors[index]!, points }))));

/** A face that worries until the painting is finished, and then beams. */
export function face(x: number, y: number, scale = 1, mouthDrop = 0): Extra[] {
  const { at, bothSides, disc, dome, oval } = paint;
  const worried = [
    bothSides([disc(30, 8, 34, ink), disc(30, 8, 27, white), disc(28, 6, 15, ink), pen(ink, 5, 'M18 36L42 29')]),
    at(0, -mouthDrop, pen(ink, 5, 'M-16 -24Q-8 -14 0 -21Q8 -28 16 -19')),
  ];
  const beaming = [
    bothSides([oval(52, -10, 26, 16, '#FF8FA0'), pen(ink, 6, 'M16 4Q30 26 44 4')]),
    at(0, -mouthDrop, [dome(0, -10, 42, -28, ink), oval(0, -29, 20, 12, '#FF8FA0')]),
  ];
  return [
    { spec: painting('worry', { x, y }, at(0, 0, worried, scale)), role: 'leaving' },
    atLast(x, y, at(0, 0, beaming, scale), beckoning(0.05)),
  ];
}

/** A shade that shows on its own colour: lighter on a dark one, and deeper on all others. */
export function shadeOf(color: Color) {
  const [red, green, blue] = rgba(color);
  const isDark = 0.3 * red + 0.6 * green + 0.1 * blue < 75;
  const shade = (value: number) => Math.min(255, Math.round(isDark ? value * 1.4 + 22 : 225 * (value / 255) ** 1.8));
  return colorOf(shade(red), shade(green), shade(blue));
}
