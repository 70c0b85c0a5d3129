// Whether a player could do what a solution does: see the thing, reach it and hit it.
import {
  type Box,
  box,
  DESIGN,
  Drawing,
  inPolygon,
  Label,
  Mask,
  type Node,
  type Point,
  RichText,
  Shape,
  Sprite,
  stage,
} from '../../../src/engine';
import { takersAt, touchable } from '../../../src/engine/touch/touches';
import { onScreen } from '../../../src/play/gestures';
import { boxOnScreen, nodeAt, opacityOf, type Spot } from '../../../src/play/solving';
import type { Fault } from './fault';

/** The smallest window. */
export const WINDOW: Box = { x: 0, y: 0, ...DESIGN };
/** The part of that window that the bars of the level screen leave free. */
export const BETWEEN_BARS: Box = { x: 0, y: 150, width: DESIGN.width, height: 1048 };
/** The minimum sides of a touch area: a finger's 90 px, and less across a long thing. */
const TOUCH_AREA = { long: 90, short: 60 };
/** The minimum size in px, and opacity, at which a node counts as visible. */
const SEEN = { size: 24, opacity: 0.1 };
/** Wider than this, a thing is the backdrop, and a touch area is the whole scene. */
const BACKDROP = 600;

/** A point of the screen as a level's file would write it. */
export const written = ({ x, y }: Point) =>
  `(${Math.round(x - DESIGN.width / 2)}, ${Math.round(y - DESIGN.height / 2)})`;

const sizeOf = ({ width, height }: Box) => `${Math.round(width)} × ${Math.round(height)} px`;
const longSide = ({ width, height }: Box) => Math.max(width, height);

function paints(node: Node) {
  const shape = node.get(Shape);
  const text = node.get(Label)?.text || node.get(RichText)?.text;
  return !!(shape?.fill || shape?.line || node.get(Sprite)?.picture || text || node.get(Drawing));
}

/** The live nodes that paint something, from back to front. */
export const painters = (node: Node): Node[] =>
  node.isLive ? [...(paints(node) ? [node] : []), ...node.drawn.flatMap(painters)] : [];

/** Lines, polygons and drawings needn't give their node a size. */
function paintedBox(node: Node): Box {
  const points = node.get(Shape)?.points ?? [];
  if (points.length) return box.around(points.map(at => onScreen(node, at)));
  return node.get(Drawing) && !node.width ? WINDOW : boxOnScreen(node);
}

const isMasked = (node: Node | null): boolean => !!node && (!!node.get(Mask)?.enabled || isMasked(node.parent));

/** Whether a node is an opaque shape over a point of the screen. Pictures have holes that a test can't see. */
export function hides(node: Node, at: Point) {
  const shape = node.get(Shape);
  const isSolid = !!shape?.fill && !/^#\w{6}(?!ff)\w\w$/i.test(`${shape.fill}`);
  if (!shape || !isSolid || shape.form === 'line' || opacityOf(node) < 0.95 || isMasked(node)) return false;
  if (shape.form === 'polygon')
    return inPolygon(
      at,
      shape.points.map(corner => onScreen(node, corner)),
    );
  const outline = box.corners(node.rect).map(corner => onScreen(node, corner));
  if (shape.form === 'box') return inPolygon(at, outline);
  const around = box.around(outline);
  const centre = box.centre(around);
  return Math.hypot((at.x - centre.x) / around.width, (at.y - centre.y) / around.height) <= 0.5;
}

/** Why a thing can't be seen, if it can't. */
function whyUnseen(thing: Node, at: Point): string | undefined {
  const all = painters(stage.root);
  const isClear = (node: Node) => opacityOf(node) >= SEEN.opacity;
  const own = painters(thing);
  // a bare touch area stands for what is painted under it
  const isUnder = (node: Node) => box.holds(paintedBox(node), at) && paintedBox(node).width < BACKDROP;
  if (!own.length && longSide(boxOnScreen(thing)) >= BACKDROP) return;
  const shown = (own.length ? own : all.filter(isUnder)).filter(isClear);
  if (!shown.length) return 'is invisible';

  const area = box.around(shown.flatMap(node => box.corners(paintedBox(node))));
  if (longSide(area) < SEEN.size) return `is drawn only ${sizeOf(area)} small`;
  const inFront = all.slice(all.indexOf(shown.at(-1)!) + 1);
  const probes = [0.15, 0.5, 0.85].flatMap((across, _, shares) =>
    shares.map(up => ({ x: area.x + across * area.width, y: area.y + up * area.height })),
  );
  const covers = probes.map(probe => inFront.find(node => hides(node, probe)));
  return covers.every(Boolean) ? `is hidden behind "${covers[4]!.name}"` : undefined;
}

/** What keeps a player from pressing a spot, which lies at a point of the screen. */
export function* pressFaults(level: Node, spot: Spot, at: Point): Generator<Fault> {
  const thing = nodeAt(level, spot);
  const presses = `the solution presses ${thing ? `"${thing.name}" at ` : ''}${written(at)}, which`;
  if (!box.holds(WINDOW, at)) return yield { what: `${presses} is off the screen`, unless: 'offStage' };
  if (!box.holds(BETWEEN_BARS, at)) {
    yield { what: `${presses} lies under the ${at.y < BETWEEN_BARS.y ? 'bottom' : 'top'} bar`, unless: 'offStage' };
  }
  const unseen = thing && whyUnseen(thing, at);
  if (unseen) yield { what: `${presses} ${unseen}` };

  // a touch on a small part reaches the thing that holds it
  const areas = takersAt(at)
    .map(taker => (thing && touchable(thing) && thing.isAncestorOf(taker) ? thing : taker))
    .map(boxOnScreen);
  const fits = (area: Box) =>
    Math.round(longSide(area)) >= TOUCH_AREA.long && Math.round(Math.min(area.width, area.height)) >= TOUCH_AREA.short;
  if (areas.length && !areas.some(fits)) {
    const least = `${TOUCH_AREA.long} × ${TOUCH_AREA.short}`;
    yield { what: `${presses} is too small for a finger: ${sizeOf(areas[0]!)}, not ${least}` };
  }
}

export function* releaseFaults(at: Point): Generator<Fault> {
  if (!box.holds(WINDOW, at))
    yield { what: `the solution lets go at ${written(at)}, off the screen`, unless: 'offStage' };
}
