import {
  Asset,
  backOut,
  Component,
  instantiate,
  Mask,
  type Node,
  type NodeSpec,
  node,
  type Point,
  Prefab,
  part,
  picture,
  point,
  shape,
  smooth,
  tween,
} from '#engine';
import { FINGERTIP } from '../scenery/guideHand';
import { cream, ink } from '../scenery/palette';

/** The part of a scene that fits into the hint popup. */
const VIEW = { width: 860, height: 720 };
const REACH_SECONDS = 0.6;
const DRAG_SECONDS = 0.8;
/** How long the last picture stays before the hint starts over. */
const REST_SECONDS = 1.6;

/** A node's name, or a point in the level's coordinates. */
type Spot = string | Point;
type Script = (hand: HintHand) => Promise<void>;

/** The hand that acts out a hint on one copy of its scene. */
export class HintHand {
  private readonly hand: Node;

  constructor(private readonly scene: Node) {
    const place = { x: 330, y: -330, width: 150, height: 170, opacity: 0, zIndex: 2, ...FINGERTIP };
    this.hand = scene.addChild(instantiate(picture('hand', 'hand', place)));
  }

  get(name: string): Node {
    for (const each of this.scene.all()) if (each.name === name) return each;
    throw new Error(`the hint has no node "${name}"`);
  }

  wait(seconds: number) {
    return tween(this.hand).wait(seconds).done();
  }

  async tap(spot: Spot) {
    await this.press(spot);
    await this.lift();
  }

  /** `carries` names a node that moves along; without one this is a swipe. */
  async drag(from: Spot, to: Spot, carries?: string) {
    await this.press(from);
    const way = point.sub(this.pointOf(to), this.hand.position);
    if (carries) tween(this.get(carries)).by(DRAG_SECONDS, way, smooth);
    await tween(this.hand).by(DRAG_SECONDS, way, smooth).done();
    await this.lift();
  }

  /** The hand leaves and the right mark shows. */
  tick(at: Spot) {
    const place = { ...this.pointOf(at), width: 170, height: 170, scale: 0, zIndex: 1 };
    const mark = this.scene.addChild(instantiate(picture('tick', 'mark-right', place)));
    tween(this.hand).to(0.3, { opacity: 0 });
    return tween(mark).to(0.3, { scale: 1 }, backOut).done();
  }

  private press(spot: Spot) {
    const reach = { ...this.pointOf(spot), opacity: 255 };
    return tween(this.hand).to(REACH_SECONDS, reach, smooth).to(0.15, { scale: 0.8 }).done();
  }

  private lift() {
    return tween(this.hand).to(0.15, { scale: 1 }).done();
  }

  private pointOf(spot: Spot): Point {
    return typeof spot === 'string' ? this.scene.fromWorld(this.get(spot).toWorld()) : spot;
  }
}

/** An asset, so that the scene's builder hands the script over as it is. */
class Demonstration extends Asset {
  constructor(
    readonly scene: NodeSpec,
    readonly script: Script,
  ) {
    super();
  }
}

/** Every round gets a fresh copy of the scene, so a script never has to undo anything. */
class HintLoop extends Component {
  demonstration!: Demonstration;

  override start() {
    void this.playRound();
  }

  private async playRound() {
    this.node.destroyChildren();
    const hand = new HintHand(this.node.addChild(instantiate(this.demonstration.scene)));
    await this.demonstration.script(hand);
    this.after(REST_SECONDS, () => void this.playRound());
  }
}

/**
 * The default export of a file `Tips` + level ID: a hand shows the solution on `things`, again and again. They have the
 * level's coordinates but no script and no buttons. The view is 860 × 720 px around the height `y`, at `scale`.
 */
export function animatedHint({ y = 0, scale = 1 }, things: readonly NodeSpec[], script: Script): Prefab {
  const demonstration = new Demonstration(node('scene', { y: -y * scale, scale }, ...things), script);
  return new Prefab(
    node(
      'hint',
      {},
      shape('paper', VIEW, { fill: cream }),
      node('view', VIEW, part(Mask), part(HintLoop, { demonstration })),
      shape('frame', { width: VIEW.width + 20, height: VIEW.height + 20 }, { line: ink, lineWidth: 12, radius: 24 }),
    ),
  );
}
