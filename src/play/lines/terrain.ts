import { type Color, inPolygon, type NodeSpec, node, type Point, part, point } from '#engine';
import { Body, PolygonCollider } from '#physics';
import { edgesAround } from '../polygons/polyline';
import * as paint from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { ink, white } from '../scenery/palette';
import { WINDOW } from '../scenery/stageSize';

const { at, block, curve, disc, line, oval, times } = paint;

/** How a piece of ground looks. */
export interface Land {
  soil: Color;
  /** The layer on all that faces up. */
  cover: Color;
  /** One of the marks that are strewn over the soil. */
  mark: (color: Color, i: number) => paint.Art;
  /** What grows on the cover. */
  plant?: (i: number) => paint.Art;
}

const pebble = (color: Color, i: number) =>
  at((i * 13) % 17, (i * 7) % 15, oval(0, 0, 16 + (i % 3) * 8, 12 + (i % 2) * 6, color));
const grass = (color: Color, petals: Color) => (i: number) =>
  i % 3
    ? [-1, 0, 1].map(k => line(color, 5, k * 6, 0, k * 12, k ? 14 : 21))
    : [
        line(color, 4, 0, 0, 0, 22),
        times(5, k => at(0, 26, disc(0, 7, 10, petals), 1, k * 72)),
        disc(0, 26, 8, '#FFCB45'),
      ];

const pasture: Land = {
  soil: '#D9A46E',
  cover: '#8FD14F',
  mark: pebble,
  plant: grass('#6DB33A', white),
};
const glacier: Land = {
  soil: '#9FD3EE',
  cover: white,
  mark: (_, i) => i % 2 === 0 && [line('#CDEBFA', 5, -14, -10, 6, 12), line('#CDEBFA', 5, 4, -8, 14, 3)],
};
const ramparts: Land = {
  soil: '#BDB4C6',
  cover: '#E4DEE8',
  mark: (color, i) => i % 5 !== 0 && block(0, -13, 52, 26, color, 6),
};
const canyon: Land = {
  soil: '#E39A66',
  cover: '#FBD98E',
  mark: (color, i) => i % 3 !== 0 && line(color, 7, -22, 0, 10 + (i % 2) * 14, 0),
};
const woods: Land = {
  soil: '#A67C5B',
  cover: '#5DB866',
  mark: pebble,
  plant: grass('#3F9A52', '#FF9DB5'),
};
const moon: Land = {
  soil: '#F3D577',
  cover: '#FFF0B3',
  mark: (color, i) => i % 3 !== 1 && at((i * 11) % 13, 0, disc(0, 0, 14 + (i % 4) * 7, color)),
};

export const lands = { pasture, glacier, ramparts, canyon, woods, moon };

/** Corners as in an SVG: "x,y x,y …". */
export const parseCorners = (text: string): Point[] =>
  text.split(' ').map(pair => {
    const [x, y] = pair.split(',').map(Number);
    return { x: x!, y: y! };
  });

/** Beyond the edges of every window. */
export const FAR = { x: WINDOW.width / 2, y: -WINDOW.height / 2 };

/** The whole ground under a surface that is given from left to right; it goes on level to both sides. */
export function groundUnder(surface: string): Point[] {
  const top = parseCorners(surface);
  return [{ x: -FAR.x, y: top[0]!.y }, ...top, { x: FAR.x, y: top.at(-1)!.y }, FAR, { x: -FAR.x, y: FAR.y }];
}

/** The centre of a ball that touches a surface at `x`, and the slope there in degrees. */
export function restingOn(surface: string, x: number, radius: number) {
  const [from, to] = edgesAround(groundUnder(surface)).find(([a, b]) => a.x <= x && x < b.x)!;
  const angle = point.angle(point.sub(to, from));
  const foot = point.between(from, to, (x - from.x) / (to.x - from.x));
  return { ...point.add(foot, point.turned({ x: 0, y: radius + 1 }, angle)), angle };
}

/** The group of all ground, for planks that swing through it. */
export const GROUND = 'ground';
/** The collider tag of all ground. */
export const GROUND_TAG = 2;
const COVER_DEPTH = 20;
const MARK_GRID = { x: 66, y: 44 };

function marks(outline: Point[], land: Land): paint.Art {
  const fits = (x: number, y: number) =>
    [-30, 32].every(dx => [-18, 18 + COVER_DEPTH].every(dy => inPolygon({ x: x + dx, y: y + dy }, outline)));
  return times(32, row =>
    times(19, column => {
      const [x, y] = [-FAR.x + (column + (row % 2) / 2) * MARK_GRID.x, 420 - row * MARK_GRID.y];
      return fits(x, y) && at(x, y, land.mark(paint.darker(land.soil, 0.1), row * 7 + column * (1 + (row % 3))));
    }),
  );
}

/** Points along an edge, about `gap` apart and clear of its ends. */
function along(from: Point, to: Point, gap: number) {
  const count = Math.round(point.distance(from, to) / gap);
  return times(count, i => point.between(from, to, (i + 0.5) / count));
}

/** A piece of ground, painted exactly where its collider is. The outline runs clockwise. */
export function terrain(outline: Point[], land: Land, friction = 0.2, tag = GROUND_TAG): NodeSpec {
  const tops = edgesAround(outline).filter(([from, to]) => to.x - from.x > Math.abs(to.y - from.y) / 2);
  const below = (p: Point) => ({ x: p.x, y: p.y - COVER_DEPTH });
  const isInside = (p: Point) => [-12, 12].every(dx => inPolygon({ x: p.x + dx, y: p.y - 12 }, outline));
  const cover = tops.map(
    ([from, to]): paint.Art => [
      { color: land.cover, points: [from, to, below(to), below(from)] },
      along(below(from), below(to), 30).map(p => isInside(p) && oval(p.x, p.y, 30, 20, land.cover)),
    ],
  );
  const plants = tops
    .flatMap(([from, to]) => along(from, to, 120))
    .map((p, i) => at(p.x, p.y, land.plant?.(i) ?? false));
  const art = [
    plants,
    { color: land.soil, points: outline },
    marks(outline, land),
    cover,
    curve(ink, 6, [...outline, outline[0]!]),
  ];
  return node(
    'ground',
    { group: GROUND },
    part(Body, { kind: 'static' }),
    part(PolygonCollider, { points: outline, tag, friction }),
    painting('soil', {}, art),
  );
}

/** A wall far behind a pit or a shaft, so that it doesn't open on the landscape. It has no collider. */
export const backWall = (corners: string, land: Land) =>
  painting('back wall', {}, { color: paint.lighter(land.soil, 0.45), points: parseCorners(corners) });
