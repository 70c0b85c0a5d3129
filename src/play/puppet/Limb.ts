import {
  type Color,
  Component,
  matrix,
  type Node,
  type NodeSpec,
  node,
  type Place,
  type Point,
  part,
  Shape,
} from '#engine';
import { ink } from '../scenery/palette';
import { EDGE } from './art';

/** Points along the curve. */
const POINTS = 7;
/** Changes smaller than this are not worth a new drawing. */
const SMALL = 0.4;

function placeIn(above: Node, of: Node): Point {
  let at = of.position;
  for (let node = of.parent; node && node !== above; node = node.parent) at = matrix.apply(matrix.of(node), at);
  return at;
}

/**
 * An arm or a leg: a thick round line between two parts that bends where it is longer than the way.
 * Three shapes lie on one another: the edge, the fur, and the sleeve.
 */
export class Limb extends Component {
  from!: Node;
  to!: Node;
  length = 100;
  /** Where elbow or knee would like to point. */
  bend: Point = { x: 1, y: 0 };
  /** How much longer than the way it may look; a leg that comes towards you looks short instead. */
  slack = 9;
  /** How far the clothes reach, 0 to 1. */
  covered = 1;
  /** Grows out of the clothes without a seam: its outline begins a little later. */
  joined = true;
  private root: Point = { x: 0, y: 0 };
  private tip: Point = { x: 0, y: 0 };
  private isDrawn = false;

  /** After the poses of the frame. */
  lateUpdate() {
    const parent = this.node.parent!;
    const start = placeIn(parent, this.from);
    const end = placeIn(parent, this.to);
    const moved = (a: Point, b: Point) => Math.abs(a.x - b.x) + Math.abs(a.y - b.y) > SMALL;
    if (this.isDrawn && !moved(start, this.root) && !moved(end, this.tip)) return;
    this.root = start;
    this.tip = end;
    this.isDrawn = true;
    this.draw();
  }

  dress(sleeve: Color, covered = 1, joined = true) {
    this.shapes[2]!.line = sleeve;
    this.covered = covered;
    this.joined = joined;
    this.isDrawn = false;
  }

  private get shapes() {
    return this.node.components as unknown as Shape[];
  }

  private draw() {
    const { root: start, tip: end, covered } = this;
    const dx = end.x - start.x;
    const dy = end.y - start.y;
    const way = Math.hypot(dx, dy) || 1;
    const length = Math.min(this.length, way * this.slack);
    // so that a curve over the whole way is about as long as the limb
    const bulge = way < length ? Math.sqrt(3 * (length * length - way * way)) / 2 / way : 0;
    // it changes sides through a straight limb, without a jerk
    const side = Math.max(-1, Math.min(1, (3 * (dx * this.bend.y - dy * this.bend.x)) / way));
    const knee = {
      x: (start.x + end.x) / 2 - dy * bulge * side,
      y: (start.y + end.y) / 2 + dx * bulge * side,
    };
    const at = (t: number) => {
      const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t * t];
      return { x: a * start.x + b * knee.x + c * end.x, y: a * start.y + b * knee.y + c * end.y };
    };
    const [edge, fur, sleeve] = this.shapes;
    const lay = (shape: Shape, from: number, to: number) => {
      shape.enabled = to > from;
      shape.points = Array.from({ length: POINTS + 1 }, (_, i) => at(from + ((to - from) * i) / POINTS));
    };
    lay(edge!, this.joined ? 0.22 : 0, 1);
    lay(fur!, covered < 1 ? 0 : 1, 1);
    lay(sleeve!, 0, covered);
  }
}

interface Build {
  from: NodeSpec;
  to: NodeSpec;
  length: number;
  bend: Point;
  slack?: number;
  width: number;
  fur: Color;
}

export function limb(name: string, { width, fur, ...rest }: Build, place: Place = {}): NodeSpec {
  const line = (color: Color, lineWidth: number) => part(Shape, { form: 'line', line: color, lineWidth });
  return node(name, place, line(ink, width + 2 * EDGE), line(fur, width), line(fur, width), part(Limb, rest));
}
