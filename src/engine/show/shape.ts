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
  /** Of the corners of a box. */
  radius = 0;
  fill: Color | Gradient | null = null;
  line: Color | null = null;
  lineWidth = 6;
  points: Point[] = [];
  /** A line that comes back to its first point. */
  closed = false;
  /** Lines end and bend in a curve. */
  round = true;
}

/** A node with a shape; it has the size that stands in its place. */
export const shape = (name: string, place: Place, look: Fields<Shape>, ...inside: (NodeSpec | PartSpec)[]): NodeSpec =>
  node(name, place, part(Shape, look), ...inside);
