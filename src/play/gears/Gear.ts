import { box, Component, type Node, point, tween } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { type Drag, draggable } from '../gestures/dragging';
import { tellWin } from '../level/levelScript';

/** 0 is clockwise. */
type Direction = 0 | 1;

export const SECONDS_PER_TURN = 1.5;
const SETTLE_SECONDS = 0.2;
const FADE_SECONDS = 0.5;

const bodyOf = (gear: Node) => gear.child(0)!;
const wheelOf = (gear: Node) => gear.child('wheel')!;

/**
 * Loose gears are dragged into slots until they carry the motion from the driving gear to the driven one.
 *
 * Gears mesh when their nodes meet, and fit as long as their bodies (the first child) don't. Only the child "wheel"
 * turns, because a turned square has a larger box and would mesh or block by chance.
 */
export class Gear extends Component {
  drivingGearNode!: Node;
  drivenGearNode!: Node;
  /** Its children are the slots, from the driving gear on; each holds an empty placeholder. */
  containerRootNode!: Node;
  /** Holds the loose gears, in the same space as the slots. */
  gearRootNode!: Node;
  drivingGearDir: Direction = 0;
  gameRight = () => LogUtils.log('成功');
  /** Called with a gear that was let go on a slot which is too tight for it, or taken by another one. */
  onJam = (_gear: Node, _isTaken: boolean) => {};
  /** Called when all slots are taken and the motion still doesn't reach the driven gear. */
  onSlack = () => {};
  /** Called as soon as the driven gear turns; `gameRight` follows when all gears have faded. */
  onRun = () => {};
  /** 0 playing, 1 won. */
  private gameState = 0;
  /** The gear in each slot. */
  private readonly pairNode: (Node | undefined)[] = [];
  private readonly turning = new Map<Node, Direction>();

  override onLoad() {
    this.whirlGear(this.drivingGearNode, this.drivingGearDir);
    for (const gear of this.gearRootNode.children.filter(child => child.child('wheel'))) {
      const drag = draggable(this, gear, {
        oneFinger: true,
        again: true,
        start: () => this.touchStart(gear),
        fits: () => !!this.slotFor(gear),
        hit: () => this.place(drag, this.slotFor(gear)!),
        miss: () => this.jam(gear),
      });
    }
  }

  takesMoves() {
    return this.gameState === 0;
  }

  /** The way a gear turns, if it does. */
  directionOf(gear: Node) {
    return this.turning.get(gear);
  }

  isIntersects(a: Node, b: Node) {
    return box.overlap(a.plainBox(), b.plainBox());
  }

  protected touchStart(gear: Node) {
    const slot = this.pairNode.indexOf(gear);
    if (slot < 0) return;
    if (this.turning.has(gear)) this.stopNextGear(slot + 1);
    this.stopGear(gear);
    this.pairNode[slot] = undefined;
  }

  protected place(drag: Drag, slot: Node) {
    this.pairNode[slot.index] = drag.node;
    drag.glideTo(slot.position, SETTLE_SECONDS, () => {
      drag.node.index = 0;
      this.judgeDrive(drag.node);
      const isFull = this.placed.length === this.containerRootNode.children.length;
      if (isFull && this.takesMoves()) this.onSlack();
    });
  }

  private get placed() {
    return this.pairNode.filter(gear => !!gear);
  }

  private slotsUnder(gear: Node) {
    return this.containerRootNode.children.filter(slot => this.isIntersects(bodyOf(gear), slot));
  }

  private slotFor(gear: Node) {
    const free = this.slotsUnder(gear).filter(slot => !this.pairNode[slot.index]);
    return free.find(slot => this.isCanPlace(slot.child(0)!, bodyOf(gear)));
  }

  private jam(gear: Node) {
    const [slot] = this.slotsUnder(gear).sort((a, b) => point.distance(a, gear) - point.distance(b, gear));
    if (slot) this.onJam(gear, !!this.pairNode[slot.index]);
  }

  /** Whether a slot's placeholder, grown to the size of a body, stays clear of all other bodies. */
  private isCanPlace(placeholder: Node, { width, height }: Node) {
    const others = [this.drivingGearNode, ...this.placed, this.drivenGearNode];
    Object.assign(placeholder, { width, height });
    const isClear = !others.some(other => this.isIntersects(bodyOf(other), placeholder));
    Object.assign(placeholder, { width: 0, height: 0 });
    return isClear;
  }

  /** Lets a gear take up the motion of the first turning gear that it meshes with, and pass it on. */
  private judgeDrive(gear: Node) {
    const driver = [this.drivingGearNode, ...this.placed].find(
      other => this.turning.has(other) && this.isIntersects(other, gear),
    );
    if (!driver || this.turning.has(gear)) return;
    this.whirlGear(gear, this.turning.get(driver) ? 0 : 1);
    if (gear === this.drivenGearNode) return this.finish();
    const slot = this.pairNode.indexOf(gear);
    for (const next of [this.pairNode[slot - 1], this.pairNode[slot + 1], this.drivenGearNode]) {
      if (next) this.judgeDrive(next);
    }
  }

  private whirlGear(gear: Node, direction: Direction) {
    this.turning.set(gear, direction);
    tween(wheelOf(gear)).forever(turn => turn.by(SECONDS_PER_TURN, { angle: direction ? 360 : -360 }));
  }

  private stopGear(gear: Node) {
    this.turning.delete(gear);
    wheelOf(gear).stopTweens();
  }

  private stopNextGear(slot: number) {
    for (const gear of this.pairNode.slice(slot)) if (gear) this.stopGear(gear);
  }

  private finish() {
    this.gameState = 1;
    tellWin(this);
    this.onRun();
    for (const gear of [this.drivingGearNode, this.drivenGearNode]) tween(gear).to(FADE_SECONDS, { opacity: 0 });
    tween(this.gearRootNode)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => this.gameRight());
  }
}
