import { audio, Component, type Node, type Point, pick, point, type Sound, type Touch, tween } from '#engine';
import { listen } from '../gestures/listening';

/** At this y the target is down in its hole, where the mask hides it. */
const HIDDEN_Y = -126;
/** How far an eye moves towards the target. */
const GLANCE = 5;

/** A target that hops between holes, by itself or when the level asks, while eyes follow it. */
export class WhackAMole extends Component {
  eyes: Node[] = [];
  /** Its first child is the target. It shares its parent's origin with the holes. */
  itemMask!: Node;
  holes!: Node[];
  isAutoChange = false;
  autoChangeInterval = 0.8;
  changeHoleSound?: Sound;
  /** While true, the target answers touches and may hop by itself. */
  isGame = true;
  holeIndex = 0;
  lastHoleIndex = 0;
  /** The holes that the target may not hop into; the level fills it. */
  ruleOut: Record<number, boolean> = {};
  onTouchItemStartCallBack = (_touch: Touch) => {};
  onTouchItemEndCallBack = (_touch: Touch) => {};
  private eyesOriginPos: Point[] = [];
  /** Seconds since the last hop. */
  private counter = 0;
  /** The target's y when it stands out of its hole. */
  private itemY = 0;

  private get item() {
    return this.itemMask.child(0)!;
  }

  /** The holes that the next hop may choose. */
  get indexPool() {
    return [...this.holes.keys()].filter(hole => hole !== this.holeIndex && !this.ruleOut[hole]);
  }

  // The places are read on load, so that a level may order a hop in its own start step.
  override onLoad() {
    this.eyesOriginPos = this.eyes.map(eye => eye.position);
    this.itemY = this.item.y;
  }

  override start() {
    this.item.touchesGoThrough = true;
    listen(this, this.item, {
      start: touch => this.isGame && this.onTouchItemStartCallBack(touch),
      lift: touch => this.isGame && this.onTouchItemEndCallBack(touch),
    });
    this.turnEyes();
  }

  override update(seconds: number) {
    if (!this.isAutoChange) return;
    this.counter += seconds;
    if (this.counter > this.autoChangeInterval && this.isGame) this.showItemRand();
  }

  showItem(hole: number) {
    const { item } = this;
    this.lastHoleIndex = this.holeIndex;
    this.holeIndex = hole;
    this.itemMask.x = this.holes[hole]!.x;
    item.stopTweens();
    item.y = HIDDEN_Y;
    tween(item).to(0.1, { y: this.itemY });
    audio.effect(this.changeHoleSound);
    this.turnEyes();
  }

  /** Hops into another free hole; without one the target stays. */
  showItemRand() {
    this.counter = 0;
    const { indexPool } = this;
    if (indexPool.length) this.showItem(pick(indexPool));
  }

  private turnEyes() {
    for (const [i, eye] of this.eyes.entries()) {
      const origin = this.eyesOriginPos[i]!;
      const way = point.unit(point.sub(this.itemMask.toWorld(), eye.parent!.toWorld(origin)));
      eye.stopTweens();
      tween(eye).to(0.2, point.add(origin, point.times(way, GLANCE)));
    }
  }
}
