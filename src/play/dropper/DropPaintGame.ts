import {
  bus,
  type Color,
  Component,
  clamp,
  copy,
  instantiate,
  type Node,
  NodePool,
  needsAll,
  type OverlapShape,
  onReset,
  overlap,
  Particles,
  type Point,
  type Prefab,
  Skeleton,
  type Touch,
  time,
  tween,
} from '#engine';
import { listen } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';
import { outlinesOn } from './DropPaintMask';
import { DropPaintNeedle } from './DropPaintNeedle';

/** The tag of the area where a tap is wrong; every other tag is the index of a region. */
export const WRONG_AREA = 999;
/** What a region without paint holds. */
export const EMPTY = -1;
/** Where the pipette's tip rests until the first tap. */
export const NEEDLE_REST = { x: -298, y: -295 };
const CAPACITY = 3;
const EFFECTS = { pooled: 60, delay: 0.1, seconds: 1.5 };
/** Between these heights the pipette tips over, in degrees, so that its glass stays below the title. */
const LEAN = { from: 60, to: 340, least: 14, most: 84 };

/** A painting whose regions have swapped their colours, and a pipette that carries the colours back. */
export class DropPaintGame extends Component {
  static readonly effNodePool = new NodePool();

  needlePrefab!: Prefab;
  /** One sparkle of the success effect. */
  pFinishEff!: Prefab;
  /** The paint of each region, under the node that holds the region's outline. */
  waters = needsAll(Skeleton);
  /** The outline of each region, which the success effect copies. */
  frames: Node[] = [];
  /** What lights each region up while letting go would take it. */
  lights: Node[] = [];

  /** A tap was refused. */
  onPaintWrong = (_touch: Touch) => {};
  onPaintWin = () => {};
  /** A region has just received its own colour. */
  onShowEffect = () => {};
  /** Every tap, before any test. */
  onTouchCallBack = () => {};
  /** Every accepted move. */
  onPaint = () => {};

  /** The colour index that each region holds; region i is right with colour i. */
  fillTable: number[] = [];
  /** The colour indices in the pipette; the last is dropped next. */
  fillStack: number[] = [];
  /** The region of the tap that is being handled. */
  currTag = -1;
  /** True while a move is being shown. */
  isDropping = false;
  /** True while a tap waits for an overlap report. */
  isClick = false;
  isResult = false;
  private needle!: DropPaintNeedle;
  private colorList: readonly Color[] = [];
  private currEventTouch!: Touch;
  private tapFrame = -1;
  /** True while the pipette hangs on the finger. */
  private isHeld = false;
  /** The tag that a tap would get now: that of the first overlap reported in this frame. */
  private under: number | null = null;
  private lastPhyState = false;
  private lentEffects = 0;

  get isFull() {
    return this.fillStack.length >= CAPACITY;
  }

  override onLoad() {
    this.lastPhyState = overlap.on;
    overlap.on = true;
    const pipette = instantiate(this.needlePrefab);
    pipette.position = NEEDLE_REST;
    this.needle = this.node.addChild(pipette).get(DropPaintNeedle)!;
    this.needle.onCollisionEnter = ({ tag }) => void (this.under ??= tag);
    this.needle.onCollisionStay = (other, self) => {
      this.under ??= other.tag;
      this.onNeedleCollisionStay(other, self);
    };
    this.needle.onCollisionExit = (other, self) => this.onNeedleCollisionExit(other, self);
    if (!DropPaintGame.effNodePool.size) this.stockPool(EFFECTS.pooled);
  }

  override start() {
    const follow = (touch: Touch) => this.follow(touch);
    listen(this, this.node, {
      start: follow,
      move: follow,
      end: touch => this.tap(touch),
      lift: () => void (this.isHeld = false),
    });
  }

  override lateUpdate() {
    const isOpen = this.isHeld && !this.isDropping && !this.isResult;
    for (const [region, light] of this.lights.entries()) {
      light.active = isOpen && region === this.under && this.takes(region);
    }
    this.under = null;
  }

  override onDestroy() {
    overlap.on = this.lastPhyState;
    // Sparkles that are still showing are destroyed with the level.
    this.stockPool(this.lentEffects);
  }

  init(startOrder: readonly number[], colorList: readonly Color[]) {
    this.colorList = colorList;
    for (const region of this.waters.keys()) this.fill(region, startOrder[region]!);
  }

