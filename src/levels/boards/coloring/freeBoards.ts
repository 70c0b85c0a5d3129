import type { Artwork } from '#artwork';
import { Coloring } from '#coloring';
import { box, Mask, node, part, point } from '#engine';
import { canvas, type Hanging, inset, pane } from './canvas';

type Pair = readonly [number, number];

export interface Board {
  size: Pair;
  from: Pair;
  /** Where the solution puts it, counted from the middle of the picture. */
  to: Pair;
}

interface Layout extends Hanging {
  boards: Board[];
  winRatio?: number;
  debugDistance?: number;
}

/** A board covers this many px beyond its sides: a slit that the ink edges all but hide is no gap. */
const OVERHANG = 7;

/** A picture with rectangular boards. Gives a `ColoringLevel`'s end picture, the things of its scene, and the solution. */
export function freeBoards(art: Artwork, { centre, frame, mark, escapes, boards, ...rules }: Layout) {
  const { area, end, view, around } = canvas(art, { centre, frame, mark, escapes }, 10);
  const outlineOf = ({ size: [width, height] }: Board) => box.corners({ x: -width / 2, y: -height / 2, width, height });
  const colorBoardNode = boards.map((board, i) => {
    const {
      size: [width, height],
      from: [x, y],
    } = board;
    return node(`board ${i}`, { x, y, width, height }, part(Mask), ...view(outlineOf(board)));
  });
  const followNode = boards.map((board, i) => {
    const [width, height] = board.size;
    const reach = node('reach', { width: width + 2 * OVERHANG, height: height + 2 * OVERHANG });
    // with its whole line inside the board, so that it doesn't darken the picture beside it
    return pane(i, inset(outlineOf(board), 4), [{ x: 0, y: 0 }], Math.min(width, height) / 150, reach);
  });
  const ways = boards.map(({ to: [x, y] }) => ({ grip: { x: 0, y: 0 }, to: point.add(centre, { x, y }) }));
  // in one parent, so that each pane stays with its board when boards lie on each other
  const scene = around(node('boards', {}, ...followNode, ...colorBoardNode));
  return {
    endWordNode: end,
    scene,
    things: [part(Coloring, { colorAreaPolygonCollider: area, colorBoardNode, followNode, ...rules }), ...scene],
    ways,
  };
}
