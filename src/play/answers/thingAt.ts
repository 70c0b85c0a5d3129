import {
  type Box,
  box,
  cameraOf,
  Drawing,
  inPolygon,
  Mask,
  type Matrix,
  matrix,
  type Node,
  type Point,
  point,
  Shape,
  type Size,
  Skeleton,
  Sprite,
  viewOf,
} from '#engine';
import { Mute } from './Mute';

/** What is larger is mute: a single piece of the scene, or a group of pieces. */
const LARGEST = { piece: { width: 380, height: 380 }, group: { width: 640, height: 900 } };
/** What is fainter is a shadow or a glow. */
const FAINTEST = 80;

type Figure = Drawing['drawn'][number]['figures'][number];

function holds(figure: Figure, at: Point) {
  if (figure.form === 'circle') return point.distance(figure, at) <= figure.radius;
  return figure.form === 'box' ? box.holds(figure, at) : inPolygon(at, figure.points);
}

/** Whether a node itself covers a point of its space with colour. */
function covers(node: Node, at: Point) {
  const [shape, drawing] = [node.get(Shape), node.get(Drawing)];
  if (shape?.fill && shape.form === 'polygon') return inPolygon(at, shape.points);
  if (shape?.fill || node.get(Sprite)?.picture) return box.holds(node.rect, at);
  return !!drawing?.drawn.some(({ kind, figures }) => kind === 'fill' && figures.some(each => holds(each, at)));
}

/**
 * The nodes from this one down to what is seen in front at a point of its space; none when that is empty. A mask hides
 * parts of what lies inside it, so it counts as one thing.
 */
function wayTo(node: Node, at: Point, onScreen: Point): Node[] {
  const mask = node.get(Mask);
  if (mask?.cutsTouches && !box.holds(node.rect, at)) return [];
  for (const child of [...node.drawn].reverse()) {
    if (!child.isLive || child.opacity < FAINTEST || !child.scaleX || !child.scaleY || child.get(Mute)) continue;
    const inside = child.group
      ? child.fromWorld(matrix.apply(matrix.back(viewOf(cameraOf(child))), onScreen))
      : matrix.apply(matrix.back(matrix.of(child)), at);
    const way = wayTo(child, inside, onScreen);
    if (way.length) return mask?.enabled ? [node] : [node, ...way];
  }
  return covers(node, at) ? [node] : [];
}

function cornersOf(figure: Figure): readonly Point[] {
  if (figure.form === 'path') return figure.points;
  if (figure.form === 'box') return box.corners(figure);
  const { x, y, radius } = figure;
  return [
    { x: x - radius, y: y - radius },
    { x: x + radius, y: y + radius },
  ];
}

function collectCorners(node: Node, toWorld: Matrix, corners: Point[]) {
  const figures = node.get(Drawing)?.drawn.flatMap(each => each.figures) ?? [];
  const own = [...figures.flatMap(cornersOf), ...(node.get(Shape)?.points ?? [])];
  if (node.width && node.height) own.push(...box.corners(node.rect));
  for (const corner of own) corners.push(matrix.apply(toWorld, corner));
  for (const child of node.children) {
    if (child.active) collectCorners(child, matrix.join(toWorld, matrix.of(child)), corners);
  }
}

/** The upright rectangle in the world around all that a node shows. */
export function paintedBox(node: Node): Box {
  const corners: Point[] = [];
  collectCorners(node, node.matrix, corners);
  return box.around(corners);
}

function isWithin(node: Node, most: Size) {
  const { width, height } = paintedBox(node);
  return width <= most.width && height <= most.height;
}

/**
 * The thing that is seen in front at a point of the screen: what takes touches itself, a whole figure, or else the
 * largest group that isn't scenery. `taker` is what gets the touch; it may lie under rain or a shade.
 */
export function thingAt(level: Node, onScreen: Point, taker?: Node): Node | null {
  const inWorld = matrix.apply(matrix.back(viewOf(cameraOf(level))), onScreen);
  const way = wayTo(level, level.fromWorld(inWorld), onScreen).slice(1).reverse();
  const own = way.find(node => node.touchEntries.length) ?? way.find(node => node.get(Skeleton));
  if (own && isWithin(own, LARGEST.group)) return own;
  // the layers of a story have groups
  const end = way.findIndex((node, i) => node.group || !isWithin(node, i ? LARGEST.group : LARGEST.piece));
  const thing = way.slice(0, end < 0 ? undefined : end).at(-1);
  return thing ?? (taker && isWithin(taker, LARGEST.piece) ? taker : null);
}
