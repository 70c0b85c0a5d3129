import { Component, DESIGN, type Node, OverlapBox, type OverlapShape, randomInt } from '#engine';

interface Fall {
  /** The catcher. */
  parent: Node;
  /** The top of the stack. */
  lastNode: Node;
  index: number;
  landed: () => void;
  dropped: () => void;
}

/** Makes its node sway down from the top of the screen until it meets the stack or the floor. */
export class FallingPiece extends Component {
  /** Px a frame. */
  speedNum = 4;
  private initData!: Fall;
  private isStart = true;
  private isCrash = false;
  /** The x values that it sways to, and which of them is next. */
  private actionArray: number[] = [];
  private startNum = 0;

  init(data: Fall) {
    const { node } = this;
    const reach = Math.floor((DESIGN.width - node.width) / 2);
    const anyX = () => randomInt(-reach, reach);
    this.initData = data;
    Object.assign(node, { index: data.index, x: anyX(), y: DESIGN.height / 2 });
    node.get(OverlapBox)!.enabled = true;
    this.actionArray = Array.from({ length: randomInt(10, 15) }, anyX);
  }

  override update(seconds: number) {
    if (!this.isStart) return;
    const { node } = this;
    [node.x, this.startNum] = this.sway(node.x, this.startNum);
    node.y -= 60 * seconds * this.speedNum;
  }

  /** Where the piece will be when it has fallen to a height. */
  xAt(y: number) {
    let [x, aim] = [this.node.x, this.startNum];
    for (let height = this.node.y; height > y; height -= this.speedNum) [x, aim] = this.sway(x, aim);
    return x;
  }

  /** One frame of the sway: the new x, and the index of the next aim. */
  private sway(x: number, aim: number): [x: number, aim: number] {
    const to = this.actionArray[aim]!;
    const next = x + (to - x) / 10;
    return [next, Math.abs(to - next) <= 1 ? (aim + 1) % this.actionArray.length : aim];
  }

  onCollisionStay(other: OverlapShape) {
    if (this.isCrash) return;
    const { parent, lastNode, landed, dropped } = this.initData;
    this.isCrash = true;
    this.isStart = false;
    if (other.node.name === 'bottomNode') return dropped();
    const position = parent.fromWorld(this.node.toWorld());
    Object.assign(parent.addChild(this.node), { position, scale: 1 });
    lastNode.get(OverlapBox)!.enabled = false;
    landed();
    this.destroy();
  }
}
