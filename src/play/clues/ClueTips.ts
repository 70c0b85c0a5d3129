import { Component, type Node, tween } from '#engine';

/** One of the clues to find: dim until it is found, then with a check mark. */
export class ClueTips extends Component {
  nCheck!: Node;

  showFoundState() {
    this.node.opacity = 255;
    Object.assign(this.nCheck, { x: 0, y: 0, scale: 0 });
    tween(this.nCheck).to(0.2, { scale: 1 });
  }

  showDefaultState() {
    this.node.opacity = 170;
    this.nCheck.stopTweens();
    this.nCheck.scale = 0;
  }
}
