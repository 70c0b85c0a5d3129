import { type Color, Mask, type NodeSpec, node, type Point, part, picture, shape } from '#engine';
import { STAGE } from '#level';
import { beckoning, coral, ink, square, white } from '#scenery';

/** Where the desk begins, with and without a lens. */
export const DESK = -290;

/**
 * Everything as a lens shows it, in the space of the level's root, where the lens hangs at a point: under a blue
 * veil what is known already, above it in full colour what the lens brings to light.
 */
export const layer = (name: string, lens: Point, known: NodeSpec[], found: readonly NodeSpec[]) => {
  const wide = { width: STAGE.width, height: 1300 };
  return node(
    name,
    { x: -lens.x, y: -lens.y },
    shape('dark', wide, { fill: '#0E3A4D' }),
    ...known,
    shape('desk', { ...wide, y: DESK, anchorY: 1 }, { fill: '#6FB7C9', line: white }),
    shape('veil', { ...wide, opacity: 172 }, { fill: '#17607A' }),
    picture('grid', 'xray-grid'),
    ...found,
  );
};

/** A square hole, through which a layer is seen. */
export const pane = (size: number, behind: NodeSpec) => node('pane', square(0, 0, size), part(Mask), behind);

/** The frame around a pane, with a grip that points to one side. */
export const rim = (size: number, color: Color, side: 1 | -1) => {
  const aside = size / 2 + 22;
  const grip = { x: side * aside, y: -aside, width: 38, height: 84, angle: side * 45 };
  const shine = { x: 30 - size / 2, y: size / 2 - 44, width: 14, height: 52, angle: -45, opacity: 150 };
  return node(
    'rim',
    {},
    beckoning(0.03, 1.6),
    shape('grip', grip, { fill: color, line: ink, radius: 19 }),
    shape('edge', square(0, 0, size + 34), { line: ink, lineWidth: 23, radius: 42 }),
    shape('color', square(0, 0, size + 22), { line: color, lineWidth: 11, radius: 36 }),
    shape('shine', shine, { fill: white, radius: 7 }),
  );
};

/** The lens of the scenes that have one, with its inner square and what is seen in it. */
export function singleLens(known: NodeSpec[], found: readonly NodeSpec[]) {
  const at = { x: 232, y: 296 };
  const seen = layer('seen', at, known, found);
  const inner = node('inner', square(0, 0, 200));
  return { lens: node('lens', square(at.x, at.y, 236), pane(210, seen), inner, rim(210, coral, 1)), inner, seen };
}
