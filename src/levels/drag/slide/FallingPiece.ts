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

  update(seconds: number) {
    if (!this.isStart) return;
    const { node, actionArray } = this;
    const aim = actionArray[this.startNum]!;
    node.x += (aim - node.x) / 10;
    if (Math.abs(aim - node.x) <= 1) this.startNum = (this.startNum + 1) % actionArray.length;
    node.y -= 60 * seconds * this.speedNum;
  }

  onCollisionStay(other: OverlapShape) {
    if (this.isCrash) return;
    const { parent, lastNode, landed, dropped } = this.initData;
    this.isCrash = true;
    this.isStart = false;
    if (other.node.name === 'bottomNode') return dropped();
    const position = parent.fromWorld(this.node.toWorld());
    Object.assign(parent.add(this.node), { position, scale: 1 });
    lastNode.get(OverlapBox)!.enabled = false;
    landed();
    this.destroy();
  }
}
