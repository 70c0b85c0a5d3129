import { CELL, Klotski } from '#blocks';
import { type Color, type NodeSpec, node, type PartSpec, type Point, part, sound } from '#engine';
import { level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import { beckoning, paint, painting, sun } from '#scenery';
import { drag, wait } from '#solving';
import { vantu_kel_level_133 } from './MouseLevel';
import { type Cats, type Cells, cat, mouse, skateboard } from './pieces';

const { block, darker, outlined, polygon, times } = paint;

interface Arrival {
  from: Point;
  to: Point;
  scale: number;
  hat?: FriendLook['hat'];
}

interface Board {
  /** Six rows from the top: M is the mouse, other letters are cats. Only the mouse may lie across the third row. */
  rows: string[];
  backdrop: NodeSpec;
  wall: Color;
  /** The two colours of the checked floor. */
  floor: [Color, Color];
  cats: Cats;
  /** The height of the board's middle. */
  y?: number;
  /** The height of the right mark, if not that of the mouse's lane. */
  markY?: number;
  /** What the board is built into, counted from its middle, and how the two move at the end. */
  housing?: (NodeSpec | PartSpec)[];
  /** What is said when a cat has been moved: a `remark` called "a says" for the cat a. */
  asides?: NodeSpec[];
  /** Who waits for the mouse; made with `waitingBelow` or `friend`. */
  waiting: NodeSpec;
  /** What lies behind the board and before it, with the waiting figure among them. */
  behind?: NodeSpec[];
  front?: NodeSpec[];
  /** The mouse's way back into the picture, and its size and hat by then. */
  arrival?: Partial<Arrival>;
}

const FIELD = 6 * CELL;
const GROUND = -490;
const ALONG_THE_GROUND: Arrival = {
  from: { x: 700, y: GROUND + 28 },
  to: { x: 130, y: GROUND + 28 },
  scale: 1,
};

export const waitingBelow = (look: FriendLook) =>
  friend('waiting', { feels: 'sweat', ...look }, { x: -110, y: GROUND, size: 226 });

function cellsOf(letter: string, rows: string[]): Cells {
  const used = rows.filter(row => row.includes(letter));
  const first = used[0]!.indexOf(letter);
  return {
    leftX: first + 1,
    leftY: rows.indexOf(used[0]!) + 1,
    lengthX: used[0]!.lastIndexOf(letter) - first + 1,
    lengthY: used.length,
  };
}

/** The walls with their gap, and the floor that runs out through it. */
function room({ wall, floor }: Board) {
  const [half, rim] = [FIELD / 2, 26];
  const tiles = times(36, i => {
    const [column, row] = [i % 6, Math.floor(i / 6)];
    return block((column + 0.5) * CELL - half, row * CELL - half, CELL, CELL, floor[(column + row) % 2]!);
  });
  return [
    outlined(block(0, -half - rim - 14, FIELD + 2 * rim, 200, darker(wall, 0.25), 30)),
    outlined(block(0, -half - rim, FIELD + 2 * rim, FIELD + 2 * rim, wall, 30)),
    outlined(block(0, -half - 2, FIELD + 4, FIELD + 4, floor[0], 4)),
    tiles,
    outlined(block(half + 150, -2, 300, CELL + 4, floor[0])),
    block(half, 1, 20, CELL - 2, floor[0]),
    times(12, i => block((i + 0.5) * 50 - half, CELL / 2 - 5, 26, 10, `${sun}B0`, 5)),
  ];
}

/** A whole sliding-block level. */
export function mouseBoard(board: Board) {
  const { rows, cats, waiting, y = 90, housing = [], behind = [], front = [], asides = [] } = board;
  const arrival = { ...ALONG_THE_GROUND, ...board.arrival };
  const letters = [...new Set(rows.join('').replace(/[.M]/g, ''))].sort();
  const touchNode = node(
    'board',
    { x: -4 * CELL, y: 4 * CELL, width: 8 * CELL, height: 8 * CELL, anchorX: 0, anchorY: 1 },
    ...letters.map((letter, i) => cat(letter, cellsOf(letter, rows), cats, i)),
    mouse(cellsOf('M', rows)),
  );
  const arrow = outlined(polygon(sun, -26, 13, 0, 13, 0, 30, 30, 0, 0, -30, 0, -13, -26, -13));
  const rider = node(
    'rider',
    { ...arrival.from, scale: arrival.scale, active: false },
    painting('skateboard', {}, skateboard),
    friend(
      'mouse',
      {
        animal: 'mouse',
        wears: 'starShirt',
        color: '#E9554A',
        hat: arrival.hat,
        does: 'cheer',
        looks: 'left',
        shadow: false,
      },
      { y: 8, size: 196 },
    ),
  );
  return level(
    vantu_kel_level_133,
    '救出小老鼠。',
    { waiting, rider, landing: arrival.to },
    part(Klotski, { touchNode, xiu: sound('swish') }),
    board.backdrop,
    ...behind,
    node(
      'housing',
      { y },
      ...housing,
      painting('room', {}, room(board)),
      node('exit', { x: 334, y: CELL / 2 }, beckoning(0.15), painting('arrow', {}, arrow)),
      touchNode,
    ),
    ...front,
    ...asides,
    rider,
    rightMark({ y: board.markY ?? y + CELL / 2 }),
  );
}

const WAYS: Record<string, [number, number]> = { '↑': [0, 1], '↓': [0, -1], '←': [-1, 0], '→': [1, 0] };

/** Moves such as "a↑1 M→5": a piece, its way and the number of cells. */
export const slides = (moves: string) =>
  moves.split(' ').flatMap(([name, way, cells]) => {
    const [x, y] = WAYS[way!]!;
    return [drag(name!, { by: [x * CELL * Number(cells), y * CELL * Number(cells)] }), wait(0.4)];
  });
