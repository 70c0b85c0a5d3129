import { copy, type Node, random, randomInt } from '#engine';
import { levelAbove } from './contract';
import { dragTool } from './dragTool';
import { TouchingTool } from './TouchingTool';

const BUBBLE_SIZE = 70;

/** A soap that leaves a bubble wherever it touches the face and no bubble is yet. */
export class CreateBubble extends TouchingTool {
  /** The soap; its first child is its working part. */
  toolNode!: Node;
  bubbleRootNode!: Node;
  /** Each bubble is a copy of this one. */
  bubbleItemNode!: Node;
  /** Where foam can be made. */
  rootCheckNode!: Node;
  readonly maxBubbleAmount: number = 20;
  isOver = false;

  override start() {
    dragTool(this, this.toolNode, () => this.isOver);
  }

  override update() {
    if (this.canFoam()) this.addBubble();
    if (this.bubbleRootNode.children.length < this.maxBubbleAmount) return;
    this.isOver = true;
    levelAbove(this.node).bubbleOver();
  }

  /** Hides the bubbles that a node touches. They keep counting. */
  breakBubble(node: Node) {
    for (const bubble of this.bubbleRootNode.children) if (this.isIntersects(bubble, node)) bubble.active = false;
  }

  /** A number between two bounds: a whole one, or one with so many decimals. Without bounds, from 0 up to 1. */
  randomNum(a?: number, b?: number, decimals?: number) {
    if (a === undefined || b === undefined) return random();
    const [low, high] = [Math.min(a, b), Math.max(a, b)];
    return decimals === undefined ? randomInt(low, high) : Number((low + random() * (high - low)).toFixed(decimals));
  }

  private canFoam() {
    const touches = (other: Node) => this.isIntersects(this.toolNode.child(0)!, other);
    return !this.isOver && touches(this.rootCheckNode) && !this.bubbleRootNode.children.some(touches);
  }

  private addBubble() {
    const foam = this.bubbleRootNode;
    const size = Math.round(BUBBLE_SIZE * this.randomNum(0.7, 1.5, 1));
    const place = { ...this.toolNode.toSpaceOf(foam), width: size, height: size, active: true };
    foam.addChild(Object.assign(copy(this.bubbleItemNode), place));
    levelAbove(this.node).singleBubble(foam.children.length / this.maxBubbleAmount);
  }
}
