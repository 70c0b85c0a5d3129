import {
  type Color,
  type NodeSpec,
  node,
  OverlapBox,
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
import { type FriendLook, friend } from '#puppet';
import { groundShadow, ink, paint, painting, sun, white } from '#scenery';
import { drag, wait } from '#solving';
import { CELL, CLEARANCE, Luggage } from './Luggage';
import { LID_SCALE, type Packing } from './Packing';

const AREA = { width: 4 * CELL, height: 3 * CELL };
const RIM = 30;
export const SHELL = { width: AREA.width + 2 * RIM, height: AREA.height + 2 * RIM };
const CASE_Y = 180;
/** Where the floor of a packing level's backdrop begins: the case stands on it, the things lie before it. */
export const BEHIND_CASE = 70;
/** The grid on which the things lie at the start. */
const FLOOR = { centre: { x: 0, y: -258 }, cell: 114 };

/** Rows of letters from the top, parted by spaces. The squares with an A are the first thing's, and so on. */
type Plan = string;

interface Trip {
  title: string;
  backdrop: NodeSpec;
  traveller: FriendLook;
  /** The side of the case on which the traveller stands. */
  side: 'left' | 'right';
  shell: Color;
  lining: Color;
  /** Painted on the shut lid, from its middle. */
  lid: paint.Art;
  stickers: NodeSpec[];
  /** Each thing's picture has the proportions of its squares. */
  things: Picture[];
  /** One way to fill the case. */
  packed: Plan;
  strewn: Plan;
}

/** A thing's size in squares, and its middle in px from the plan's middle. */
function placeIn(plan: Plan, thing: number, cell: number) {
  const rows = plan.split(' ');
  const letter = 'ABCDEF'[thing]!;
  const own = rows.filter(row => row.includes(letter));
  const [left, top] = [own[0]!.indexOf(letter), rows.indexOf(own[0]!)];
  const columns = own[0]!.lastIndexOf(letter) - left + 1;
  const x = (left + (columns - rows[0]!.length) / 2) * cell;
  const y = ((rows.length - own.length) / 2 - top) * cell;
  return { columns, rows: own.length, at: { x, y } };
}

const { block, darker, lighter, outlined, times, curve, bothSides } = paint;
const slab = ({ width, height }: typeof AREA, color: Color, radius: number) =>
  block(0, -height / 2, width, height, color, radius);

/** The open case. The rim is a closed ring of colliders: every way in crosses it. */
function openCase(at: Point, { shell, lining }: Trip) {
  const top = SHELL.height / 2;
  const fittings = outlined(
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
    painting('fittings', {}, fittings),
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
  const side = trip.side === 'left' ? -1 : 1;
  const centre = { x: -side * 96, y: CASE_Y };
  const foot = CASE_Y - SHELL.height / 2 - 10;
  const rootNode = node('inside', { ...centre, ...AREA });
  const luggage = trip.things.map((shows, i) => {
    const { columns, rows, at } = placeIn(trip.strewn, i, FLOOR.cell);
    const size = { width: columns * CELL - CLEARANCE, height: rows * CELL - CLEARANCE };
    const checker = part(vantu_collision, { rootNode, vantu_kel_jump: sound('soft-bump') });
    const item = picture(`v${i + 1}`, shows, { ...size, group: 'toy' }, part(OverlapBox), checker);
    // small things lie on top, so that none gets lost under a big one
    const place = { ...point.add(FLOOR.centre, at), ...size, zIndex: 10 - columns * rows };
    const pouch = { fill: `${white}B0`, line: `${ink}55`, lineWidth: 3, radius: 16 } as const;
    return { item, carrier: shape(`thing ${i + 1}`, place, pouch, part(Luggage, { item }), item) };
  });
  const gai = node(
    'gai',
    { ...centre, active: false },
    painting('lid', { scale: 1 / LID_SCALE }, [outlined(slab(SHELL, trip.shell, 38)), trip.lid], ...trip.stickers),
  );
  const looks = side > 0 ? 'left' : 'right';
  const traveller = friend('traveller', { ...trip.traveller, looks }, { x: side * 268, y: foot, size: 350 });
  const prefab = level(
    script,
    trip.title,
    { items: luggage.map(({ item }) => item), gai, boxing: sound('case-shut'), traveller },
    trip.backdrop,
    groundShadow(centre.x, foot, SHELL.width + 30),
    openCase(centre, trip),
    traveller,
    node('luggage', {}, rootNode, ...luggage.map(({ carrier }) => carrier)),
    gai,
    rightMark({ y: -220 }),
  );
  const moves = () =>
    luggage.map(({ carrier }, i) => {
      const { x, y } = point.add(centre, placeIn(trip.packed, i, CELL).at);
      return [drag(carrier.name, { to: [x, y] }), wait(0.2)];
    });
  return { prefab, moves };
}
