import { type Node, type Point, point } from '#engine';
import type { Collider, Contact } from '#physics';
import { placeInWorld } from '../../gestures/space';
import { ContactRelay } from './relays';

/** Only colliders with this tag are sent. */
const TRAVELLER = 1;
/** Added to the velocity that `onTransfer` is handed, in px/s. */
const LIFT = { x: 0, y: 16 };

/** Sends a body to its partner, where it comes out at the offset at which it went in. */
export class Portal extends ContactRelay {
  connect?: Portal;
  /** The nodes that the partner may not send here, by their ids. */
  readonly transferNodes = new Map<string, Node>();
  /** The portal that last sent a node here. */
  protected source: Portal | null = null;

  /** The body has arrived. It keeps its velocity unless the level gives it this one. */
  onTransfer(_traveller: Collider, _velocity: Point, _own: Collider) {}

  override onBeginContact(_contact: Contact, own: Collider, other: Collider) {
    const { connect: partner } = this;
    const { node, body } = other;
    if (other.tag !== TRAVELLER || !partner || partner.transferNodes.has(node.id)) return;
    partner.transferNodes.set(node.id, node);
    this.transferNodes.set(node.id, node);
    partner.source = this;
    const exit = partner.node.toWorld(node.toSpaceOf(this.node));
    this.after(0, () => {
      if (!node.isValid) return;
      placeInWorld(node, exit);
      this.onTransfer(other, point.add(body!.velocity, LIFT), own);
    });
  }

  override onEndContact(_contact: Contact, _own: Collider, other: Collider) {
    this.source?.transferNodes.delete(other.node.id);
  }
}
