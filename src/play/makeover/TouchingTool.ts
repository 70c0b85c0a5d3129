import { Component, type Node } from '#engine';
import { boxesMeet } from '../gestures/space';

/** A tool that works wherever its box meets that of something else. */
export class TouchingTool extends Component {
  isIntersects(a: Node, b: Node) {
    return boxesMeet(a, b);
  }
}
