import { Component } from '#engine';
import type { Collider, Contact } from '#physics';

/** The sensor at the bottle's rim. It follows only the ball that touched it last; its body must report. */
export class BottleBallLine extends Component {
  isContact = false;
  contactID = '';

  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    this.isContact = true;
    this.contactID = other.node.id;
  }

  onEndContact(_contact: Contact, _own: Collider, other: Collider) {
    if (other.node.id === this.contactID) this.isContact = false;
  }
}
