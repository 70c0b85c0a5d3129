import { Component, type OverlapShape } from '#engine';

/** A target for overlap detection, such as a fly for a frog's tongue. A level gives each its own `onCollisionEnter`. */
export class Wenzi extends Component {
  onCollisionEnter(_other: OverlapShape, _own: OverlapShape) {}

  // ---- fixed names; the game itself never calls them

  isDeath = false;
}
