import { type Box, box, type Picture, type Point, point } from '#engine';
import { type Artwork, stillMarkup } from '../artwork/artwork';
import { drawn, stroke } from '../puppet/art';
import { ink } from '../scenery/palette';

/** Pieces are neighbours when they share at least so many px of border. */
const SHORTEST_BORDER = 38;
/** A shorter border has no knob. */
const SHORTEST_KNOBBED = 70;
/** Room around a piece's picture for its knobs. */
const KNOB_ROOM = 44;
/** A knob as two curves, from 11 px before the middle of its border: px along the border, and px out of it. */
const KNOB = [
  [-2, 7, -36, 34, 0, 36],
  [36, 34, 2, 7, 11, 0],
];

export interface CutPiece {
  /** In the artwork's space, without the knobs. */
  cell: Box;
  neighbours: number[];
  picture: Picture;
}

function cellsOf({ width, height }: Artwork, rows: readonly number[]): Box[] {
  return rows.flatMap((count, row) =>
    Array.from({ length: count }, (_, column) => ({
      x: (width * column) / count - width / 2,
      y: height / 2 - (height * (row + 1)) / rows.length,
      width: width / count,
      height: height / rows.length,
    })),
  );
}

/** The stretch of a side that another cell touches, in px from the side's start; empty if there is none. */
function borderOn(start: Point, end: Point, other: Box) {
  const way = point.unit(point.sub(end, start));
  const touching = box
    .corners(other)
    .map(corner => point.sub(corner, start))
    .filter(corner => Math.abs(point.cross(way, corner)) < 0.01)
    .map(corner => point.dot(way, corner));
  const from = Math.max(0, Math.min(...touching));
  const to = Math.min(point.distance(start, end), Math.max(...touching));
  return { middle: (from + to) / 2, length: to - from };
}

/** The outline of a piece as an SVG path, and the numbers of its neighbours. */
function outlineOf(index: number, cells: readonly Box[]) {
  const corners = box.corners(cells[index]!);
  const neighbours: number[] = [];
  const sides = corners.map((start, side) => {
    const end = corners[(side + 1) % corners.length]!;
    const way = point.unit(point.sub(end, start));
    const at = (along: number, out: number) =>
      `${start.x + way.x * along + way.y * out} ${-(start.y + way.y * along - way.x * out)}`;
    const borders = cells
      .map((cell, other) => ({ other, ...borderOn(start, end, cell) }))
      .filter(({ other, length }) => other !== index && length >= SHORTEST_BORDER)
      .sort((a, b) => a.middle - b.middle);
    neighbours.push(...borders.map(({ other }) => other));
    const knobs = borders.map(({ other, middle, length }) => {
      if (length < SHORTEST_KNOBBED) return '';
      // of two neighbours, one gets the knob and the other the socket
      const out = Math.sign(index - other) * (Math.min(index, other) % 2 ? 1 : -1) * (side % 2 ? -1 : 1);
      const curve = (xy: number[]) => `C${[0, 2, 4].map(i => at(middle + xy[i]!, xy[i + 1]! * out)).join(' ')}`;
      return `L${at(middle - 11, 0)}${KNOB.map(curve).join('')}`;
    });
    return `${side ? 'L' : 'M'}${at(0, 0)}${knobs.join('')}`;
  });
  return { path: `${sides.join('')}Z`, neighbours: neighbours.sort((a, b) => a - b) };
}

/** Cuts an artwork into interlocking pieces, so many in each row; they are numbered row by row from the top left. */
export function cutJigsaw(art: Artwork, rows: readonly number[]): CutPiece[] {
  const cells = cellsOf(art, rows);
  return cells.map((cell, index) => {
    const { path, neighbours } = outlineOf(index, cells);
    const [width, height] = [cell.width + 2 * KNOB_ROOM, cell.height + 2 * KNOB_ROOM];
    const view = [cell.x - KNOB_ROOM, -cell.y - cell.height - KNOB_ROOM, width, height] as const;
    const markup = () =>
      `<clipPath id="piece"><path d="${path}"/></clipPath><g clip-path="url(#piece)">${stillMarkup(art)}` +
      `${stroke(path, '#FFFFFF66', 13)}</g>${stroke(path, ink, 5)}`;
    return { cell, neighbours, picture: drawn(`${art.name} piece ${index}`, view, markup) };
  });
}
