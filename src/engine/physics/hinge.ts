import { RevoluteJoint, type Body as Solid } from 'planck';
import { Component } from '../tree/component';
import type { Point } from '../tree/geometry';
import { Body } from './body';
import { toMetres } from './units';
import { solids } from './world';

/** Lets the body of its node only turn around a point, which belongs to another body or to the scene. */
export class Hinge extends Component {
  /** In the space of its node. */
  at: Point = { x: 0, y: 0 };
  /** Without one the hinge is fixed to the scene, where its node stood at first. */
  to: Body | null = null;
  private joint: RevoluteJoint | null = null;
  private home: Point | null = null;
  /** The static body for hinges that are fixed to the scene. */
  private nail: Solid | null = null;

  override onEnable() {
    solids.hinges.add(this);
  }

  override onDisable() {
    solids.hinges.delete(this);
    const { joint, nail } = this;
    this.joint = this.nail = this.home = null;
    solids.world.queueUpdate(world => {
      // a joint ends with either of its bodies
      for (let j = world.getJointList(); j; j = j.getNext()) if (j === joint) return world.destroyJoint(joint);
    });
    if (nail) solids.world.queueUpdate(world => world.destroyBody(nail));
  }

  /** Before a step: joins the two bodies, unless they are joined already. */
  fit() {
    const own = this.node.get(Body)?.enter() ?? null;
    const other = own && (this.to ? this.to.enter() : this.driveNail(own));
    if (this.joint?.getBodyA() === own && this.joint.getBodyB() === other) return;
    const place = toMetres(this.node.toWorld(this.at));
    this.joint = own && other && solids.world.createJoint(new RevoluteJoint({}, own, other, place));
  }

  /** The point moves with the node's parent. */
  private driveNail(held: Solid): Solid {
    const { node } = this;
    const parent = node.parent!;
    this.home ??= parent.fromWorld(node.toWorld(this.at));
    const place = toMetres(parent.toWorld(this.home));
    this.nail ??= solids.world.createBody({ position: place });
    const { x, y } = this.nail.getPosition();
    if (x !== place.x || y !== place.y) {
      this.nail.setTransform(place, 0);
      held.setAwake(true);
    }
    return this.nail;
  }
}
