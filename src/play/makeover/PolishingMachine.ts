// ---- fixed names; the game itself never uses them

import type { Node } from '#engine';
import { TouchingTool } from './TouchingTool';

/** Shows sparks while the polisher touches the nail. */
export class PolishingMachine extends TouchingTool {
  machineCheckNode!: Node;
  nailCheckNode!: Node;
  particleNode!: Node;

  override update() {
    this.particleNode.active = this.isIntersects(this.machineCheckNode, this.nailCheckNode);
  }
}
