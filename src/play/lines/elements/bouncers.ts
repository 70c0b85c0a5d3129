import { Component, clamp, type Node, needs, type Point, Sprite, tween } from '#engine';
import type { Collider, Contact } from '#physics';
import { listen } from '../../gestures/listening';
import { ContactRelay, PhysicsCollider } from './relays';

const IMPULSE = 300;
/** The trampoline stops this far from the ends of its handle. */
const HANDLE_MARGIN = 20;

/** Stops the other body and pushes it off in a direction. */
function kick({ body }: Collider, { x, y }: Point) {
  if (!body) return;
  body.velocity = { x: 0, y: 0 };
  body.push({ x: IMPULSE * x, y: IMPULSE * y });
}

/** Kicks away whatever touches it. */
export class Ball extends PhysicsCollider {
  override onBeginContact(contact: Contact, own: Collider, other: Collider) {
    kick(other, contact.normal);
    super.onBeginContact(contact, own, other);
  }
}

/** A trampoline. */
export class Bed extends ContactRelay {
  sprite = needs(Sprite);
  protected scaleX = 1;

  override start() {
    this.scaleX = this.sprite.node.scaleX;
  }

  override onBeginContact({ normal }: Contact, _own: Collider, other: Collider) {
    const { node: picture } = this.sprite;
    const { scaleX } = this;
    kick(other, { x: normal.x * (picture.angle < 0 ? picture.scale : 1), y: normal.y });
    picture.stopTweens();
    Object.assign(picture, { scaleX, scaleY: 1 });
    tween(picture)
      .to(0.1, { scaleX: 1.2 * scaleX, scaleY: 1.2 })
      .to(0.1, { scaleX, scaleY: 1 });
  }
}

/** The handle of a trampoline: dragging on its node moves `bedNode` up and down. */
export class BedComponent extends Component {
  bedNode!: Node;
  isTouch = false;
  private stopListening = () => {};

  override onLoad() {
    this.stopListening = listen(this, this.node, {
      start: () => void (this.isTouch = true),
      move: ({ delta }) => {
        const reach = this.node.height / 2 - HANDLE_MARGIN;
        this.bedNode.y = clamp(this.bedNode.y + delta.y, -reach, reach);
      },
      lift: () => void (this.isTouch = false),
    });
  }

  override onDestroy() {
    this.stopListening();
  }
}
