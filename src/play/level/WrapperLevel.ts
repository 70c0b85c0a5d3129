import type { Class, Component } from '#engine';
import { ClassicLevel } from './ClassicLevel';
import type { WinTimes } from './marks';

/** A mechanic that runs a whole puzzle and reports the outcome through hooks. */
export interface Puzzle extends Component {
  gameRight: () => void;
  gameError?: () => void;
}

/**
 * A level without rules of its own: it stands on the root beside a mechanic and answers its reports with the marks.
 * The first report of success wins; later reports of either kind are ignored.
 */
export abstract class WrapperLevel<P extends Puzzle> extends ClassicLevel {
  protected abstract readonly mechanic: Class<P>;
  protected puzzle!: P;
  protected override winTimes: WinTimes = { start: 0.2, before: 0.7, after: 1 };

  override onLoad() {
    this.puzzle = this.node.get(this.mechanic)!;
    this.puzzle.gameRight = () => this.win();
    this.puzzle.gameError = () => {
      if (this.takesMoves()) this.gameError(undefined, { gone: () => this.retry() });
    };
  }

  /** Runs at the first report of success. */
  protected solved() {}

  /** Runs `winTimes.start` seconds later: the place for the end picture. */
  protected celebrate() {}

  /** Runs when the wrong mark has gone, unless the puzzle was solved meanwhile. */
  protected retry() {}

  private win() {
    if (!this.takesMoves()) return;
    if (this.errorNode) {
      this.errorNode.stopTweens();
      this.errorNode.active = false;
    }
    this.solved();
    this.winOnce(() => this.celebrate());
  }
}
