import { Component, type Node, type Point, point, type Touch } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { listen } from '../gestures/listening';
import type { Daub } from '../wipe/Daub';
import { levelAbove } from './contract';

/**
 * Moves the current tool with a finger that lands beside it, so that the finger doesn't hide the work. The children
 * "left", "right", "top" and "bottom" mark how far the tool may go.
 */
export class ToolTouchMove extends Component {
  daub?: Daub;
  item?: Node;
  private items: Node[] = [];

  override start() {
    listen(this, this.node, { start: () => this.touchStart(), move: touch => this.touchMove(touch) });
    this.node.touchesGoThrough = true;
    LogUtils.log('设置可以穿透');
  }

  initAllNode(nodes: Node[]) {
    this.items = nodes;
  }

  private touchStart() {
    const level = levelAbove(this.node);
    level.startTouch?.();
    this.daub = level.daubs[level.gameStep];
  }

  private touchMove(touch: Touch) {
    if (touch.fingers.length > 1) return;
    const { daubs, items, gameStep } = levelAbove(this.node);
    this.daub = daubs[gameStep];
    this.item = this.items.find(tool => tool.active && tool.opacity === 255) ?? this.item;
    const { daub, item } = this;
    if (!daub || !item) return;
    const to = this.withinFrame(item, touch.delta);
    // A tool that is flying off, or belongs to another stage, must not wipe the next layer.
    if (item === items[gameStep]) this.wipeAlong(daub, item, to);
    else item.position = to;
  }

  /** Each axis is judged alone, so that the tool slides along an edge. */
  private withinFrame(tool: Node, delta: Point): Point {
    const marker = (name: string) => this.node.child(name)!.toWorld();
    const wanted = point.add(tool.position, delta);
    const { x, y } = tool.parent!.toWorld(wanted);
    return {
      x: marker('left').x < x && x < marker('right').x ? wanted.x : tool.x,
      y: marker('bottom').y < y && y < marker('top').y ? wanted.y : tool.y,
    };
  }

  /** Goes in steps no longer than the brush, so that a quick stroke leaves no gaps. */
  private wipeAlong(daub: Daub, tool: Node, to: Point) {
    const from = tool.position;
    const steps = Math.max(1, Math.ceil(point.distance(from, to) / daub.raduis));
    for (let i = 1; i <= steps && !daub.isFinish; i++) {
      tool.position = point.between(from, to, i / steps);
      const { x, y } = tool.toSpaceOf(daub.node.parent!);
      daub.daubCircle({ x: Math.floor(x), y: Math.floor(y) });
    }
    daub.checkCollision(tool.toWorld());
  }

  // ---- fixed names; the game itself never calls them

  getWorldPos() {}
}
