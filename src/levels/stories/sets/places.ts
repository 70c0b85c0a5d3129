import { type Color, type NodeSpec, node, type Place, shape } from '#engine';
import {
  coral,
  fluffyCloud,
  ink,
  leaf,
  paint,
  painting,
  roundRug,
  sky,
  stripedAwning,
  sun,
  sunDisc,
  white,
  wood,
} from '#scenery';

/** Backdrops are larger than any window. */
const WIDTH = 1700;
const TOP = 950;
const BOTTOM = -950;

interface Ground {
  wall?: Color;
  /** Stripes on the wall. */
  stripes?: Color;
  floor?: Color;
  /** The y at which the floor meets the wall. */
  horizon?: number;
}

const HORIZON = -230;

/** The backdrop of a part of a story: a wall and a floor that fill every window, and what stands before them. */
export function place(
  name: string,
  { wall = '#F7D9A8', stripes, floor = '#B9774B', horizon = HORIZON }: Ground,
  ...things: NodeSpec[]
): NodeSpec {
  const stripe = (fill: Color, x: number) =>
    shape('stripe', { x, y: horizon, width: 50, height: TOP - horizon, anchorY: 0 }, { fill });
  return node(
    name,
    { width: WIDTH, height: TOP - BOTTOM },
    shape('wall', { width: WIDTH, height: TOP - horizon, y: horizon, anchorY: 0 }, { fill: wall }),
    ...(stripes ? paint.times(WIDTH / 100, i => stripe(stripes, i * 100 - WIDTH / 2 + 50)) : []),
    shape('floor', { width: WIDTH, height: horizon - BOTTOM, y: horizon, anchorY: 1 }, { fill: floor }),
    shape('edge', { width: WIDTH, height: 6, y: horizon }, { fill: ink }),
    ...things,
  );
}

/** Out of doors: a sky with sun and clouds over a ground. */
export const outside = (name: string, ground: Ground = {}, ...things: NodeSpec[]) =>
  place(
    name,
    { wall: sky, floor: leaf, ...ground },
    painting('heavens', {}, [
      paint.at(265, 400, sunDisc()),
      paint.at(-235, 320, fluffyCloud, 0.85),
      paint.at(480, 230, fluffyCloud, 0.7),
    ]),
    ...things,
  );

/** A window with four panes, which shows what is behind it. */
export const panes = (where: Place, ...behind: NodeSpec[]) => {
  const { width = 200, height = 230 } = where;
  const frame = { fill: null, line: ink, radius: 18 };
  return shape(
    'window',
    { width, height, ...where },
    { fill: sky, radius: 18 },
    ...behind,
    shape('bar', { width: 8, height }, { fill: white }),
    shape('crossbar', { width, height: 8 }, { fill: white }),
    shape('frame', { width: width + 12, height: height + 12 }, { ...frame, line: white, lineWidth: 14 }),
    shape('outline', { width: width + 24, height: height + 24 }, { ...frame, radius: 24 }),
  );
};

/** Begins just under the instruction sign, so that nothing that hangs from it crosses the sign or the top bar. */
export const CEILING = 412;
export const ceiling = (y = CEILING) =>
  shape('ceiling', { y, width: WIDTH, height: TOP - y, anchorY: 0 }, { fill: '#F3E4C9', line: ink });

/** An oval rug. */
export const rug = ({ width = 520, height = 110, ...where }: Place, fill: Color = coral) =>
  painting('rug', { width, height, ...where }, paint.inked(roundRug(fill, width, height)));

/** A striped awning for a door or a shop window. */
export const awning = ({ width = 500, height = 110, ...where }: Place, fill: Color = coral) =>
  painting('awning', where, paint.at(0, height / 2, paint.inked(stripedAwning(fill, width, height))));

const flags: Color[] = [coral, sun, '#8FC9B5'];

/** Little flags on a line from side to side. */
export const bunting = (y: number) =>
  node(
    'bunting',
    { y },
    shape('line', { width: WIDTH, height: 6 }, { fill: ink }),
    ...Array.from({ length: WIDTH / 100 }, (_, i) => {
      const x = i * 100 - WIDTH / 2 + 50;
      const corners = [
        { x: x - 38, y: 0 },
        { x: x + 38, y: 0 },
        { x, y: -70 },
      ];
      return shape(`flag ${i}`, {}, { form: 'polygon', points: corners, fill: flags[i % 3]!, line: ink });
    }),
  );

/** An outlined rectangle of painted wood. */
export const board = (name: string, where: Place, fill: Color = wood, ...inside: NodeSpec[]) =>
  shape(name, where, { fill, line: ink, radius: 14 }, ...inside);
