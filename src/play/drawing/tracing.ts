import {
  box,
  ClipPlayer,
  type Color,
  clip,
  Drawing,
  evenly,
  node,
  type Point,
  part,
  partOf,
  picture,
  shape,
  track,
} from '#engine';
import { dotsAlong, edgesAround, lengthOf, spreadAlong } from '../polygons/polyline';
import { FINGERTIP } from '../scenery/guideHand';
import { coral, ink, white } from '../scenery/palette';
import { square } from '../scenery/placing';
import { DrawGraphisCom } from './DrawGraphisCom';

const DOT_GAP = 40;
/** How far the line may stray beyond the figure's box before it is cleared. */
const MARGIN = 130;
/** Px a second. */
const HAND_SPEED = 400;

interface Style {
  lineColor?: Color;
  lineWidth?: number;
  /** The colour inside the dots. */
  fill?: Color;
  /** How many points, evenly spread, the line must pass. */
  checkpoints?: number;
  /** How near to them, where a scribble across a flat figure would pass them all. */
  near?: number;
  /** How far to the side of the figure a line may begin, where another one is next to it. */
  reach?: number;
}

/**
 * A closed outline to trace, with its corners counted from `at`. `figure` carries the `DrawGraphisCom` and holds the
 * `dots`; `guide` is a hand that goes round; `way` is the solution, for `stroke(...way)`.
 */
export function tracing(name: string, at: Point, outline: readonly Point[], style: Style = {}) {
  const { lineColor = coral, lineWidth = 26, checkpoints = 8, near = 60, reach = MARGIN, fill = '#49322222' } = style;
  const edges = edgesAround(outline);
  const spots = dotsAlong(edges, DOT_GAP);
  const round = [...spots, spots[0]!];

  const dot = { form: 'circle', fill: white, line: ink, lineWidth: 4 } as const;
  const silhouette = shape('silhouette', {}, { form: 'polygon', points: [...outline], fill });
  const dots = node('dots', {}, silhouette, ...spots.map(({ x, y }, i) => shape(`dot ${i}`, square(x, y, 20), dot)));
  const line = node('line', {}, part(Drawing, { lineWidth, lineColor }));
  const path = node('points', {}, ...spreadAlong(edges, checkpoints).map((spot, i) => node(`p${i + 1}`, spot)));

  const { x, y, width, height } = box.around(outline);
  const room = { x: x + width / 2, y: y + height / 2, width: width + 2 * reach, height: height + 2 * MARGIN };
  const corner = { x: width / 2 + MARGIN, y: height / 2 + MARGIN };
  const corners = [-1, 1].flatMap(u => [-1, 1].map(v => ({ x: u * corner.x, y: v * corner.y })));
  const area = node('area', room, ...corners.map((corner, i) => node(`b${i + 1}`, corner)));

  const fields = { drawPen: partOf(line, Drawing), pathNodeListParent: path, borderNodeListParent: area, near };
  const figure = node(name, at, part(DrawGraphisCom, { ...fields, touchNode: area }), dots, line, path, area);

  const keys = evenly(lengthOf(edges) / HAND_SPEED, { x: round.map(spot => spot.x), y: round.map(spot => spot.y) });
  const circuit = clip('round', { tracks: [track('hand', keys)], times: Number.POSITIVE_INFINITY });
  const guide = node(
    `${name} guide`,
    { ...at, active: false },
    part(ClipPlayer, { clips: [circuit], playsOnLoad: true }),
    picture('hand', 'hand', { width: 115, height: 130, ...FINGERTIP }),
  );

  return { figure, dots, guide, way: round.map(spot => [at.x + spot.x, at.y + spot.y] as const) };
}
