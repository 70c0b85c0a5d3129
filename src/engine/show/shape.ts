import type { Color } from '../tree/color';
import { Component } from '../tree/component';
import type { Point } from '../tree/geometry';
import { type Fields, type NodeSpec, node, type PartSpec, type Place, part } from '../tree/scene';

/** Runs from the top to the bottom, or turned by an angle, counter-clockwise. */
export interface Gradient {
  from: Color;
  to: Color;
  angle?: number;
}

/** A drawn form as big as its node: flat colour or gradient, with an outline that lies inside its edge. */
export class Shape extends Component {
  static override readonly copiesAll = true;
  /** Lines and polygons go through `points`, in the node's space. */
  form: 'box' | 'circle' | 'line' | 'polygon' = 'box';
  /** The corner radius of a box. */
  radius = 0;
  fill: Color | Gradient | null = null;
  line: Color | null = null;
  lineWidth = 6;
  points: Point[] = [];
  /** Whether a line returns to its first point. */
  closed = false;
  /** Gives lines round ends and joins. */
  round = true;
}

/** A node with a shape; it has the size that stands in its place. */
export const shape = (name: string, place: Place, look: Fields<Shape>, ...inside: (NodeSpec | PartSpec)[]): NodeSpec =>
  node(name, place, part(Shape, look), ...inside);
