import { type Color, Mask, type NodeSpec, node, type Picture, type Point, part, picture, shape } from '#engine';
import { glow, paint, painting, square, sun } from '#scenery';
import { judgedSquare, rim } from '../lens/kit/glass';

const { arc, block, curve, disc, line, outlined, row } = paint;
const PANE = 210;
/** How far the rim's grip sticks out; it can be held too. */
const GRIP = 56;
const BONE = '#BFF0FC';

export interface Bag {
  x: number;
  /** The height of what it stands on. */
  ground: number;
  width: number;
  height: number;
  color: Color;
  /** The icons that the x-ray shows, from left to right; `null` leaves room for a thing to find. */
  holds: (Picture | null)[];
}

const placeOf = ({ x, ground, width, height }: Bag) => ({ x, y: ground + height / 2, width, height });
const handleOf = ({ height }: Bag, color: Color, thickness: number) =>
  curve(color, thickness, arc(0, height / 2, 38, 28, 0, 180));
const spotIn = (bag: Bag, i: number): Point => ({
  x: ((i + 0.5) / bag.holds.length - 0.5) * (bag.width - 24),
  y: bag.holds.length > 1 ? (i % 2 ? -0.1 : 0.1) * bag.height : 0,
});

/** Where the room lies that a bag leaves, in the level. */
export function hidingPlace(bag: Bag): Point {
  const { x, y } = spotIn(bag, bag.holds.indexOf(null));
  return { x: bag.x + x, y: placeOf(bag).y + y };
}

export function suitcase(bag: Bag, i: number): NodeSpec {
  const { width, height, color } = bag;
  const trims = [
    outlined(row(2, width * 0.56, x => block(x, -height / 2, 24, height, '#A9713F'))),
    row(4, width / 5.5, x => line(paint.darker(color, 0.18), 9, x, 30 - height / 2, x, height / 2 - 30)),
    [
      line('#493222', 5, -width / 2, height / 5, width / 2, height / 5),
      outlined(block(0, height / 5 - 18, 40, 32, sun, 8)),
    ],
  ];
  return painting('suitcase', placeOf(bag), [
    handleOf(bag, '#493222', 14),
    outlined(block(0, -height / 2, width, height, color, 26)),
    paint.cycle(trims, i),
    i % 2 === 0 && paint.edged(disc(width * 0.08, -height * 0.2, 46, '#FFF6E3')),
  ]);
}

function xRayOf(bag: Bag): NodeSpec {
  const { width, height, holds } = bag;
  const things = holds.flatMap((icon, i) =>
    icon
      ? [
          picture('content', icon, {
            ...square(0, 0, 96),
            ...spotIn(bag, i),
            angle: i % 2 ? -14 : 10,
            color: BONE,
            opacity: 235,
          }),
        ]
      : [],
  );
  return painting(
    'x-ray',
    placeOf(bag),
    handleOf(bag, BONE, 8),
    shape('shell', { width, height }, { fill: '#3A93B3', line: BONE, radius: 26 }),
    ...things,
  );
}

/** The window with the x-ray of the bags and the hidden things in it. `below` lies under them. */
export function scanner(at: Point, color: Color, bags: Bag[], hidden: NodeSpec[], below?: NodeSpec) {
  const roleParentNode1 = node('x-rays', { x: -at.x, y: -at.y }, ...bags.map(xRayOf), ...hidden);
  const glassRealRect = judgedSquare(PANE);
  const glassBox1 = node('scanner', square(0, 0, PANE + 2 * GRIP), rim(PANE, color, 1));
  // a drawn mask, unlike a rectangular one, lets the bags outside the pane take touches
  const pane = painting(
    'pane',
    {},
    block(0, -PANE / 2, PANE, PANE, '#0E3A4D'),
    part(Mask, { shape: 'drawing' }),
    shape('dark', square(0, 0, PANE), { fill: '#0E3A4D' }),
    ...(below ? [below] : []),
    roleParentNode1,
  );
  const window = node('window', square(at.x, at.y, PANE), pane, glassRealRect, glassBox1);
  return { fields: { roleParentNode1, glassRealRect, glassBox1 }, nodes: [glow(window), window] };
}
