import type { Node } from '#engine';
import { type DragRules, draggable } from '../gestures/dragging';
import { onTap } from '../gestures/tapping';
import { NumberedLevel } from './NumberedLevel';
import type { Reason } from './reason';

const SECONDS_HOME = 0.1;
/** The wrong mark waits until the thing is home. */
const SECONDS_TO_MARK = 0.2;

/** A numbered level of decoys, and of loose things that slide home when they are dropped in the wrong place. */
export abstract class LooseDrag extends NumberedLevel {
  protected override marksInWorld = true;
  protected override quakes = false;

  /** Makes a node a decoy: a tap on it gets the wrong mark at the finger. */
  click_event1(node: Node) {
    onTap(this, node, touch => this.playWrongAction(this.node, touch.point), { on: 'lift', hearsCancel: false });
  }

  /** Makes a node draggable. Unless the rules say otherwise, every drop is wrong. */
  click_event2(node: Node, rules: DragRules = {}) {
    return draggable(this, node, { home: SECONDS_HOME, miss: () => this.markAtHome(node), ...rules });
  }

  protected markAtHome(node: Node, reason?: Reason) {
    this.after(SECONDS_TO_MARK, () => this.playWrongAction(this.node, node.toWorld(), reason));
  }
}
