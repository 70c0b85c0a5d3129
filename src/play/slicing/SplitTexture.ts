import { Component, Drawing, type Node, type Point, point } from '#engine';
import { cornersOf, signedArea, trace } from '../polygons/polygon';

/** A piece of a picture: its node's mask shows what lies inside its polygon. */
export class SplitTexture extends Component {
  /** The area of the uncut picture, shared by all pieces. */
  private static allArea = 0;
  /** A child whose `Drawing` outlines the piece, along fresh cuts too. */
  rim?: Node;
  /** The mean of the corners; `init` sets it. */
  massCenter: Point = { x: 0, y: 0 };

  protected get maskGraphics() {
    return this.node.get(Drawing)!;
  }

  override start() {
    this.draw();
  }

  setAllArea(area: number) {
    SplitTexture.allArea = area;
  }

  init() {
    this.initMassCenter();
  }

  initMassCenter() {
    const corners = cornersOf(this.node);
    this.massCenter = point.times(corners.reduce(point.add), 1 / corners.length);
  }

  draw() {
    const corners = cornersOf(this.node);
    this.maskGraphics.clear();
    trace(this.maskGraphics, corners);
    this.fill();
    const rim = this.rim?.get(Drawing);
    if (!rim) return;
    rim.clear();
    trace(rim, corners);
    rim.stroke();
  }

  /** Negative when the corners run clockwise. */
  getArea() {
    return signedArea(cornersOf(this.node));
  }

  getAreaPercent() {
    return this.getArea() / (SplitTexture.allArea || this.node.width * this.node.height);
  }

  protected fill() {
    this.maskGraphics.fill();
  }
}
