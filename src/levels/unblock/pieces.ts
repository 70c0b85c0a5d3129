/*
 * Builds the nodes of the board's pieces, cats of different lengths and one mouse. cat and mouse
 * each draw a body and choose the moods and the place of the head, then hand over to piece, which
 * sizes the node by its cells and attaches the board logic and the changing face. Bodies are
 * painted around their own middle, while the finished node has its origin at the top left corner.
 */
import { CELL, Chess, ChessType } from '#blocks';
import { type Color, type NodeSpec, node, part, picture } from '#engine';
import { type Animal, animals, headPicture, type Mood } from '#puppet';
import { coral, cream, ink, paint, painting, square } from '#scenery';
import { PieceFace } from './MouseLevel';

const { arc, at, block, bothSides, curve, darker, disc, edged, lighter, line, outlined, oval, row } = paint;

/** The cells of a piece; columns and rows count from 1. */
export interface Cells {
  leftX: number;
  leftY: number;
  lengthX: number;
  lengthY: number;
}

/** What the cats of one board have in common. */
export interface Cats {
  /**
   * Handed out in turn by the cat's index, starting over when they run out.
   */
  cushions: Color[];
  resting: Mood;
  last: Mood;
  /** Worn by the head, which is 96 px wide. */
  wear?: (i: number) => NodeSpec;
}

const FURS: Color[] = ['#FFB02E', '#B9BEC9', '#FFF3E0', '#D98E5B', '#8F8A9B', '#F6CF8E'];
const HEAD = 96;

function piece(
  name: string,
  cells: Cells,
  animal: Animal,
  moods: [Mood, Mood, Mood],
  body: NodeSpec,
  headAt: { x: number; y: number },
  ...worn: NodeSpec[]
) {
  const [width, height] = [cells.lengthX * CELL, cells.lengthY * CELL];
  // The order of the moods matters: at rest, while held, and last.
  const [resting, held, last] = moods.map(mood => headPicture(animal, mood));
  // PieceFace receives this same node. Whatever is worn is its child and so moves with the head.
  const head = picture('head', resting!, square(headAt.x, headAt.y, HEAD), ...worn);
  // With the origin at the top left, the look is shifted by half the width and down by half the
  // height to fill the cells. A piece as wide as it is high counts as vertical.
  return node(
    name,
    { width, height, anchorX: 0, anchorY: 1 },
    part(Chess, { ...cells, chessType: width > height ? ChessType.Horizontal : ChessType.Vertical }),
    part(PieceFace, { head, resting: resting!, held: held!, last: last! }),
    node('look', { x: width / 2, y: -height / 2 }, body, head),
  );
}

/** A cat seen from above, stretched along a cushion with its head end up. */
function stretchedCat(length: number, fur: Color, cushion: Color) {
  // The cat is centred on 0, so its head end is at +end and its tail end at -end. Parts tied to
  // one end are measured from it and keep their size at any length.
  const end = length / 2;
  const tail = [{ x: 0, y: 44 - end }, ...arc(14, 34 - end, 16, 16, 180, 360), { x: 32, y: 56 - end }];
  // Painted from back to front, from cushion to stripes. The number of stripes follows the length:
  // 300 px would give 170 / 34 = 5, set 28 px apart.
  return [
    outlined(block(0, 4 - end, 92, length - 8, cushion, 22)),
    block(0, 13 - end, 74, length - 26, lighter(cushion, 0.35), 16),
    [curve(ink, 21, tail), curve(fur, 11, tail)],
    outlined(bothSides([oval(24, 54 - end, 24, 34, cream), oval(29, end - 104, 24, 32, cream)])),
    outlined(block(0, 42 - end, 60, length - 90, fur, 30)),
    paint.times(Math.round((length - 130) / 34), i =>
      line(darker(fur, 0.3), 7, -14, 70 - end + i * 28, 0, 65 - end + i * 28, 14, 70 - end + i * 28),
    ),
  ];
}

export function cat(name: string, cells: Cells, { cushions, resting, last, wear }: Cats, i: number) {
  const fur = paint.cycle(FURS, i);
  const length = CELL * Math.max(cells.lengthX, cells.lengthY);
  const lies = cells.lengthX > 1;
  // The drawing has its head end up, so a quarter turn brings it to the left. The head is a
  // separate picture that is not turned, so the face stays upright.
  const body = painting('body', { angle: lies ? 90 : 0 }, stretchedCat(length, fur, paint.cycle(cushions, i)));
  // Half of the 96 px head is 48, which leaves 4 px between the head and the end of the piece.
  const reach = length / 2 - 52;
  const headAt = lies ? { x: -reach, y: 2 } : { x: 0, y: reach };
  return piece(
    name,
    cells,
    { ...animals.cat, fur },
    [resting, 'cross', last],
    body,
    headAt,
    ...(wear ? [wear(i)] : []),
  );
}

export const skateboard = [
  outlined(row(2, 110, x => disc(x, -16, 24, '#FFE58F'))),
  [line(ink, 22, -86, 8, -70, 0, 70, 0, 86, 8), line(coral, 12, -86, 8, -70, 0, 70, 0, 86, 8)],
];

export function mouse(cells: Cells) {
  const tail = [...arc(-66, 16, 20, 20, 290, 120), ...arc(-80, 42, 9, 9, -60, 100)];
  // The skateboard is painted after the mouse and therefore covers its lower edge.
  const body = node(
    'body',
    {},
    painting('mouse', {}, [
      curve(ink, 13, tail),
      curve('#FFB3C1', 5, tail),
      outlined(oval(-14, 6, 96, 58, '#E9554A')),
      edged(paint.star(-22, 8, 30, '#FFE58F')),
    ]),
    painting('skateboard', {}, at(0, -22, skateboard)),
  );
  return piece('M', cells, animals.mouse, ['sweat', 'happy', 'laugh'], body, { x: 42, y: 14 });
}
