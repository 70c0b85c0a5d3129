import { box, type Node, type Point } from '#engine';
import { type Drag, draggable, squash } from '#gestures';
import type { NumberedLevel } from '#level';

/** False and 0 are states like any other; an empty slot holds `undefined`. */
export type MarkState = boolean | number;

/** A finger that travels less, along x and y together, has tapped. */
const TAP_TRAVEL = 5;
const SECONDS_BACK = 0.1;

/** The level that a board reports to. */
export interface MarkJudge extends NumberedLevel {
  markRoots: Node[];
  marks: Node[];
  /** Judges the board after a drop has placed or exchanged marks. */
  winCheck(): void;
  /** A mark was tapped, or dropped to no effect, and is on its way back. */
  markRefused(mark: Node): void;
}

export interface MarkTables {
  /** The state that each mark carries. */
  questionDict: readonly MarkState[];
  /** The state that each slot must hold. */
  answerDict: readonly MarkState[];
}

/** A thing that is dragged onto the slots of a board. */
class Mark {
  /** Its slot, if it is on the board. */
  posIndex?: number;
  /** Where it returns to: its slot, or its home beside the board. */
  lastPosition: Point;
  private moveDistence = 0;
  private isAnim = false;
  private readonly drag: Drag;

  constructor(
    private readonly ui: MarkJudge,
    private readonly markRoot: MarkBoard,
    readonly node: Node,
    readonly markState: MarkState,
  ) {
    this.lastPosition = node.position;
    this.drag = draggable(ui, node, {
      when: () => !this.isAnim,
      move: ({ delta }) => {
        this.moveDistence += Math.abs(delta.x) + Math.abs(delta.y);
      },
      home: false,
      miss: () => this.end_cancel_event2(),
    });
  }

  backToLastPos() {
    this.isAnim = true;
    this.drag.glideTo(this.lastPosition, SECONDS_BACK, () => {
      this.isAnim = false;
    });
  }

  /** Judged without its children, so that a waving arm reaches no further slot. */
  meets(slot: Node) {
    return box.overlap(this.node.plainBox('parent'), slot.plainBox('parent'));
  }

  private end_cancel_event2() {
    const isTap = this.moveDistence < TAP_TRAVEL;
    this.moveDistence = 0;
    this.ui.clickMusic();
    if (!isTap && this.markRoot.itemCheck(this)) return void squash(this.node);
    this.backToLastPos();
    this.ui.markRefused(this.node);
  }
}

/** Slots and the marks that go on them. All share one parent. */
export class MarkBoard {
  readonly marks: Mark[];
  private readonly answerDict: readonly MarkState[];

  constructor(
    private readonly ui: MarkJudge,
    { questionDict, answerDict }: MarkTables,
  ) {
    this.answerDict = answerDict;
    this.marks = ui.marks.map((node, index) => new Mark(ui, this, node, questionDict[index]!));
  }

  /** The state on each slot. */
  get rootStateDict() {
    return this.ui.markRoots.map((_, slot) => this.markOn(slot)?.markState);
  }

  get isFull() {
    return this.answerDict.every((_, slot) => this.markOn(slot));
  }

  get isSolved() {
    return this.answerDict.every((state, slot) => this.markOn(slot)?.markState === state);
  }

  /** Puts a dropped mark on a slot that it meets; a mark that was there takes its old place. False if nothing changed. */
  itemCheck(mark: Mark) {
    let changed = false;
    for (const [slot, root] of this.ui.markRoots.entries()) {
      const occupant = this.markOn(slot);
      if (occupant === mark || !mark.meets(root)) continue;
      if (occupant) {
        occupant.posIndex = mark.posIndex;
        occupant.lastPosition = mark.lastPosition;
        occupant.backToLastPos();
      }
      mark.posIndex = slot;
      mark.node.position = mark.lastPosition = root.position;
      changed = true;
      this.ui.winCheck();
    }
    return changed;
  }

  private markOn(slot: number) {
    return this.marks.find(mark => mark.posIndex === slot);
  }
}
