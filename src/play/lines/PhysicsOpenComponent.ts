import { Component } from '#engine';
import { holdPhysicsOn, physics } from '#physics';

/** Keeps the physics world switched on while it lives. */
export class PhysicsOpenComponent extends Component {
  protected phyMgr = physics;
  /** Whether the world was on before. */
  protected isPhyEnable = false;
  private releasePhysics = () => {};

  override onLoad() {
    this.isPhyEnable = this.phyMgr.on;
    this.releasePhysics = holdPhysicsOn();
  }

  override onDestroy() {
    this.releasePhysics();
  }
}
