import { audio, box, clamp, type Node, point, pop, sound, tween } from '#engine';
import { listen, squash, vantu_collision, vantu_kel_TouchDragger } from '#gestures';
import { Front } from '../../../frame/layers';

/** The side of a square of the case's lining. */
export const CELL = 112;
/** Things are so much smaller than their squares, so that neighbours don't touch. */
export const CLEARANCE = 10;

/** Carries a thing that is to be packed. Let go over the case, it slips into line with the lining's squares. */
export class Luggage extends vantu_kel_TouchDragger {
  /** The child with the collider. */
  item!: Node;

  override onLoad() {
    super.onLoad();
    const layer = this.node.zIndex;
    listen(this, this.node, {
      start: () => {
        if (!this.canMove) return;
        this.node.stopTweens();
        this.node.zIndex = Front.Held;
        // let go on a thing of the same size, it would vanish under that one
        this.node.index = Number.POSITIVE_INFINITY;
      },
      lift: () => {
        this.node.zIndex = layer;
        if (this.canMove) this.putDown();
      },
    });
  }

  /** The pouch turns red with its item. */
  override lateUpdate() {
    this.node.color = this.item.color;
  }

  /** The case may be full while the finger is still down. */
  override stopMove() {
    super.stopMove();
    if (this.isMoving) this.putDown();
  }

  private putDown() {
    const { node, item } = this;
    const checker = item.get(vantu_collision)!;
    const area = checker.rootNode.plainBox('parent');
    // a flick can jump the rim between two frames, in either direction, without any contact
    if (!box.holds(area, node.position)) return void (item.bs = item.bs && 'y');
    const snapped = (at: number, size: number, from: number, room: number) => {
      const span = size + CLEARANCE;
      return from + span / 2 + clamp(Math.round((at - span / 2 - from) / CELL) * CELL, 0, room - span);
    };
    const x = snapped(node.x, node.width, area.x, area.width);
    const y = snapped(node.y, node.height, area.y, area.height);
    if (point.distance(node, { x, y }) > 0) audio.effect(sound('cloth-flop'));
    tween(node)
      .to(0.1, { x, y }, pop)
      .call(() => {
        checker.settle();
        // small enough for the widest thing to stay clear of its neighbours
        squash(node, 0.04);
      });
  }
}
