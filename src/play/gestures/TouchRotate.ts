import { Component, point, type Touch } from '#engine';
import { listen } from './listening';
import { fromScreen } from './space';

/** Turns its node with a finger that circles around it. Levels assign the hooks. */
export class TouchRotate extends Component {
  canRotate = true;
  temporarilyCanRotate = true;
  /** The finger's angle at its previous move, in degrees from straight up. */
  private lastAngle: number | null = null;
  /** The last step in degrees. It outlasts the gesture, and is near ±360 when the finger crosses left of the node. */
  private direction: number | null = null;

  touchStartCallBack(_touch: Touch) {}
  touchMoveCallBack(_touch: Touch, _direction: number | null) {}
  touchEndCallBack(_touch: Touch) {}

  override onEnable() {
    this.bindEvents();
  }

  override onDisable() {
    this.unBindEvents();
  }

  bindEvents() {
    listen(this, this.node, { start: this.touchStart, move: this.touchMove, lift: this.touchEnd });
  }

  unBindEvents() {
    this.node.off({ target: this });
  }

  private touchStart(touch: Touch) {
    this.lastAngle = null;
    this.touchStartCallBack(touch);
  }

  private touchMove(touch: Touch) {
    if (!this.canRotate || !this.temporarilyCanRotate) return;
    const { node } = this;
    const angle = point.angle(point.sub(fromScreen(node, touch.point), node.position)) - 90;
    if (this.lastAngle !== null) {
      this.direction = angle - this.lastAngle;
      node.angle = (node.angle + this.direction + 360) % 360;
    }
    this.lastAngle = angle;
    this.touchMoveCallBack(touch, this.direction);
  }

  private touchEnd(touch: Touch) {
    this.lastAngle = null;
    this.touchEndCallBack(touch);
  }

  // ---- fixed names; the game itself never calls them

  switchRotateStatus(flag: boolean) {
    this.canRotate = flag;
  }
}
