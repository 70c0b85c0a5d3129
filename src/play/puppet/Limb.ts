import {
  type Color,
  Component,
  clamp,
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
/** A limb is redrawn only when an end has moved further than this, in px. */
const REDRAW_DISTANCE = 0.4;

function placeIn(above: Node, of: Node): Point {
  let at = of.position;
  for (let node = of.parent; node && node !== above; node = node.parent) at = matrix.apply(matrix.of(node), at);
  return at;
}

/**
 * An arm or a leg: a thick round line between two parts that bends when they are closer than its length.
 * Three shapes lie on one another: the edge, the fur, and the sleeve.
 */
export class Limb extends Component {
  from!: Node;
  to!: Node;
  length = 100;
  /** The direction in which the elbow or knee points. */
  bend: Point = { x: 1, y: 0 };
  /** Caps the drawn length at this multiple of the distance between the ends, so that a sitting leg looks short. */
  slack = 9;
  /** How far the clothes reach, 0 to 1. */
  covered = 1;
  /** Leaves out the start of the outline, so that the sleeve joins the top without a seam. */
  joined = true;
  private root: Point = { x: 0, y: 0 };
  private tip: Point = { x: 0, y: 0 };
  private isDrawn = false;

  /** Runs after the skeleton has posed the ends. */
  override lateUpdate() {
    const parent = this.node.parent!;
    const start = placeIn(parent, this.from);
    const end = placeIn(parent, this.to);
    const moved = (a: Point, b: Point) => Math.abs(a.x - b.x) + Math.abs(a.y - b.y) > REDRAW_DISTANCE;
    if (this.isDrawn && !moved(start, this.root) && !moved(end, this.tip)) return;
    this.root = start;
    this.tip = end;
    this.isDrawn = true;
    this.draw();
  }

  dress(fur: Color, sleeve: Color, covered = 1, joined = true) {
    this.shapes[1]!.line = fur;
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
    const distance = Math.hypot(dx, dy) || 1;
    const length = Math.min(this.length, distance * this.slack);
    // This bulge makes the curve about as long as the limb.
    const bulge = distance < length ? Math.sqrt(3 * (length * length - distance * distance)) / 2 / distance : 0;
    // The bend changes sides gradually, through a straight limb.
    const side = clamp((3 * (dx * this.bend.y - dy * this.bend.x)) / distance, -1, 1);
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
}

export function limb(name: string, { width, ...rest }: Build, place: Place = {}): NodeSpec {
  const line = (lineWidth: number) => part(Shape, { form: 'line', line: ink, lineWidth });
  return node(name, place, line(width + 2 * EDGE), line(width), line(width), part(Limb, rest));
}
