/*
 * Builds the pieces of the sliding-block boards, the cats and the mouse, from the cells they
 * cover. `cat` and `mouse` paint a body and choose moods and a head position; `piece` turns these
 * into a node with a `Chess` part for the sliding and a `PieceFace` for the head. The level script
 * later swaps the head's picture when the piece is held, released or the board is solved. Node
 * names matter: a piece is looked up by its letter.
 */
import { CELL, Chess, ChessType } from '#blocks';
import { type Color, type NodeSpec, node, part, picture } from '#engine';
import { type Animal, animals, headPicture, type Mood } from '#puppet';
import { coral, cream, ink, paint, painting, pink, square } from '#scenery';
import { PieceFace } from './MouseLevel';

const {
  arc,
  at,
  block,
  bothSides,
  curve,
  darker,
  disc,
  edged,
  inked,
  line,
  merged,
  outlined,
  oval,
  polygon,
  row,
  times,
} = paint;

/** The cells of a piece; columns and rows count from 1. */
export interface Cells {
  leftX: number;
  /**
   * Counted downwards from the top, so MM at the start of the third row has leftX 1, leftY 3,
   * lengthX 2 and lengthY 1.
   */
  leftY: number;
  lengthX: number;
  lengthY: number;
}

/** What the cats of one board have in common. */
export interface Cats {
  /**
   * Handed out in turn by the cat's index, so there may be fewer cushions than cats.
   */
  cushions: Color[];
  /**
   * Shown whenever the cat is not held; a held cat is always cross.
   */
  resting: Mood;
  last: Mood;
  /** Worn by the head, which is 96 px wide. */
  wear?: (i: number) => NodeSpec;
}

const FURS: Color[] = ['#FFB02E', '#B9BEC9', '#FFF3E0', '#D98E5B', '#8F8A9B', '#F6CF8E'];
const HEAD = 96;

/**
 * `moods` is in the order resting, held, last. `headAt` counts from the middle of the piece, and
 * `worn` hangs on the head, so it moves and grows with it.
 */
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
  const [resting, held, last] = moods.map(mood => headPicture(animal, mood));
  const head = picture('head', resting!, square(headAt.x, headAt.y, HEAD), ...worn);
  // The node's origin is its top left corner, hence the shift of `look` to the middle. Only a
  // piece wider than high slides horizontally; a square one would count as vertical.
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
  const end = length / 2;
  const tail = arc(-4, 38 - end, 30, 22, 10, -150);
  const stripe = (y: number) => bothSides(polygon(darker(fur, 0.28), 32, y - 7, 12, y, 32, y + 7));
  // The body ends 50 short of the upper end, where the head covers it. Longer cats get more
  // stripes: a length of 310 gives (310 - 130) / 36 = 5, set 30 apart. The tail's last three
  // points are painted again in cream as its tip.
  return [
    edged(block(0, 3 - end, 94, length - 6, cushion, 18)),
    inked(merged(block(0, 30 - end, 64, length - 80, fur, 30), oval(0, 62 - end, 78, 70, fur))),
    times(Math.round((length - 130) / 36), i => stripe(62 - end + i * 30)),
    [curve(ink, 24, tail), curve(fur, 13, tail), curve(cream, 13, tail.slice(-3))],
  ];
}

/**
 * The body is painted upright and turned by 90 degrees for a cat lying across, which brings its
 * head end to the left. The head is a separate picture that is not turned, so `headAt` has to
 * follow that choice.
 */
export function cat(name: string, cells: Cells, { cushions, resting, last, wear }: Cats, i: number) {
  const fur = paint.cycle(FURS, i);
  const length = CELL * Math.max(cells.lengthX, cells.lengthY);
  const lies = cells.lengthX > 1;
  const body = painting('body', { angle: lies ? 90 : 0 }, stretchedCat(length, fur, paint.cycle(cushions, i)));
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

/** The mouse crouches on its skateboard in a red shirt. */
export function mouse(cells: Cells) {
  const { fur } = animals.mouse;
  // Two arcs bent opposite ways; the second starts about where the first ends, near (-75, 28), so
  // they read as one curl.
  const tail = [...arc(-62, 14, 22, 18, 290, 130), ...arc(-80, 36, 9, 9, -50, 100)];
  const body = painting('body', {}, [
    at(0, -24, skateboard),
    [curve(ink, 13, tail), curve(pink, 5, tail)],
    outlined(oval(-26, 12, 80, 56, fur), oval(-34, -14, 32, 16, pink), oval(12, -14, 28, 16, pink)),
    outlined(block(0, -8, 56, 46, '#E9554A', 16)),
  ]);
  // Unlike a cat, the mouse is painted at a fixed size, for a piece two cells wide.
  return piece('M', cells, animals.mouse, ['sweat', 'happy', 'laugh'], body, { x: 40, y: 18 });
}
