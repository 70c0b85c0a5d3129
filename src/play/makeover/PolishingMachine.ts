import { Component, type Node } from '#engine';
import { boxesMeet } from '../gestures/space';

/** Shows sparks while the polisher touches the nail. */
export class PolishingMachine extends Component {
  machineCheckNode!: Node;
  nailCheckNode!: Node;
  particleNode!: Node;

  update() {
    this.particleNode.active = boxesMeet(this.machineCheckNode, this.nailCheckNode);
  }
}
