import { backOut, Component, type Node, smooth, tween } from '#engine';
import { NO_CELL } from './grid';

/** A cell of the grid: its tile, and the piece of the path that lies on it. */
export class DrawOneGridItem extends Component {
  nPlane!: Node;
  /** Four straight pieces, four ends and four corners, each in the order of `Dir`. */
  lineTypeNode!: Node[];
  /** Lights the tile while the path lies on it. */
  nLight!: Node;
  /** Springs up where the walker has been. */
  nBloom!: Node;
  /** The cell's value in the map. */
  type = NO_CELL;
  currLine: Node | null = null;

  override onLoad() {
    this.hideAllLine();
  }

  setType(value: number) {
    this.type = value;
    this.nPlane.opacity = value > NO_CELL ? 255 : 0;
  }

  showLine(index: number) {
    const piece = this.lineTypeNode[index];
    if (piece?.active) return;
    this.hideAllLine();
    if (!piece) return;
    piece.active = this.nLight.active = true;
    this.currLine = piece;
  }

  hideAllLine() {
    for (const piece of this.lineTypeNode) piece.active = false;
    this.nLight.active = false;
  }

  /** No path leads into the start cell, so its pieces lose the half that would. */
  markAsStart() {
    for (const piece of this.lineTypeNode) piece.child('way in')?.destroy();
  }

  /** Turns a corner's arrows round, for a path that takes it the other way. */
  setArrowFlip(piece: Node, flip: boolean) {
    const [first, second] = [piece.child('a1'), piece.child('a2')];
    if (!first || !second) return;
    first.scaleX = second.scaleX = flip ? -1 : 1;
    for (const mark of piece.children) {
      if (mark.name === 'fixed1') mark.active = !flip;
      if (mark.name === 'fixed2') mark.active = flip;
    }
  }

  /** The tile gives way like a key and springs back. */
  press(delay = 0) {
    this.nPlane.stopTweens();
    tween(this.nPlane).wait(delay).to(0.05, { scale: 0.86 }).to(0.25, { scale: 1 }, backOut);
  }

  bloom(delay: number) {
    this.nBloom.stopTweens();
    tween(this.nBloom).wait(delay).show().set({ scale: 0 }).to(0.35, { scale: 1 }, backOut);
  }

  /** What has sprung up dances, once the walk is over. */
  sway(delay: number) {
    tween(this.nBloom)
      .wait(delay)
      .forever(dance => dance.to(0.25, { angle: 14 }, smooth).to(0.25, { angle: -14 }, smooth));
  }

  // ---- fixed names; the game itself never calls them

  /** Does nothing: the tile's opacity follows its type. */
  setOpacity() {}
}
