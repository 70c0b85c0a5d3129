import { DEGREE, type Matrix, matrix, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { METRE, toMetres } from './units';

const spaces = new WeakMap<Node, Space>();

/** A parent's world transform, split into the values that the bodies in it need. */
export class Space {
  readonly matrix: Matrix;
  readonly scaleX: number;
  readonly scaleY: number;
  private readonly back: Matrix;
  /** In radians, as the solver wants it. */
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

  /** Returns the same object as long as the parent doesn't move. */
  static of(parent: Node): Space {
    const now = parent.matrix;
    const known = spaces.get(parent);
    if (known && (Object.keys(now) as (keyof Matrix)[]).every(key => known.matrix[key] === now[key])) return known;
    const space = new Space(parent, now);
    spaces.set(parent, space);
    return space;
  }

  /** The solver's position for a child node. */
  placeOf(node: Node) {
    return {
      position: toMetres(matrix.apply(this.matrix, node)),
      angle: this.turn + this.mirrored * node.angle * DEGREE,
    };
  }

  /** Moves a child node to its body's position in the solver. */
  put(node: Node, { x, y }: Point, angle: number) {
    const { a, b, c, d, x: left, y: bottom } = this.back;
    node.x = (a * x + c * y) * METRE + left;
    node.y = (b * x + d * y) * METRE + bottom;
    node.angle = (this.mirrored * (angle - this.turn)) / DEGREE;
  }
}
