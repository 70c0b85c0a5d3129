import { Component } from '../../engine';

/** Makes its node smaller when it gets too wide: other languages need more room than Chinese. */
export class Shrinks extends Component {
  /** The largest width of the node. */
  room = 0;

  override onEnable() {
    this.lateUpdate();
  }
  override lateUpdate() {
    const { node, room } = this;
    node.scale = Math.min(1, room / Math.max(1, node.width));
  }
}
