import { type Artwork, greyPicture, livingPicture, stillPicture } from '#artwork';
import { ColoringFollowItem } from '#coloring';
import {
  box,
  type Color,
  Drawing,
  type NodeSpec,
  node,
  OverlapPolygon,
  type Point,
  part,
  picture,
  point,
  shape,
} from '#engine';
import { rightMark } from '#level';
import { blue, coral, ink, leaf, lilac, paint, painting, pink, sun, white } from '#scenery';
import { drag, pointOn } from '#solving';

export const CORNER_ANCHOR = { anchorX: 0, anchorY: 0 };
const BOARD_COLORS = [coral, blue, sun, leaf, lilac];
const RAINBOW = [pink, sun, leaf, blue];

/** Where a level has its picture. */
export interface Hanging {
  /** The middle of the picture. */
  centre: Point;
  frame: Color;
  /** Where the right mark comes down. */
  mark: Point;
  /** What leaves the frame when the picture comes to life. Its places count from the middle of the picture. */
  escapes?: NodeSpec[];
}

/** How the solution lays a board: a finger takes it at a point of its own, and lets go at one of the level. */
export interface Way {
  grip: Point;
  to: Point;
}

/** The solution: every board goes its way. */
export const movesAlong = (ways: readonly Way[]) =>
  ways.map(({ grip, to }, i) => drag(pointOn(`board ${i}`, grip.x, grip.y), { to: [to.x, to.y] }));

const MOULDING = 22;

const rim = (points: Point[], color: Color, lineWidth: number) =>
  shape('rim', {}, { form: 'line', points, closed: true, line: color, lineWidth });

/**
 * The nodes that every colouring level has: the grey picture in its frame, and the finished one over it. `margin` px
 * along the picture's edge need no cover.
 */
export function canvas(art: Artwork, { centre, frame, mark, escapes = [] }: Hanging, margin = 0) {
  const { width, height } = art;
  const middle = { x: width / 2, y: height / 2 };
  const corner = point.sub(centre, middle);
  const points = box.corners({ x: margin, y: margin, width: width - 2 * margin, height: height - 2 * margin });
  const grey = picture('grey picture', greyPicture(art), CORNER_ANCHOR);
  const area = node('area', corner, part(OverlapPolygon, { points }), grey);
  const alive = [livingPicture(art, middle), node('escaping', { ...middle, active: false }, ...escapes)];
  const still = picture('still picture', stillPicture(art), CORNER_ANCHOR);
  const end = node('end', { ...corner, opacity: 0, active: false }, still, ...alive);
  const border = (by: number, color: Color, radius: number) =>
    paint.block(0, -middle.y - by, width + 2 * by, height + 2 * by, color, radius);
  const moulding = [paint.outlined(border(MOULDING, frame, 16)), border(4, ink, 4)];
  return {
    area,
    end,
    /**
     * What a board shows: the picture, and an edge that tells it from the boards beside and below it. With an index the
     * edge keeps the colour of the board's pane.
     */
    view: (outline: Point[], index?: number) => [
      picture('coloured picture', stillPicture(art), CORNER_ANCHOR),
      node(
        'edge',
        {},
        ...(index === undefined ? [] : [rim(inset(outline, 8), paint.cycle(BOARD_COLORS, index), 12)]),
        rim(outline, ink, 5),
      ),
    ],
    around: (...boards: NodeSpec[]) => [painting('frame', centre, moulding), area, ...boards, end, rightMark(mark)],
  };
}

const rainbow = ({ x, y }: Point, size: number) =>
  paint.at(
    x,
    y - 22 * size,
    [
      paint.curve(white, 46, paint.arc(0, 0, 32, 32, 0, 180)),
      RAINBOW.map((color, i) => paint.curve(color, 9, paint.arc(0, 0, 45 - 9 * i, 45 - 9 * i, 0, 180))),
    ],
    size,
  );

/** An outline with square corners, counter-clockwise, moved inwards. */
export function inset(points: Point[], by: number) {
  const inward = (from: Point, to: Point) => ({ x: Math.sign(from.y - to.y), y: Math.sign(to.x - from.x) });
  return points.map((corner, i) => {
    const [before, after] = [inward(points.at(i - 1)!, corner), inward(corner, paint.cycle(points, i + 1))];
    return point.add(corner, point.times({ x: before.x || after.x, y: before.y || after.y }, by));
  });
}

/** A bevel and a glint, which make a pane look like glass. */
function glazing(points: Point[]): paint.Art {
  const inner = inset(points, 16);
  const topLeft = inner.reduce((best, each) => (each.y - each.x > best.y - best.x ? each : best));
  return [
    { color: '#FFFFFF50', points: inner },
    { color: '#FFFFFFB0', points: inner, lineWidth: 4, isEdge: true },
    paint.at(topLeft.x, topLeft.y, [paint.line(white, 6, 12, -26, 26, -12), paint.line(white, 6, 12, -46, 46, -12)]),
  ];
}

/** The follow item of a board: a pane of colour with rainbows on it, which is all that shows beside the picture. */
export const pane = (index: number, points: Point[], rainbows: Point[], size: number, ...inside: NodeSpec[]) =>
  node(
    `pane ${index}`,
    {},
    part(OverlapPolygon, { points }),
    part(Drawing, { lineWidth: 8, fillColor: paint.cycle(BOARD_COLORS, index) }),
    part(ColoringFollowItem),
    painting('glass', {}, glazing(points)),
    painting(
      'rainbows',
      {},
      rainbows.map(at => rainbow(at, size)),
    ),
    ...inside,
  );
