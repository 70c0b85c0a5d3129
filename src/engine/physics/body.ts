import type { Body as Solid } from 'planck';
import { FRAME } from '../time/time';
import { Component } from '../tree/component';
import { DEGREE, type Point, point } from '../tree/geometry';
import { isRunning } from '../tree/life';
import { Collider } from './collider';
import { Space } from './space';
import { METRE, toMetres, toPixels } from './units';
import { solids } from './world';

export type BodyKind = 'static' | 'kinematic' | 'dynamic';

/** In metres: the solver moves nothing further in one step. */
const LONGEST_WAY = 2;

/** In metres per second: from here on a body could jump over a drawn line between two steps, so its way is checked. */
const FAST = 8 / METRE / FRAME;

const atRest = () => ({ velocity: { x: 0, y: 0 }, spin: 0 });

/**
 * A rigid body. A dynamic one falls, is pushed and moves its node. The others stay
 * where their node stands; a kinematic one carries and pushes what it meets on the way.
 */
export class Body extends Component {
  static override readonly copiesAll = true;
  kind: BodyKind = 'dynamic';
  /** Whether contacts are reported to the components on its node. */
  reports = false;
  /** Negative for a body that rises. */
  gravityScale = 1;
  /** Whether a push can turn it. */
  turns = true;
  private solid: Solid | null = null;
  /** The constant velocity of a kinematic body, or the initial one of a dynamic body. */
  private own = atRest();
  /** The node's pose at the last sync; a difference means that game code has moved the node. */
  private seen = { x: 0, y: 0, angle: 0, space: null as Space | null };
  /** What its colliders were built for. */
  private fitted = { solid: null as Solid | null, scaleX: 1, scaleY: 1, width: 0, height: 0, anchorX: 0, anchorY: 0 };

  override onEnable() {
    solids.bodies.add(this);
  }

  override onDisable() {
    solids.bodies.delete(this);
    this.leave();
    this.own = atRest();
  }

  /** In px/s. A static body keeps the value until it may move. */
  get velocity(): Point {
    return this.solid ? toPixels(this.solid.getLinearVelocity()) : this.own.velocity;
  }
  set velocity(velocity: Point) {
    const solid = this.enter();
    if (solid?.isDynamic()) solid.setLinearVelocity(toMetres(velocity));
    else this.own.velocity = velocity;
  }

  /** In degrees per second, counter-clockwise. */
  get spin(): number {
    return this.solid ? this.solid.getAngularVelocity() / DEGREE : this.own.spin;
  }
  set spin(spin: number) {
    const solid = this.enter();
    if (solid?.isDynamic()) solid.setAngularVelocity(spin * DEGREE);
    else this.own.spin = spin;
  }

  /** Density times area in square metres. */
  get mass(): number {
    return this.enter()?.getMass() ?? 0;
  }

  /** Changes its velocity by impulse / mass. A push beside its centre of mass turns it as well. */
  push(impulse: Point, at?: Point) {
    const solid = this.enter();
    solid?.applyLinearImpulse(toMetres(impulse), at ? toMetres(at) : solid.getWorldCenter());
  }

  /** Before a step: updates the solver's body from the node and the fields. A node outside the scene has none. */
  enter(parent?: Space): Solid | null {
    if (!isRunning(this)) {
      this.leave();
      return null;
    }
    const { node, kind, gravityScale, turns } = this;
    const space = parent ?? Space.of(node.parent!);
    const solid = this.solid?.getType() === kind ? this.solid : this.make(space);
    this.follow(solid, space);
    if (solid.isFixedRotation() === turns) solid.setFixedRotation(!turns);
    if (solid.getGravityScale() !== gravityScale) {
      solid.setGravityScale(gravityScale);
      solid.setAwake(true);
    }
    if (this.fitColliders(solid, space)) {
      solid.resetMassData();
      solid.setAwake(true);
    }
    solid.setBullet(solid.getLinearVelocity().lengthSquared() > FAST ** 2);
    return solid;
  }

  /** After a step: moves the node to the solver's body. */
  lead(space: Space) {
    const { solid, node, own } = this;
    if (!solid || solid.isStatic() || !solid.isAwake()) return;
    if (solid.isDynamic() || own.spin || own.velocity.x || own.velocity.y) {
      space.put(node, solid.getPosition(), solid.getAngle());
    }
    this.see(space);
  }

  /** Each kind gets a new solver body: one that changes its kind finds its contacts again only a step later. */
  private make(space: Space): Solid {
    const { own, kind, node } = this;
    if (this.solid) solids.world.destroyBody(this.solid);
    this.solid = solids.world.createBody({
      type: kind,
      ...space.placeOf(node),
      linearVelocity: toMetres(own.velocity),
      angularVelocity: own.spin * DEGREE,
    });
    this.see(space);
    if (kind === 'dynamic') this.own = atRest();
    return this.solid;
  }

  /** Returns whether any collider has changed. */
  private fitColliders(solid: Solid, space: Space): boolean {
    const { node, fitted } = this;
    const scaleX = space.scaleX * node.scaleX;
    const scaleY = space.scaleY * node.scaleY;
    const { width, height, anchorX, anchorY } = node;
    const anew =
      solid !== fitted.solid ||
      scaleX !== fitted.scaleX ||
      scaleY !== fitted.scaleY ||
      width !== fitted.width ||
      height !== fitted.height ||
      anchorX !== fitted.anchorX ||
      anchorY !== fitted.anchorY;
    if (anew) this.fitted = { solid, scaleX, scaleY, width, height, anchorX, anchorY };
    let changed = false;
    for (const part of node.components) {
      if (part instanceof Collider && part.fit(this, solid, scaleX, scaleY, anew)) changed = true;
    }
    return changed;
  }

  /** Follows a move of the node, or of an ancestor, by game code. */
  private follow(solid: Solid, space: Space) {
    const { node, seen, own } = this;
    const moved = node.x !== seen.x || node.y !== seen.y || node.angle !== seen.angle || seen.space !== space;
    if (!moved && !solid.isKinematic()) return;
    const { position, angle } = space.placeOf(node);
    if (solid.isKinematic()) {
      const way = moved ? point.sub(position, solid.getPosition()) : { x: 0, y: 0 };
      const turn = moved ? angle - solid.getAngle() : 0;
      if (point.length(way) < LONGEST_WAY) {
        solid.setLinearVelocity(point.add(toMetres(own.velocity), point.times(way, 1 / FRAME)));
        solid.setAngularVelocity(own.spin * DEGREE + turn / FRAME);
        return;
      }
    }
    // bodies that rest on it must wake up when it goes
    for (let edge = solid.getContactList(); edge; edge = edge.next) edge.other?.setAwake(true);
    solid.setTransform(position, angle);
    this.see(space);
  }

  private see(space: Space) {
    const { seen, node } = this;
    seen.x = node.x;
    seen.y = node.y;
    seen.angle = node.angle;
    seen.space = space;
  }

  private leave() {
    const { solid } = this;
    if (!solid) return;
    this.solid = null;
    solids.world.queueUpdate(world => {
      world.destroyBody(solid);
      for (const part of this.node.components) if (part instanceof Collider) part.leave();
    });
  }
}
