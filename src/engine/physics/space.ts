import { DEGREE, type Matrix, matrix, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { METRE, toMetres } from './units';

const spaces = new WeakMap<Node, Space>();

/** How a parent stands in the world, taken apart into what the bodies in it need. */
export class Space {
  readonly matrix: Matrix;
  readonly scaleX: number;
  readonly scaleY: number;
  private readonly back: Matrix;
  /** In radians, like everything that solids are told. */
  private readonly turn: number;
  private readonly mirrored: 1 | -1;

  private constructor(
    readonly parent: Node,
    m: Matrix,
  ) {
    this.matrix = m;
    this.back = matrix.back(m);
    const { scaleX, scaleY, angle } = matrix.place(m);
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.mirrored = scaleX < 0 ? -1 : 1;
    this.turn = angle * DEGREE;
  }

  /** The same one for as long as the parent stands where it is. */
  static of(parent: Node): Space {
    const now = parent.matrix;
    const known = spaces.get(parent);
    if (known && (Object.keys(now) as (keyof Matrix)[]).every(key => known.matrix[key] === now[key])) return known;
    const space = new Space(parent, now);
    spaces.set(parent, space);
    return space;
  }

  /** Where the solid of a node in it belongs. */
  placeOf(node: Node) {
    return {
      position: toMetres(matrix.apply(this.matrix, node)),
      angle: this.turn + this.mirrored * node.angle * DEGREE,
    };
  }

  /** Puts a node in it to where its solid is. */
  put(node: Node, { x, y }: Point, angle: number) {
    const { a, b, c, d, x: left, y: bottom } = this.back;
    node.x = (a * x + c * y) * METRE + left;
    node.y = (b * x + d * y) * METRE + bottom;
    node.angle = (this.mirrored * (angle - this.turn)) / DEGREE;
  }
}
