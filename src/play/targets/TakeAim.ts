import { Component, type Node, type Point, point, tween } from '#engine';

/** The aim's angles that hit, both included, whatever its swing is. */
export const HIT_ANGLES = { from: 89, to: 122 };
export const SWING: [from: number, to: number] = [70, 142];
export const FLIGHT = { hit: 400, miss: 1200, seconds: 0.4 };
const SECONDS_PER_SWING = 1;
/** The projectile's angle is so much less than the aim's. */
export const ITEM_TURN = 90;

/** Swings a node between two angles, each with `offset` added, until its tweens are stopped. */
export function swingAim(node: Node, [from, to] = SWING, offset = 0) {
  node.stopTweens();
  node.angle = from + offset;
  tween(node).forever(round =>
    round.to(SECONDS_PER_SWING, { angle: to + offset }).to(SECONDS_PER_SWING, { angle: from + offset }),
  );
}

/** An aim that swings to and fro, and one shot that flies where it points. */
export class TakeAim extends Component {
  /** The projectile; at angle 0 it points left. */
  item!: Node;
  aimNode!: Node;
  /** The aim swings between these two angles. */
  range = SWING;
  /** False hides the projectile, for a level that throws one of its own. */
  showItem = true;
  /** True from a shot until the next `init`. */
  isShoot = false;
  onGreenRangeCallBack = () => {};
  onRedRangeCallBack = (_direction: Point) => {};
  private arrowStartPos: Point = { x: 0, y: 0 };

  /** True while a shot would hit. */
  get isOnTarget() {
    return this.aimNode.angle >= HIT_ANGLES.from && this.aimNode.angle <= HIT_ANGLES.to;
  }

  override onLoad() {
    this.arrowStartPos = this.item.position;
    this.init();
  }

  /** Gets ready for a shot. */
  init() {
    this.isShoot = false;
    this.aimNode.active = true;
    swingAim(this.aimNode, this.range);
    this.item.active = this.showItem;
    if (!this.showItem) return;
    this.item.position = this.arrowStartPos;
    swingAim(this.item, this.range, -ITEM_TURN);
  }

  /** Fires once for each `init`. The hook of the hit or the miss is called at once, as the projectile sets off. */
  shoot() {
    if (this.isShoot) return;
    const { aimNode, item, isOnTarget } = this;
    this.isShoot = true;
    aimNode.stopTweens();
    aimNode.active = false;
    item.stopTweens();
    item.active = this.showItem;
    item.angle = aimNode.angle - ITEM_TURN + this.node.angle;
    const direction = point.turned({ x: -1, y: 0 }, item.angle);
    if (this.showItem) {
      const flight = tween(item).to(FLIGHT.seconds, point.times(direction, isOnTarget ? FLIGHT.hit : FLIGHT.miss));
      if (!isOnTarget) flight.call(() => this.init());
    }
    if (isOnTarget) return this.onGreenRangeCallBack();
    const isMirrored = this.node.parent!.scaleX < 0;
    this.onRedRangeCallBack({ x: isMirrored ? -direction.x : direction.x, y: direction.y });
  }
}
