import { type NodeSpec, node, type Point, point } from '#engine';
import { groundShadow, painting } from '#scenery';
import { FRAMED, LEDGE } from './furniture';
import type { Extra } from './layers';
import { GLASS_DEPTH, type Perch, withGlass } from './perches';

/** What carries a painting, and where that puts everything else in the level. */
export interface Stand {
  pieces: Extra[];
  /** The pieces in their place, and the pipette's perch. */
  nodes: NodeSpec[];
  /** The middle of the painting. */
  centre: Point;
  pipette: Point;
  painter: Point & { size: number };
  looks: 'left' | 'right';
  /** The middle of the painter's bubbles. */
  bubble: Point;
  mark: Point;
}

/** The side to which the painting is moved; the pipette has the other. */
type Side = 'left' | 'right';

const FLOOR = -470;
const ASIDE = { painting: 56, pipette: 298, painter: 190, bubble: -100 };

const signOf = (side: Side) => (side === 'right' ? 1 : -1);

/** Pieces are drawn for a painter on their right, and mirrored for one on their left. */
function arrange(side: Side, painterSide: Side, perch: Perch, pieces: Extra[], originY: number) {
  const [x, flip] = [signOf(side) * ASIDE.painting, signOf(painterSide)];
  const foot = { x: -signOf(side) * ASIDE.pipette, y: FLOOR };
  const at = (aside: number, y: number) => ({ x: x + flip * aside, y });
  const nodes = [
    node('stand', { x, y: originY, scaleX: flip }, ...pieces.map(piece => piece.spec)),
    groundShadow(foot.x, FLOOR, 140),
    painting('perch', { ...foot, scaleX: signOf(side) }, withGlass(perch)),
  ];
  const pipette = point.add(foot, { x: 0, y: perch.height + GLASS_DEPTH });
  return { at, nodes, pipette, pieces, looks: flip > 0 ? 'left' : 'right' } as const;
}

/** Holds the painting up, with the painter on the floor below it. Bubbles lie at the foot of the stand. */
export function raised(side: Side, painterSide: Side, perch: Perch, pieces: Extra[]): Stand {
  const y = 100;
  const foot = y - FRAMED.height / 2 - LEDGE;
  const { at, nodes, ...rest } = arrange(side, painterSide, perch, pieces, foot);
  return {
    ...rest,
    nodes: [groundShadow(at(-20, 0).x, foot, 440), ...nodes],
    centre: at(0, y),
    painter: { ...at(ASIDE.painter, FLOOR - 18), size: 280 },
    bubble: at(ASIDE.bubble, FLOOR + 24),
    mark: at(20, -385),
  };
}

/** Encloses a painting that stands on the floor, with the painter on top. */
export function housing(side: Side, perch: Perch, pieces: Extra[]): Stand {
  const y = -172;
  const top = y + FRAMED.height / 2 + 18;
  const { at, nodes, ...rest } = arrange(side, side, perch, pieces, top);
  return {
    ...rest,
    nodes: [groundShadow(at(0, 0).x, FLOOR - 18, 700), ...nodes],
    centre: at(0, y),
    painter: { ...at(ASIDE.painter + 25, top), size: 245 },
    bubble: at(ASIDE.bubble + 25, top + 212),
    mark: at(20, 345),
  };
}
