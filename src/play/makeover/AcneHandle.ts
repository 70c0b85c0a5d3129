import { type Node, Skeleton } from '#engine';
import { levelAbove } from './contract';
import { dragTool } from './dragTool';
import { TouchingTool } from './TouchingTool';

const SPOTS = 5;

/** A needle that bursts five spots, at most one in a frame. */
export class AcneHandle extends TouchingTool {
  /** The needle's tip. */
  toolCheckNode!: Node;
  toolNode!: Node;
  /** Its children are the spots: skeletons whose first child is their hit area. */
  acneRootNode!: Node;
  isBreakArr: number[] = Array(SPOTS).fill(0);
  breakAmount = 0;

  override start() {
    dragTool(this, this.toolNode, () => this.breakAmount >= SPOTS);
  }

  override update() {
    const level = levelAbove(this.node);
    const spots = this.acneRootNode.children;
    const hit = spots.findIndex(
      (spot, i) => this.isBreakArr[i] === 0 && this.isIntersects(this.toolCheckNode, spot.child(0)!),
    );
    if (hit !== -1) {
      spots[hit]!.get(Skeleton)!.set(0, 'animation');
      this.isBreakArr[hit] = 1;
      level.singleAcneBreak(++this.breakAmount / SPOTS);
    }
    if (this.breakAmount >= SPOTS) level.acneHandleSuc();
  }
}
