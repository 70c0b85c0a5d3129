import { clamp, needs, random, Sprite } from '#engine';
import type { Collider, Contact } from '#physics';
import { ContactRelay, PhysicsCollider } from './relays';

// Props whose picture swells in a crowd. The picture is on a child node, so that the collider keeps its size.

const GROWTH = 0.2;

/** Starts at a random size, grows with each contact and shrinks a little less when one ends. */
export class Hanb extends ContactRelay {
  sprite = needs(Sprite);
  maxScale = 5;

  override start() {
    this.setSpriteScale(1 + (this.maxScale - 1) * random());
  }

  override onBeginContact() {
    this.setSpriteScale(Math.min(this.maxScale, this.sprite.node.scale + GROWTH));
  }

  override onEndContact() {
    this.setSpriteScale(Math.max(1, this.sprite.node.scale - 0.19));
  }

  setSpriteScale(scale: number) {
    this.sprite.node.scale = scale;
  }
}

/** A heart that grows with each contact and takes a random size when one ends. */
export class LoveBall extends PhysicsCollider {
  sprite = needs(Sprite);
  scale = 1;
  /** Set by a level while it counts this heart as lying in its container. */
  isActive = false;

  setScale(scale: number) {
    this.node.scale = scale;
    this.scale = scale - 0.3;
  }

  override onBeginContact(contact: Contact, own: Collider, other: Collider) {
    const { node: picture } = this.sprite;
    picture.scale = clamp(picture.scale + GROWTH, 0.1, 2.2 - this.node.scale);
    super.onBeginContact(contact, own, other);
  }

  override onEndContact(contact: Contact, own: Collider, other: Collider) {
    this.sprite.node.scale = 0.5 + 0.5 * random();
    super.onEndContact(contact, own, other);
  }
}
