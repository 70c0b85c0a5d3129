import { Component } from '#engine';

/** A point of the line that a `MyPen` waits for. */
export class MyPoint extends Component {
  /** Its place in the order along the line, from 0. */
  pointTag = 0;
}
