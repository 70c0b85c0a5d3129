import { DESIGN, type Node, type Point, point, type Size, screen, type Touch, tween } from '#engine';
import { follow } from '../gestures/follow';
import { listen } from '../gestures/listening';
import { NumberedLevel } from './NumberedLevel';

/** A thing's position after its last move, and its size. */
interface Seen {
  pos: Point;
  readonly size: Size;
  readonly index: number;
  /** True once the thing has been picked up. */
  isRuning?: boolean;
}

/** How a thing lay at the start. */
interface Home {
  readonly pos: Point;
  readonly scaleX: number;
  readonly scaleY: number;
  /** The thing's index among its siblings. */
  readonly order: number;
}

/**
 * A level whose things are dragged onto a target. They are in one list: as a rule the first decides, and the last is
 * the target. All lie directly on the level's root, so a thing's position can be used for a mark.
 *
 * A level says in `released` when a thing that was let go is an answer, sets `isFinsh` if it is the right one, and
 * hands it to `onBtn`. What happens then is in `solved`.
 */
export abstract class BagDrag extends NumberedLevel {
  bagArray!: Node[];
  protected readonly mountainPos: Seen[] = [];
  protected readonly initPos: Home[] = [];
  /** True once every required item is in place. */
  protected isFinsh = false;
  /** True while a finger is down on one of the things; all fingers share the flag. */
  protected isMoving = false;
  /** How far a finger goes before a thing follows it. */
  protected slack = 1;
  /** How low and how high things can be dragged in a window as tall as the design. */
  protected reach = { low: -400, high: 450 };

  override onLoad() {
    for (const [index, node] of this.bagArray.entries()) {
      const { position: pos, width, height, scaleX, scaleY, index: order } = node;
      this.mountainPos.push({ pos, size: { width, height }, index });
      this.initPos.push({ pos, scaleX, scaleY, order });
      this.setUpTouch(node, index);
    }
  }

  setUpTouch(node: Node, index: number) {
    let travel = 0;
    listen(this, node, {
      start: () => {
        if (this.ignoresTouches) return;
        this.isMoving = true;
        travel = 0;
        this.pressed(index);
      },
      move: touch => {
        if (this.ignoresTouches || !this.isMoving) return;
        travel += point.length(touch.delta);
        if (travel <= this.slack || !this.canMove(index)) return;
        this.moved(index, touch);
        this.remember(index);
      },
      lift: touch => {
        if (this.ignoresTouches) return;
        this.released(index, touch, travel);
        this.isMoving = false;
      },
    });
  }

  protected get ignoresTouches() {
    return this.isEnd;
  }

  /** The index of the thing that decides the level. */
  protected get answer() {
    return 0;
  }

  protected get target() {
    return this.bagArray.at(-1)!;
  }

  protected canMove(index: number) {
    return index < this.bagArray.length - 1;
  }

  /** Called at the touch start; stops a thing that is on its way home. */
  protected pressed(index: number) {
    this.bagArray[index]!.stopTweens();
  }

  protected moved(index: number, touch: Touch) {
    this.carry(index, touch);
  }

  /** Moves a thing with the finger and returns how far it went; `pinned` nodes inside it stay still on the screen. */
  protected carry(index: number, touch: Touch, pinned?: Node[]): Point {
    const unit = screen.visible.height / DESIGN.height;
    const y = [this.reach.low * unit, this.reach.high * unit] as const;
    return follow(this.bagArray[index]!, touch, { y, edge: 'drop', pinned, broughtBack: () => this.remember(index) });
  }

  private remember(index: number) {
    this.mountainPos[index]!.pos = this.bagArray[index]!.position;
  }

  protected abstract released(index: number, touch: Touch, travel: number): void;

  /** Judges an answer; a wrong one gets its mark where the thing lies. */
  onBtn({ node }: { node: Node }, index: number | string) {
    if (this.isEnd) return;
    if (Number(index) !== this.answer || !this.isFinsh) return this.playWrongAction(this.node, node.position);
    this.decideWin();
    this.solved();
  }

  /** The level's own end, which leads to `playRightAction`. */
  protected abstract solved(): void;

  /** True when a box around a point overlaps one around a thing; each reaches a share of its size to each side. */
  protected meets(index: number, at: Point, { width, height }: Size, share: number, itsShare = share) {
    const { pos, size } = this.mountainPos[index]!;
    return (
      this.bagArray[index]!.active &&
      Math.abs(at.x - pos.x) < width * share + size.width * itsShare &&
      Math.abs(at.y - pos.y) < height * share + size.height * itsShare
    );
  }

  /** `meets` for a thing and the target. */
  protected isOnTarget(index: number, share: number, itsShare = share) {
    const last = this.bagArray.length - 1;
    const node = this.bagArray[index]!;
    return index !== last && this.meets(last, node.position, node, share, itsShare);
  }

  // ---- effects for a pressed thing

  /** Grows a node a little beyond the start scale of the thing at `index`. */
  protected swell(node: Node, index: number) {
    const { scaleX, scaleY } = this.initPos[index]!;
    tween(node).to(0.1, { scaleX: scaleX + 0.05 * Math.sign(scaleX), scaleY: scaleY + 0.05 * Math.sign(scaleY) });
  }

  protected shrink(node: Node, index: number) {
    const { scaleX, scaleY } = this.initPos[index]!;
    tween(node).to(0.1, { scaleX, scaleY });
  }

  protected raise(index: number) {
    this.bagArray[index]!.index = Number.POSITIVE_INFINITY;
  }

  protected lower(index: number) {
    this.bagArray[index]!.index = this.initPos[index]!.order;
  }

  // ---- the way home

  /** Puts a thing back home, after a drag only when its wrong mark has been seen. */
  protected jumpHome(index: number, travel: number) {
    const node = this.bagArray[index]!;
    tween(node)
      .wait(travel > 1 ? 0.5 : 0)
      .call(() => {
        if (!this.isFinsh) node.position = this.forgetMove(index);
      });
  }

  protected slideHome(index: number) {
    tween(this.bagArray[index]!).to(0.2, this.forgetMove(index));
  }

  private forgetMove(index: number) {
    return (this.mountainPos[index]!.pos = this.initPos[index]!.pos);
  }

  /** Makes a node hop four times, each with a click. */
  protected jumpForJoy(node: Node, then: () => void) {
    this.every(0.125, () => this.clickMusic(), 4);
    tween(node).jump(1, { x: 0, y: 0 }, 50, 4).call(then);
  }
}
