import { onReset } from '../reset';
import { Component } from '../tree/component';
import type { Matrix, Point } from '../tree/geometry';
import { identity, matrix } from '../tree/geometry';
import type { Node } from '../tree/node';
import { screen } from '../tree/screen';

let cameras: Camera[] = [];

/** Its node's position moves its view. The one that names no groups is the main camera and shows all others. */
export class Camera extends Component {
  static override readonly copiesAll = true;
  zoom = 1;
  groups: string[] = [];

  override onEnable() {
    cameras.push(this);
  }
  override onDisable() {
    cameras = cameras.filter(other => other !== this);
  }

  /** The matrix from world space to screen space. */
  get view(): Matrix {
    const { width, height } = screen.visible;
    const { x, y } = this.node.toWorld();
    const { zoom } = this;
    return { a: zoom, b: 0, c: 0, d: zoom, x: width / 2 - x * zoom, y: height / 2 - y * zoom };
  }

  toWorld(onScreen: Point): Point {
    return matrix.apply(matrix.back(this.view), onScreen);
  }
}

/** The camera that shows a group; null is the main one, which may be missing. */
export const cameraFor = (group: string): Camera | null =>
  (group && cameras.find(camera => camera.groups.includes(group))) || cameras.find(c => !c.groups.length) || null;

/** The camera under which a node is seen. */
export const cameraOf = (node: Node): Camera | null => cameraFor(node.belongsTo);

export const viewOf = (camera: Camera | null): Matrix => camera?.view ?? identity;

onReset(() => {
  cameras = [];
});
