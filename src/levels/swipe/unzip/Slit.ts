/*
 * Redraws a zip's opening when the slider's picture has moved: lateUpdate measures how far that
 * picture hangs below this node, and edge() turns the depth into one side of the outline, which is
 * then mirrored.
 */
import { Component, Drawing, type Node, type Point } from '#engine';
import { ink, sun } from '#scenery';

const WIDTH = 100;
const STEP = 18;

/** The opening behind a zip's slider; it begins at its node and ends at the slider. */
export class Slit extends Component {
  slider!: Node;
  private depth = 0;

  override lateUpdate() {
    // Unzipping shifts this child while the guide hand pulls, so the slit closes a little along
    // with the hint.
    const depth = Math.max(0, -this.slider.child(0)!.toSpaceOf(this.node).y);
    if (depth === this.depth) return;
    this.depth = depth;
    const pen = this.node.get(Drawing)!;
    pen.clear();
    if (depth < STEP) return;
    const right = this.edge(depth);
    const left = right.map(({ x, y }) => ({ x: -x, y }));
    pen.moveTo(0, 0);
    for (const { x, y } of [...right, { x: 0, y: -depth }, ...left.reverse()]) pen.lineTo(x, y);
    pen.close();
    Object.assign(pen, { fillColor: '#B9566B', lineColor: ink, lineWidth: 26 });
    pen.fill();
    pen.stroke();
    for (const { x, y } of [...right, ...left]) {
      pen.moveTo(x - 7, y);
      pen.lineTo(x + 7, y);
    }
    Object.assign(pen, { lineColor: sun, lineWidth: 7 });
    pen.stroke();
  }

  /** Round at the upper end, pointed at the slider. */
  private edge(depth: number): Point[] {
    const count = Math.floor(depth / STEP);
    return Array.from({ length: count }, (_, i) => {
      const down = (i + 0.5) * STEP;
      // At depth 100 the last of 5 rows lies at 81: 0.76 * 0.46 gives x = 35. A row stays at least
      // 9 short of the slider, so the power's base is positive.
      const wide = Math.sqrt(Math.min(1, down / 140)) * Math.min(1, (depth - down) / 70) ** 0.6;
      return { x: WIDTH * wide, y: -down };
    });
  }
}
