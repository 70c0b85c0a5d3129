import { audio, Component, type Node, type Point, type Sound, type Touch } from '#engine';
import { dragWindow, listen, moveWindow } from '#gestures';
import { type LevelScript, popWrong, showRight } from '#level';

/** A level in which an x-ray window is dragged over luggage. What lies wholly in the window at the release is found. */
export abstract class Scanner extends Component implements LevelScript {
  imgRight!: Node;
  wrongNode!: Node;
  rightSound?: Sound;
  buttonSound?: Sound;
  wrongSound?: Sound;
  /** The x-ray layer. It has the level's coordinates, and its children are decoys. */
  roleParentNode1!: Node;
  /** The handle; its parent is the window. */
  glassBox1!: Node;
  glassRealRect!: Node;
  /** False while the window is being dragged. */
  protected touchEndFlag = true;
  protected winFlag = false;
  isWon = false;

  protected get window() {
    return this.glassBox1.parent!;
  }

  /** What stays in place while the window moves. */
  protected get layers() {
    return [this.roleParentNode1];
  }

  override onLoad() {
    this.initTouchEvent();
  }

  takesMoves() {
    return !this.winFlag;
  }

  initTouchEvent() {
    dragWindow(this, this.window, this.layers, {
      handle: this.glassBox1,
      again: true,
      start: () => void (this.touchEndFlag = false),
      fits: () => this.seesSomething(),
      hit: () => this.collect(),
    });
    const lift = () => {
      audio.effect(this.buttonSound);
      this.touchEndFlag = true;
    };
    listen(this, this.glassBox1, { lift });
    for (const decoy of this.roleParentNode1.children) listen(this, decoy, { start: this.onTouchStart2 });
  }

  protected abstract seesSomething(): boolean;
  protected abstract collect(): void;

  onTouchStart2(touch: Touch) {
    if (this.touchEndFlag && this.takesMoves()) this.showWrong(touch);
  }

  showWrong(touch?: Touch, hold = 0) {
    if (this.winFlag) return;
    const at = touch && this.wrongNode.parent!.fromWorld(touch.point);
    popWrong(this.wrongNode, this.wrongSound, { at, hold, shrink: 0.3 });
  }

  adjustPosition({ x, y }: Point) {
    moveWindow(this.window, this.layers, { x, y });
  }

  gameRight() {
    this.winFlag = true;
    showRight(this, this.imgRight, this.rightSound, { start: 0.2, before: 0.2, after: 1 });
  }
}
