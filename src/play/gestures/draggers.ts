import { Component, type Touch } from '#engine';
import { follow } from './follow';
import { listen } from './listening';

/** Lets its node follow the finger until the level freezes it. */
export class vantu_kel_TouchDragger extends Component {
  /** True while a finger is down on the node. */
  protected isMoving = false;
  protected canMove = true;
  /** Called when the finger lifts. */
  moveEndFun = (_touch: Touch) => {};

  override onLoad() {
    listen(this, this.node, {
      start: () => void (this.isMoving = true),
      move: touch => this.canMove && this.follow(touch),
      lift: touch => {
        this.isMoving = false;
        this.moveEndFun(touch);
      },
    });
  }

  /** Stops the dragging permanently. */
  stopMove() {
    this.canMove = false;
  }

  getMoveState() {
    return this.isMoving;
  }

  protected follow(touch: Touch) {
    follow(this.node, touch);
    touch.stop();
  }
}

/** A dragger with narrower limits: a node found beyond one is put back, and that move is dropped. */
export class vantu_kel_TouchDragger_f extends vantu_kel_TouchDragger {
  protected override follow(touch: Touch) {
    const { node } = this;
    if (node.y < -380) node.y = -380;
    else if (node.y > 320) node.y = 320;
    else if (node.x < -330) node.x = -320;
    else if (node.x > 330) node.x = 320;
    else super.follow(touch);
  }
}
