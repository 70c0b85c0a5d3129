import {
  type Color,
  type NodeSpec,
  node,
  OverlapBox,
  type PartSpec,
  type Picture,
  type Point,
  part,
  picture,
  point,
  shape,
  sound,
} from '#engine';
import { vantu_collision } from '#gestures';
import { level, rightMark } from '#level';
import { groundShadow, ink, paint, painting, sun, white } from '#scenery';
import { drag, wait } from '#solving';
import { CELL, CLEARANCE, Luggage } from './Luggage';
import { LID_SCALE, type Packing } from './Packing';

const AREA = { width: 4 * CELL, height: 3 * CELL };
const RIM = 30;
export const SHELL = { width: AREA.width + 2 * RIM, height: AREA.height + 2 * RIM };
/** From the case's middle down to its feet. */
export const CASE_FOOT = SHELL.height / 2 + 10;

/** Rows of letters from the top, parted by spaces. The squares with an A are the first thing's, and so on. */
type Plan = string;

interface Trip {
  title: string;
  backdrop: NodeSpec;
  traveller: NodeSpec;
  /** The case's middle. */
  centre: Point;
  /** Handle, clasps and feet, painted from the case's middle; a suitcase's if left out. */
  fittings?: paint.Art;
  /** What carries the case or moves it at the end, listed behind it. */
  carrier?: (NodeSpec | PartSpec)[];
  /** What comes in front of everything at the end. */
  finale?: NodeSpec[];
  mark: Point;
  shell: Color;
  lining: Color;
  /** Painted on the shut lid, from its middle. */
  lid: paint.Art;
  stickers: NodeSpec[];
  /** Each thing's picture, with the proportions of its squares, and where it lies at the start. */
  things: [shows: Picture, x: number, y: number][];
  /** One way to fill the case. */
  packed: Plan;
}

/** A thing's size in squares, and its middle in px from the plan's middle. */
function placeIn(plan: Plan, thing: number) {
  const rows = plan.split(' ');
  const letter = 'ABCDEF'[thing]!;
  const own = rows.filter(row => row.includes(letter));
  const [left, top] = [own[0]!.indexOf(letter), rows.indexOf(own[0]!)];
  const columns = own[0]!.lastIndexOf(letter) - left + 1;
  const x = (left + (columns - rows[0]!.length) / 2) * CELL;
  const y = ((rows.length - own.length) / 2 - top) * CELL;
  return { columns, rows: own.length, at: { x, y } };
}

const { block, darker, lighter, outlined, times, curve, bothSides } = paint;
const slab = ({ width, height }: typeof AREA, color: Color, radius: number) =>
  block(0, -height / 2, width, height, color, radius);

/** The open case. The rim is a closed ring of colliders: every way in crosses it. */
function openCase(at: Point, { shell, lining, fittings }: Trip) {
  const top = SHELL.height / 2;
  const usualFittings = outlined(
    block(0, top - 20, 170, 60, darker(shell, 0.35), 24),
    block(0, top - 20, 116, 38, darker(shell, 0.6), 12),
    bothSides([block(170, top - 10, 50, 26, sun, 8), block(190, -top - 14, 56, 30, darker(shell, 0.5), 10)]),
  );
  const squares = times(12, i => {
    const [x, y] = [((i % 4) - 1.5) * CELL, (Math.floor(i / 4) - 1.5) * CELL];
    return block(x, y + 5, CELL - CLEARANCE, CELL - CLEARANCE, lighter(lining, 0.22), 14);
  });
  const corner = (name: string, sign: number) =>
    node(
      name,
      {},
      part(OverlapBox, { width: RIM, height: SHELL.height, offset: { x: (sign * (AREA.width + RIM)) / 2, y: 0 } }),
      part(OverlapBox, { width: SHELL.width, height: RIM, offset: { x: 0, y: (sign * (AREA.height + RIM)) / 2 } }),
    );
  const seam = slab({ width: AREA.width + RIM, height: AREA.height + RIM }, white, 26).points;
  return node(
    'case',
    at,
    painting('fittings', {}, fittings ?? usualFittings),
    // the second and third child turn red while something lies on the rim
    painting('rim', {}, outlined(slab(SHELL, shell, 38))),
    painting('seam', {}, curve(lighter(shell, 0.6), 4, [...seam, seam[0]!])),
    painting('lining', {}, [outlined(slab(AREA, lining, 12)), squares]),
    corner('o1', -1),
    corner('o2', 1),
  );
}

/** Gives the prefab of a packing level and the moves that fill its case. */
export function suitcase(script: typeof Packing, trip: Trip) {
  const { centre, traveller, carrier = [], finale = [] } = trip;
  const rootNode = node('inside', { ...centre, ...AREA });
  const luggage = trip.things.map(([shows, x, y], i) => {
    const { columns, rows } = placeIn(trip.packed, i);
    const size = { width: columns * CELL - CLEARANCE, height: rows * CELL - CLEARANCE };
    const checker = part(vantu_collision, { rootNode, vantu_kel_jump: sound('soft-bump') });
    const item = picture(`v${i + 1}`, shows, { ...size, group: 'toy' }, part(OverlapBox), checker);
    // small things lie on top, so that none gets lost under a big one
    const place = { x, y, ...size, zIndex: 10 - columns * rows };
    const cloth = { fill: `${white}B0`, line: `${ink}55`, lineWidth: 3, radius: 16 } as const;
    return { item, pouch: shape(`thing ${i + 1}`, place, cloth, part(Luggage, { item }), item) };
  });
  const gai = node(
    'gai',
    { ...centre, active: false },
    painting('lid', { scale: 1 / LID_SCALE }, [outlined(slab(SHELL, trip.shell, 38)), trip.lid], ...trip.stickers),
  );
  const prefab = level(
    script,
    trip.title,
    { items: luggage.map(({ item }) => item), gai, boxing: sound('case-shut'), traveller },
    trip.backdrop,
    traveller,
    node(
      'load',
      {},
      groundShadow(centre.x, centre.y - CASE_FOOT, SHELL.width + 30),
      ...carrier,
      openCase(centre, trip),
      node('luggage', {}, rootNode, ...luggage.map(({ pouch }) => pouch)),
      gai,
    ),
    ...finale,
    rightMark(trip.mark),
  );
  const moves = () =>
    luggage.map(({ pouch }, i) => {
      const { x, y } = point.add(centre, placeIn(trip.packed, i).at);
      return [drag(pouch.name, { to: [x, y] }), wait(0.2)];
    });
  return { prefab, moves };
}
