import { audio, type Node, type Sound } from '#engine';
import type { Drag } from '../gestures/dragging';
import { Gear } from './Gear';

/** The gear chain with sounds: a click when a gear is taken, another sound when it drops onto its axle. */
export class Gear2 extends Gear {
  clickSound?: Sound;
  matchSound?: Sound;

  protected override touchStart(gear: Node) {
    audio.effect(this.clickSound);
    super.touchStart(gear);
  }

  protected override place(drag: Drag, slot: Node) {
    audio.effect(this.matchSound);
    super.place(drag, slot);
  }
}
