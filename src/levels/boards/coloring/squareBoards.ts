import type { Artwork } from '#artwork';
import { Adsorbent, CELL, ColoringSquare, GRID_CELLS } from '#coloring';
import { box, node, OverlapPolygon, type Point, part, point } from '#engine';
import { polygonMask } from '#polygons';
import { CORNER_ANCHOR, canvas, type Hanging, inset, pane } from './canvas';

/** The side of the picture: three cells. */
export const SIDE = 3 * CELL;
const WIN_RATIO = 0.95;

interface Layout extends Hanging {
  /** The solved picture from the top down, a letter for each cell: "a" is the first board. */
  rows: string[];
  /** The lower left corner of each board at the start. */
  from: (readonly [number, number])[];
}

const isSame = (a: Point, b: Point) => a.x === b.x && a.y === b.y;

/** The corners around some cells that hang together, counter-clockwise and counted in cells. */
function outlineOf(cells: Point[]) {
  const sides = cells.flatMap(cell =>
    box.corners({ ...cell, width: 1, height: 1 }).map((start, i, all) => ({ start, end: all[(i + 1) % 4]! })),
  );
  const outer = sides.filter(
    side => !sides.some(other => isSame(other.start, side.end) && isSame(other.end, side.start)),
  );
  const corners = [outer[0]!.start];
  while (corners.length < outer.length) corners.push(outer.find(side => isSame(side.start, corners.at(-1)!))!.end);
  return corners;
}

function pieceOf(rows: string[], letter: string) {
  const placed = rows.flatMap((row, down) =>
    [...row].flatMap((each, x) => (each === letter ? [{ x, y: rows.length - 1 - down }] : [])),
  );
  const home = box.around(placed);
  const cells = placed.map(cell => point.sub(cell, home));
  const middleOf = ({ x, y }: Point) => ({ x: (x + 0.5) * CELL, y: (y + 0.5) * CELL });
  return {
    size: { width: (home.width + 1) * CELL, height: (home.height + 1) * CELL },
    points: outlineOf(cells).map(corner => point.times(corner, CELL)),
    middles: cells.map(middleOf),
    /** Where the middle of its first cell belongs, counted from the picture's lower left corner. */
    target: middleOf(placed[0]!),
  };
}

/** A picture with boards that snap. Gives a `ColoringLevel`'s fields, the things of its scene, and the solution. */
export function squareBoards(art: Artwork, { rows, from, ...hanging }: Layout) {
  const corner = point.sub(hanging.centre, { x: SIDE / 2, y: SIDE / 2 });
  const { area, end, view, around } = canvas(art, hanging);
  const pieces = from.map(([x, y], i) => ({ x, y, ...pieceOf(rows, 'abcdefghi'[i]!) }));
  const boards = pieces.map(({ x, y, size, points, middles }, i) =>
    node(
      `board ${i}`,
      { x, y, ...size, ...CORNER_ANCHOR },
      part(OverlapPolygon, { points }),
      ...polygonMask(),
      part(Adsorbent),
      ...view(points, i),
      // each a little further aside, or a pile would hide the one in its middle; the colour below shines through
      node(
        'on top',
        { x: (i - 2) * 6, y: (2 - i) * 6, opacity: 200, active: false },
        pane(i, inset(points, 18), middles, 0.55),
      ),
    ),
  );
  const colorBoardNode = node('boards', {}, ...boards);
  const followNode = node('panes', {}, ...pieces.map(({ points, middles }, i) => pane(i, points, middles, 0.75)));
  const gridCorner = point.sub(corner, { x: CELL, y: 2 * CELL });
  const adsorbentNode = node('grid', {
    ...gridCorner,
    width: GRID_CELLS * CELL,
    height: GRID_CELLS * CELL,
    ...CORNER_ANCHOR,
  });
  const ways = pieces.map(({ middles: [grip], target }) => ({ grip: grip!, to: point.add(corner, target) }));
  const scene = around(adsorbentNode, followNode, colorBoardNode);
  return {
    fields: { endWordNode: end },
    scene,
    things: [
      part(ColoringSquare, {
        colorAreaPolygonCollider: area,
        colorBoardNode,
        followNode,
        adsorbentNode,
        winRatio: WIN_RATIO,
      }),
      ...scene,
    ],
    ways,
  };
}
