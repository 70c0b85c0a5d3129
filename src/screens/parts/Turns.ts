import { Component } from '#engine';

/** Turns evenly, for ever. */
export class Turns extends Component {
  /** Degrees a second. */
  speed = 12;

  override update(seconds: number) {
    this.node.angle += this.speed * seconds;
  }
}
