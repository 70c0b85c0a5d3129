import { audio, burst, Component, type Node, type Point, point, type Sound, sound, tween } from '#engine';
import { playFinale } from '../finale/finale';
import { dragWindow } from '../gestures/dragging';
import type { LevelScript } from '../level/levelScript';
import { showRight } from '../level/marks';
import { latch, nudge } from './nudge';

/**
 * A picture is completed piece by piece. Each piece stands still at its place and shows only through a window of its
 * own shape, which the player drags until the two match.
 */
export class Silhouette extends Component implements LevelScript {
  /** The windows in playing order; only the first is active. */
  maskNode!: Node[];
  /** Each piece's image, inside its window. */
  thingNode!: Node[];
  /** The finished pieces, inactive until they fit. */
  thingReplaceNode!: Node[];
  rightNode!: Node;
  rightSound!: Sound;
  /** Fades in at the win. */
  endNode?: Node;
  /** A `nudgeArrow`, for near misses. */
  arrow?: Node;
  /** The index of the last piece. */
  thingsAmountIndex = 1;
  /** The tolerance in px, on each axis. */
  detectionRange = 15;
  isWon = false;
  /** A quiet win sends no "game_success1". */
  protected winsQuietly = true;
  private stepIndex = 0;

  override onLoad() {
    for (const [i, window] of this.maskNode.entries()) {
      const thing = this.thingNode[i]!;
      const fits = () => this.isInRange(point.sub(window.toWorld(), thing.toWorld()));
      const feel = latch();
      dragWindow(this, window, thing, {
        oneFinger: true,
        hearsCancel: false,
        start: () => {
          audio.effect(sound('click'));
          if (this.arrow) this.arrow.active = false;
        },
        move: () => void feel(fits()),
        miss: () => this.arrow && nudge(this.arrow, window, thing.toWorld()),
        fits,
        hit: () => this.nextPiece(),
      });
    }
  }

  takesMoves() {
    return this.stepIndex <= this.thingsAmountIndex;
  }

  private isInRange({ x, y }: Point) {
    // the image is held in place by sums of floats, which may be off by a hair
    return Math.max(Math.abs(x), Math.abs(y)) <= this.detectionRange + 1e-6;
  }

  private nextPiece() {
    console.log('矫正一下');
    const finished = this.thingReplaceNode[this.stepIndex]!;
    this.maskNode[this.stepIndex]!.active = false;
    finished.active = true;
    audio.effect(sound('star'));
    burst(this.node, 'stars', finished.toSpaceOf(this.node));
    this.stepIndex++;
    if (this.takesMoves()) this.maskNode[this.stepIndex]!.active = true;
    else this.gameRight();
  }

  private gameRight() {
    const { endNode } = this;
    playFinale(this.node);
    const times = { start: 0.2, before: 0.2, after: endNode ? 1.9 : 2, front: false, quiet: this.winsQuietly };
    showRight(this, this.rightNode, this.rightSound, times, () => {
      if (endNode) tween(endNode).wait(0.2).show().to(0.7, { opacity: 255 });
    });
  }
}
