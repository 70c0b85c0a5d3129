import { type Color, mixColors, multiplyColors, type Point, point } from '#engine';
import { ink, white } from '../palette';

// Scenery is painted from polygons and lines, as plain data. Upright forms stand on their y; round ones lie around it.

export interface Stroke {
  points: Point[];
  color: Color;
  /** Without one, the points enclose a filled area. */
  lineWidth?: number;
  /** An outline, which runs back to its first point. */
  isEdge?: boolean;
  /** Keeps its colour at dusk and at night. */
  shines?: boolean;
}
/** Strokes from back to front, nested freely; `false` leaves something out. */
export type Art = Stroke | false | readonly Art[];

export const strokesOf = (art: Art): Stroke[] => (!art ? [] : 'points' in art ? [art] : art.flatMap(strokesOf));
const changed = (art: Art, change: (stroke: Stroke) => Partial<Stroke>) =>
  strokesOf(art).map(stroke => ({ ...stroke, ...change(stroke) }));

export const lighter = (color: Color, share = 0.4) => mixColors(color, white, share);
export const darker = (color: Color, share = 0.08) => mixColors(color, ink, share);

export const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
/** `count` things `step` apart, centred on 0. */
export const row = (count: number, step: number, make: (x: number, i: number) => Art) =>
  times(count, i => make((i - (count - 1) / 2) * step, i));
/** The item at an index that may run past the end. */
export const cycle = <T>(items: readonly T[], i: number) => items[i % items.length]!;

const pairs = (xy: number[]) => times(xy.length / 2, i => ({ x: xy[2 * i]!, y: xy[2 * i + 1]! }));

/** Points along an ellipse, from one angle to another in degrees. */
export function arc(x: number, y: number, radiusX: number, radiusY: number, from: number, to: number): Point[] {
  const steps = Math.ceil((Math.sqrt(Math.max(radiusX, radiusY)) * Math.abs(to - from)) / 80);
  return times(steps + 1, i => {
    const way = point.turned({ x: 1, y: 0 }, from + ((to - from) * i) / steps);
    return { x: x + way.x * radiusX, y: y + way.y * radiusY };
  });
}

export const polygon = (color: Color, ...xy: number[]): Stroke => ({ color, points: pairs(xy) });
export const line = (color: Color, lineWidth: number, ...xy: number[]) => curve(color, lineWidth, pairs(xy));
export const curve = (color: Color, lineWidth: number, points: Point[]): Stroke => ({ color, lineWidth, points });

export function block(x: number, y: number, width: number, height: number, color: Color, radius = 0): Stroke {
  const [left, right, top] = [x - width / 2, x + width / 2, y + height];
  if (!radius) return polygon(color, left, y, right, y, right, top, left, top);
  const r = Math.min(radius, width / 2 - 0.5, height / 2 - 0.5);
  const corners = pairs([right - r, top - r, left + r, top - r, left + r, y + r, right - r, y + r]);
  return { color, points: corners.flatMap(({ x, y }, i) => arc(x, y, r, r, i * 90, i * 90 + 90)) };
}
export const oval = (x: number, y: number, width: number, height: number, color: Color): Stroke => ({
  color,
  points: arc(x, y, width / 2, height / 2, 0, 360).slice(1),
});
export const disc = (x: number, y: number, size: number, color: Color) => oval(x, y, size, size, color);
/** Half an oval; it hangs down if its height is negative. */
export const dome = (x: number, y: number, width: number, height: number, color: Color): Stroke => ({
  color,
  points: arc(x, y, width / 2, height, 0, 180),
});
export const arch = (x: number, y: number, width: number, height: number, color: Color): Stroke => ({
  color,
  points: [
    ...arc(x, y + height - width / 2, width / 2, width / 2, 0, 180),
    ...pairs([x - width / 2, y, x + width / 2, y]),
  ],
});
export const peak = (x: number, y: number, width: number, height: number, color: Color) =>
  polygon(color, x - width / 2, y, x + width / 2, y, x, y + height);
export const star = (x: number, y: number, size: number, color: Color, rays = 5): Stroke => ({
  color,
  points: times(2 * rays, i =>
    point.add({ x, y }, point.turned({ x: 0, y: size * (i % 2 ? 0.22 : 0.5) }, (i * 180) / rays)),
  ),
});

export const at = (x: number, y: number, art: Art, scale = 1, angle = 0): Art =>
  changed(art, ({ points, lineWidth, isEdge }) => ({
    points: points.map(p => point.add({ x, y }, point.turned({ x: p.x * scale, y: p.y * scale }, angle))),
    lineWidth: lineWidth && (isEdge ? lineWidth : lineWidth * scale),
  }));
export const mirrored = (art: Art): Art =>
  changed(art, ({ points }) => ({ points: points.map(({ x, y }) => ({ x: -x, y })) }));
export const bothSides = (art: Art): Art => [art, mirrored(art)];
export const shining = (...art: Art[]): Art => changed(art, () => ({ shines: true }));
/** Mixes a colour into all that doesn't shine: for haze. */
export const tinted = (art: Art, tint: Color, share: number): Art =>
  changed(art, ({ color, shines }) => ({
    // a translucent colour stays as translucent
    color: shines ? color : `${mixColors(color, tint, share).slice(0, 7) as Color}${color.slice(7)}`,
  }));

/** Lays a coloured light on all that doesn't shine. Unlike a tint it keeps the contrasts. */
export const lit = (art: Art, light: Color): Art =>
  changed(art, ({ color, shines }) => ({ color: shines ? color : multiplyColors(color, light) }));

const EDGE = 4;
const edgeOf = (area: Stroke, lineWidth: number): Stroke => ({
  ...area,
  color: darker(area.color, 0.26),
  lineWidth,
  isEdge: true,
});
/** Outlines each area in a darker shade of its own colour. Ink is kept for what can be touched. */
export const edged = (...art: Art[]): Art =>
  strokesOf(art).map(stroke => (stroke.lineWidth ? stroke : [stroke, edgeOf(stroke, EDGE)]));
/** One outline around several overlapping areas. */
export const merged = (...art: Art[]): Art => [strokesOf(art).map(area => edgeOf(area, 2 * EDGE)), art];
/** Turns the soft outlines into ink, for a piece that belongs to the foreground. */
export const inked = (art: Art): Art =>
  changed(art, ({ isEdge, lineWidth = 0 }) => (isEdge ? { color: ink, lineWidth: lineWidth * 1.5 } : {}));
/** Outlines each area in ink. */
export const outlined = (...art: Art[]): Art => inked(edged(art));
/** The shadow at the foot of a piece of scenery. */
export const shade = (width: number) => oval(0, 0, width, Math.min(40, width * 0.16), `${ink}1A`);
