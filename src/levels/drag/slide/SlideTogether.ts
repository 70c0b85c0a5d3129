import { ClipPlayer, type Node, type Place, particles } from '#engine';
import { type Range, slider } from '#gestures';
import { vantu_kel_level_base } from '#level';

interface Slide {
  range: Range;
  /** Whether the node has passed the threshold. */
  isThere: (x: number) => boolean;
  /** A touch starts without a click. */
  isSilent?: boolean;
  /** Lifting the finger without a move is wrong. */
  tapIsWrong?: boolean;
  move?: () => void;
}

/** Two belong together, and one sideways slide brings them there. */
export abstract class SlideTogether extends vantu_kel_level_base {
  /** The node has passed the threshold and takes no more touches. */
  protected abstract arrive(): void;

  protected slide(node: Node, { range, isThere, isSilent, tapIsWrong, move }: Slide) {
    slider(this, node, {
      axis: 'x',
      range,
      early: true,
      fits: () => isThere(node.x),
      start: () => isSilent || this.onClickSound(),
      move,
      hit: () => {
        this.decideWin();
        this.arrive();
      },
      miss: (touch, drag) => tapIsWrong && drag.travel === 0 && this.showWrong(touch),
    });
  }

  protected playEnding() {
    this.node.get(ClipPlayer)!.play();
  }

  protected reveal(nodes: readonly Node[]) {
    for (const node of nodes) node.active = true;
  }
}

/** Hearts that keep rising once the node is shown. */
export const risingHearts = (place: Place) =>
  particles('hearts', 'hearts', { ...place, active: false }, { endless: true });