  onNeedleCollisionStay(other: OverlapShape, _self: OverlapShape) {
    // In the frame of the tap only the regions that the pipette lay over before can report a stay.
    if (!this.isClick || time.frame === this.tapFrame) return;
    this.isClick = false;
    if (other.tag === WRONG_AREA) return this.onPaintWrong(this.currEventTouch);
    this.currTag = other.tag;
    this.move(other.tag, this.currEventTouch);
  }

  onNeedleCollisionExit(_other: OverlapShape, _self: OverlapShape) {
    this.currTag = -1;
  }

  showFrameEffect(region: number) {
    const frame = this.frames[region];
    if (frame) {
      const ghost = frame.parent!.addChild(copy(frame));
      ghost.zIndex = this.needle.node.zIndex - 1;
      tween(ghost)
        .to(0.5, { y: ghost.y + 50, opacity: 0 })
        .call(() => ghost.destroy());
    }
    const holder = this.waters[region]!.node.parent!;
    for (const corner of outlinesOn(holder).flat()) this.sparkleAt(holder.toSpaceOf(this.node, corner));
  }

  getEffNode() {
    return DropPaintGame.effNodePool.take() ?? instantiate(this.pFinishEff);
  }

  private stockPool(count: number) {
    for (let i = 0; i < count; i++) DropPaintGame.effNodePool.put(instantiate(this.pFinishEff));
  }

  private sparkleAt(at: Point) {
    const sparkle = this.getEffNode();
    sparkle.position = at;
    this.node.addChild(sparkle);
    for (const child of sparkle.children) child.get(Particles)?.restart();
    this.lentEffects++;
    this.after(EFFECTS.seconds, () => {
      this.lentEffects--;
      DropPaintGame.effNodePool.put(sparkle);
    });
  }

  private follow(touch: Touch) {
    if (this.isResult) return;
    // a tap over nothing must not take what the pipette is led over later
    if (time.frame > this.tapFrame + 1) this.isClick = false;
    this.isHeld = true;
    placeInWorld(this.needle.node, touch.point);
    this.leanNeedle();
  }

  private tap(touch: Touch) {
    this.onTouchCallBack();
    if (this.isResult || this.isDropping) return;
    this.follow(touch);
    this.isClick = true;
    this.currEventTouch = touch;
    this.tapFrame = time.frame;
    bus.emit('click-sound');
  }

  private colorIn(region: number) {
    return this.fillTable[region] ?? EMPTY;
  }

  private takes(region: number) {
    return this.colorIn(region) === EMPTY ? this.fillStack.length > 0 : !this.isFull;
  }

  private leanNeedle() {
    const { node } = this.needle;
    const tip = node.toSpaceOf(this.node.parent!);
    const share = clamp((tip.y - LEAN.from) / (LEAN.to - LEAN.from), 0, 1);
    const towardsMiddle = tip.x > 0 ? 1 : -1;
    node.stopTweens();
    tween(node).to(0.1, { angle: towardsMiddle * (LEAN.least + share * (LEAN.most - LEAN.least)) });
  }

  private move(region: number, touch: Touch) {
    const held = this.colorIn(region);
    if (!this.takes(region)) return this.onPaintWrong(touch);

    this.isDropping = true;
    if (held === EMPTY) this.drop(region);
    else this.suckUp(region, held);
    this.onPaint();
    this.needle.showNeedleAnim();
    const water = this.waters[region]!;
    placeInWorld(water.node, touch.point);
    water.onEnd = () => {
      this.isDropping = false;
    };
    if (this.fillTable[region] === region) this.after(EFFECTS.delay, () => this.celebrate(region));
    if (this.colorList.every((_, color) => this.fillTable[color] === color)) this.win();
  }

  private drop(region: number) {
    this.waters[region]!.play('a', 1);
    this.needle.popBlock();
    this.fill(region, this.fillStack.pop()!);
  }

  private suckUp(region: number, color: number) {
    this.waters[region]!.play('b', 1);
    this.fillStack.push(color);
    this.needle.addBlock({ tag: region, color: this.colorList[color]! });
    this.fillTable[region] = EMPTY;
  }

  private fill(region: number, color: number) {
    this.fillTable[region] = color;
    this.waters[region]!.node.color = this.colorList[color]!;
  }

  private celebrate(region: number) {
    this.showFrameEffect(region);
    this.onShowEffect();
  }

  private win() {
    this.isResult = true;
    this.onPaintWin();
    tween(this.needle.node).to(0.3, { opacity: 0 });
  }
}

onReset(() => DropPaintGame.effNodePool.clear());
