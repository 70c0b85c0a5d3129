/*
 * Offers ready-made scenery: a solid slide on posts, a balloon, a band of water and a splash. Only
 * the slide carries a body; the balloon and the waves are mere art for a `painting`, and the
 * splash is a prefab of particles.
 */
import { type Color, node, Prefab, part, particles, point } from '#engine';
import { parseCorners } from '#lines';
import { Body, StrokeCollider } from '#physics';
import { ink, paint, painting, white } from '#scenery';

const { at, block, curve, disc, oval, outlined, peak, times } = paint;

const RAIL = 30;

/** A straight slide on posts. `surface` is its top, "x,y x,y" from left to right; only the rail is solid. */
export function chute(surface: string, floor: number, color: Color, posts: Color) {
  const [from, to] = parseCorners(surface);
  // The collider is a stroke around its centre line, so that line must run 15 px below the
  // surface, square to the slope. On a level slide the shift is (0, -15). The corners must go from
  // left to right; the other way round, the shift would point up.
  const down = point.turned({ x: 0, y: -RAIL / 2 }, point.angle(point.sub(to!, from!)));
  const points = [from!, to!].map(end => point.add(end, down));
  const [low, high] = [...points].sort((a, b) => a.y - b.y);
  // The posts stand at 8, 36, 64 and 92 percent of the way up from the lower end.
  const feet = times(4, i => point.between(low!, high!, 0.08 + i * 0.28));
  return node(
    'slide',
    {},
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points, width: RAIL }),
    painting('rail', {}, [
      feet.map(({ x, y }) => [at(x, floor, paint.shade(80)), paint.edged(block(x, floor, 22, y - floor, posts, 6))]),
      curve(ink, RAIL + 4, points),
      curve(color, RAIL - 8, points),
      curve(paint.lighter(color, 0.6), 5, points),
    ]),
  );
}

/**
 * The dome's height is negative, so the water hangs down from the middle. With radius 50 it is 88
 * wide and 44 deep, which leaves a rim of 4 px inside the 96 by 100 oval.
 */
export const waterBalloon = (radius: number, color: Color): paint.Art => [
  outlined(peak(0, -radius - 16, 28, 24, color), oval(0, 0, 2 * radius - 4, 2 * radius, paint.lighter(color, 0.35))),
  paint.dome(0, -2, 2 * radius - 12, 6 - radius, '#4FB4EC'),
  disc(radius * 0.3, -radius * 0.45, 9, white),
  curve(white, 7, paint.arc(0, 0, radius * 0.62, radius * 0.66, 105, 155)),
];

/** A band of water with a wavy top at `top`, down to the window's edge. */
export const waves = (top: number, color: Color): paint.Art => [
  block(0, -950, 1200, 950 + top - 8, color),
  paint.row(21, 60, x => oval(x, top - 10, 66, 30, color)),
  times(3, i =>
    paint.row(6 + i, 170, x =>
      paint.line(paint.lighter(color), 6, x - 24, top - 60 - i * 70, x + 24, top - 60 - i * 70),
    ),
  ),
];

export const splash = new Prefab(particles('splash', 'water', {}, { spread: 110, size: 40, removesNode: true }));
