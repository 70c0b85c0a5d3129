import { Component, random } from '#engine';

/** Makes its node bob up and down. It only adds to the node's y, so others may move the node meanwhile. */
export class FloatEffect extends Component {
  /** Px above and below the resting place. */
  reach = 4;
  seconds = 2.2;
  private age = 0;
  private lift = 0;

  override onLoad() {
    // neighbours must not bob in step
    this.seconds *= 0.85 + 0.3 * random();
  }

  override update(seconds: number) {
    this.age += seconds;
    this.liftTo(this.reach * Math.sin((2 * Math.PI * this.age) / this.seconds));
  }

  /** Ends the bobbing and puts the node back at its resting place. */
  stop() {
    this.enabled = false;
    this.liftTo(0);
  }

  private liftTo(lift: number) {
    this.node.y += lift - this.lift;
    this.lift = lift;
  }
}
