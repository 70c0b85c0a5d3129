import type { Point } from '#engine';
import { NumberedLevel } from './NumberedLevel';

const TICK_SECONDS = 0.1;
/** The answer code that `onBtn` ignores. */
export const NO_ANSWER = 9;

/** A numbered level whose right mark is not copied: it shows where the scene, or the script, has put it. */
export abstract class StandingMarkLevel extends NumberedLevel {
  /** Seconds between the full-grown right mark and "game_success2". */
  protected rightStay = 1;

  /** True until the level is solved. */
  protected get only1() {
    return !this.isEnd;
  }

  override playRightAction() {
    this.showRight(this.rightNode, this.rightStay);
  }

  /** Shows a wrong mark at a point of the world. */
  onBtnWrong(point: Point) {
    this.playWrongAction(this.node, this.node.fromWorld(point));
  }

  /** Runs a check ten times a second until the level is solved. */
  protected poll(check: () => void) {
    this.every(TICK_SECONDS, () => this.only1 && check());
  }
}
