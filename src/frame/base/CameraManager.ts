// ---- fixed names; the game itself never uses them

import { type Camera, type Node, type Point, point } from '../../engine';
import { BaseSystem } from './actors';

/** Lets a camera follow a node at the distance that they had. */
export class CameraManager extends BaseSystem {
  followNode: Node | null = null;
  camera: Camera | null = null;
  offsetFromFollowNode: Point = { x: 0, y: 0 };

  initCamera(camera: Camera) {
    this.camera = camera;
  }
  getCamera() {
    return this.camera;
  }

  setNodeFollowing(node: Node | null) {
    if (!this.camera || !node) return;
    this.followNode = node;
    this.offsetFromFollowNode = point.sub(node.position, this.camera.node.position);
  }

  override gameUpdate(_seconds: number) {
    if (!this.camera || !this.followNode) return;
    this.camera.node.position = point.sub(this.followNode.position, this.offsetFromFollowNode);
  }
}
