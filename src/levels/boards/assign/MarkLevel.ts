import type { Node, Point } from '#engine';
import { listen } from '#gestures';
import { NumberedLevel } from '#level';
import { drag, wait } from '#solving';
import { MarkBoard, type MarkJudge, type MarkTables } from './MarkBoard';

export const WRONG_DELAY = 0.2;

/** Marks are dragged onto slots until each holds its answer. A board that is full and unsolved is wrong. */
export abstract class MarkLevel extends NumberedLevel implements MarkJudge {
  markRoots!: Node[];
  marks!: Node[];
  /** Its children answer a tap with a click. */
  humanRoot?: Node;
  protected markRoot!: MarkBoard;
  protected abstract readonly tables: MarkTables;
  protected abstract readonly rightAt: Point;
  protected rightDelay = 0.3;
  protected override quakes = false;

  override onLoad() {
    this.markRoot = new MarkBoard(this, this.tables);
    for (const child of this.humanRoot?.children ?? []) listen(this, child, { end: () => this.click_event1() });
  }

  winCheck() {
    if (this.isEnd) return;
    if (this.markRoot.isSolved) this.win();
    else if (this.markRoot.isFull) this.fullButWrong();
  }

  markRefused(_mark: Node) {}

  protected fullButWrong() {
    this.after(WRONG_DELAY, () => {
      this.playWrongAction();
      this.frown();
    });
  }

  /** The scene's answer to the wrong mark. */
  protected abstract frown(): void;
  protected abstract celebrate(): void;

  private click_event1() {
    if (!this.isEnd) this.clickMusic();
  }

  private win() {
    this.decideWin();
    // a second finger may hold a mark in the air
    for (const mark of this.markRoot.marks) mark.backToLastPos();
    this.celebrate();
    this.after(this.rightDelay, () => this.playRightAction(this.node, this.rightAt));
  }
}

/** Drags the marks with these numbers onto the slots 0, 1, 2 and on. */
export const placeMarks = (...marks: number[]) =>
  marks.map((mark, slot) => [drag(`mark ${mark}`, { to: `slot ${slot}` }), wait(0.15)]);
