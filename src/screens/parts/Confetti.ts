import { type Color, Component, Node, random, Shape } from '../../engine';
import { coral, leaf, sun } from '../../play/look';

const COLORS: Color[] = [coral, leaf, sun, '#4DB8F0', '#C58BF2', '#FF9FC0'];
const FALL = 1500;
/** Paper is light: so much of its speed the air takes in a second. */
const AIR = 1.6;
/** Seconds. */
const LIFE = 2.6;
const FADE = 0.5;

interface Paper {
  node: Node;
  speed: { x: number; y: number };
  /** Degrees a second. */
  spin: number;
  /** How fast it turns over, and where in that it began. */
  flip: number;
  phase: number;
}

const between = (low: number, high: number) => low + random() * (high - low);

/** Throws paper up from both ends of its node's width. */
export class Confetti extends Component {
  /** Papers from each end. */
  count = 32;
  private papers: Paper[] = [];
  private age = 0;

  throw() {
    this.age = 0;
    this.node.opacity = 255;
    for (const paper of this.papers) paper.node.destroy();
    this.papers = [-1, 1].flatMap(side => Array.from({ length: this.count }, (_, i) => this.paper(side, i)));
  }

  private paper(side: number, i: number): Paper {
    const node = this.node.add(new Node('_paper'));
    const x = (side * this.node.width) / 2;
    Object.assign(node, { x, width: between(14, 22), height: between(20, 34), angle: between(0, 360) });
    node.attach(Shape, { fill: COLORS[i % COLORS.length], radius: i % 3 ? 4 : 10 });
    return {
      node,
      // most fly inwards, over the card
      speed: { x: -side * between(-260, 720), y: between(500, 1500) },
      spin: between(-260, 260),
      flip: between(5, 12),
      phase: between(0, 6),
    };
  }

  update(seconds: number) {
    if (!this.papers.length) return;
    this.age += seconds;
    const kept = 1 - AIR * seconds;
    for (const { node, speed, spin, flip, phase } of this.papers) {
      speed.x *= kept;
      speed.y = speed.y * kept - FALL * seconds;
      node.moveBy({ x: speed.x * seconds, y: speed.y * seconds });
      node.angle += spin * seconds;
      node.scaleY = Math.cos(this.age * flip + phase);
    }
    this.node.opacity = 255 * Math.min(1, Math.max(0, (LIFE - this.age) / FADE));
    if (this.age < LIFE) return;
    for (const { node } of this.papers.splice(0)) node.destroy();
  }
}
