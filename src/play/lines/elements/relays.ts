import { Component } from '#engine';
import { Body, type Collider, type Contact } from '#physics';

/** Makes the body on its node report contacts. A level may replace the handlers on a single instance. */
export class ContactRelay extends Component {
  override onLoad() {
    this.node.get(Body)!.reports = true;
  }

  onBeginContact(_contact: Contact, _own: Collider, _other: Collider) {}
  onEndContact(_contact: Contact, _own: Collider, _other: Collider) {}
}

/** The relay of the line games; it also hears each contact before it is solved, as a conveyor belt must. */
export class PhysicsContact extends ContactRelay {
  onPreSolve(_contact: Contact, _own: Collider, _other: Collider) {}
}

/** A relay whose subclasses react to a contact themselves and still tell the level. */
export class PhysicsCollider extends ContactRelay {
  onBeginContactCallBack(_contact: Contact, _own: Collider, _other: Collider) {}

  override onBeginContact(contact: Contact, own: Collider, other: Collider) {
    this.onBeginContactCallBack(contact, own, other);
  }
}

/** Tells the level of the end of a contact as well. */
export class EYu extends PhysicsCollider {
  onEndContactCallBack(_contact: Contact, _own: Collider, _other: Collider) {}

  override onEndContact(contact: Contact, own: Collider, other: Collider) {
    this.onEndContactCallBack(contact, own, other);
  }
}

/** A character of a rescue level. */
export class Man extends PhysicsCollider {
  isDeath = false;
}
