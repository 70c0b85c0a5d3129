import { type Matrix, matrix, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { METRE, TURN, toMetres } from './units';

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
    this.mirrored = m.a * m.d - m.b * m.c < 0 ? -1 : 1;
    this.scaleX = Math.hypot(m.a, m.b) * this.mirrored;
    this.scaleY = Math.hypot(m.c, m.d);
    this.turn = Math.atan2(-m.c, m.d);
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
      angle: this.turn + this.mirrored * node.angle * TURN,
    };
  }

  /** Puts a node in it to where its solid is. */
  put(node: Node, { x, y }: Point, angle: number) {
    const { a, b, c, d, x: left, y: bottom } = this.back;
    node.x = (a * x + c * y) * METRE + left;
    node.y = (b * x + d * y) * METRE + bottom;
    node.angle = (this.mirrored * (angle - this.turn)) / TURN;
  }
}
