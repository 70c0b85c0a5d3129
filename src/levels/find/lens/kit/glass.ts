import { type Color, Mask, type NodeSpec, node, type Point, part, picture, shape } from '#engine';
import { rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import { beckoning, coral, glow, ink, square, WINDOW, white } from '#scenery';
import type { Ending } from './LensLevel';
import { boxesInFront, FREE_X, type Layout } from './layouts';

/** The side of the stage on which the figure stands; the lenses and the bystander are on the other. */
export type Side = 1 | -1;

/** What a coat search says about its scene. */
export interface Setting {
  place: NodeSpec;
  side: Side;
  bystander: FriendLook;
  ending: Ending;
  title?: string;
  layout?: Layout;
}

/** The judged square reaches this far beyond a lens's window, so that a thing counts once most of it shows. */
const SLACK = 44;
const SINGLE_WINDOW = 210;

export const layoutOf = ({ layout = boxesInFront }: Setting) => layout;

export const lensHome = (setting: Setting, index = 0): Point => ({
  x: -setting.side * 246,
  y: layoutOf(setting).lenses[index]!,
});

export function bystanderOf(setting: Setting) {
  const { bystander, side } = setting;
  const place = { x: side * FREE_X, y: layoutOf(setting).bystander, size: 290 };
  return friend('bystander', { looks: side > 0 ? 'right' : 'left', ...bystander }, place);
}

/** The tick takes the place that the lens has left. */
export const tickBeside = (setting: Setting) => rightMark(lensHome(setting));

/**
 * The hidden layer of a lens that starts at a point; its children have the coordinates of the level. What is `dimmed`
 * lies under a blue veil, what is `bright` above it.
 */
export const layer = (name: string, lens: Point, dimmed: NodeSpec[], bright: readonly NodeSpec[]) =>
  node(
    name,
    { x: -lens.x, y: -lens.y },
    shape('dark', { ...WINDOW, width: 1400 }, { fill: '#0E3A4D' }),
    ...dimmed,
    shape('veil', { ...WINDOW, width: 1400, opacity: 160 }, { fill: '#17607A' }),
    picture('grid', 'xray-grid'),
    ...bright,
  );

/** A square hole, through which a layer is seen. */
export const pane = (size: number, behind: NodeSpec) => node('pane', square(0, 0, size), part(Mask), behind);

/** The square in which a thing must lie to be found. */
export const judgedSquare = (window: number) => node('inner', square(0, 0, window + 2 * SLACK));

/** The frame around a pane, with a grip that points to one side. */
export const rim = (size: number, color: Color, side: Side) => {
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

export const lensGlow = (lens: NodeSpec) => glow(lens, { width: 232, height: 232 });

/** The lens of a level that has only one, with its judged square and its hidden layer. */
export function singleLens(at: Point, grip: Side, dimmed: NodeSpec[], bright: readonly NodeSpec[]) {
  const seen = layer('seen', at, dimmed, bright);
  const inner = judgedSquare(SINGLE_WINDOW);
  const parts = [pane(SINGLE_WINDOW, seen), inner, rim(SINGLE_WINDOW, coral, grip)];
  return { lens: node('lens', square(at.x, at.y, SINGLE_WINDOW + 34), ...parts), inner, seen };
}
