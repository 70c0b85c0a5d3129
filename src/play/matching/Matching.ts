import {
  audio,
  backOut,
  box,
  Drawing,
  instantiate,
  Layout,
  type Node,
  NodePool,
  needs,
  type Point,
  type Prefab,
  point,
  type Sound,
  shuffle,
  smooth,
  type Touch,
  tween,
} from '#engine';
import { Pen } from '../drawing/Pen';
import { listen, listenToOne } from '../gestures/listening';
import type { Edge } from '../polygons/polyline';
import { coral, white } from '../scenery/palette';
import { drawCord } from './cord';
import { showGuide } from './guide';

/** Items that are joined, in order; a single one is chosen and waits for its partner. */
export type Chain = readonly Node[];

export const SHUFFLE_SECONDS = 0.35;

/**
 * What both kinds of line matching share: columns of items that are shuffled, linked and judged.
 *
 * A passing finger is caught by an item's own box. Its child "card" shows it and is larger: it takes the presses, and
 * letting go on it links too. In the card, "mark" shows while the item is chosen or linked, and lines end at a "pin".
 */
export abstract class Matching extends Pen {
  subjectRootNode!: Node;
  resultRootNode!: Node;
  /** One line: a node with a `Drawing`. */
  resultPrefab!: Prefab;
  /** The rubber band. */
  graphics = needs(Drawing);
  /** A hand that shows the first link until the player touches an item. */
  fingerNode?: Node;
  matchSound?: Sound;
  clickSound?: Sound;
  /** 1 blocks every touch, 2 blocks presses and moves. */
  gameState = 0;
  gameRight = () => {};
  gameError = () => {};
  /** Called for every item in a wrong chain, just before `gameError`. */
  onMismatch = (_item: Node, _chain: Chain) => {};
  /** Called for every item in a right chain of a wrong answer. */
  onMatch = (_item: Node) => {};
  /** Called when a line is let go beside every item that it could link. */
  onMiss = () => {};
  /** The chains, in the order in which they were made. */
  protected currentMatchingData: Chain[] = [];
  /** The item that the rubber band starts from. */
  protected currentLineStartNode: Node | null = null;
  /** True while the rubber band follows the finger. */
  protected tempSwitch = true;
  /** The pool of the spare lines. */
  protected readonly poolName = 'result';
  private readonly pools = new Map<string, NodePool>();
  private readonly lines = new Map<Chain, Node>();

  protected abstract get columns(): readonly Node[];
  protected abstract get dottedLine(): Node | undefined;
  /** What the items that belong together have in common. */
  protected abstract kindOf(item: Node): string;
  protected abstract touchStart(item: Node): void;
  /** Whether the rubber band may end on an item. */
  protected abstract canLink(start: Node, target: Node): boolean;
  /** An item was pressed and let go without a link. */
  protected tapped(_item: Node) {}
  protected abstract drawResult(start: Node, target: Node): void;

  protected get currentColAmounts() {
    return this.columns.length;
  }

  private get items() {
    return this.columns.flatMap(column => column.children);
  }

  /** The right answer, ordered by kind. */
  get answer(): Chain[] {
    const kinds = this.columns[0]!.children.map(item => this.kindOf(item)).sort();
    return kinds.map(kind => this.items.filter(item => this.kindOf(item) === kind));
  }

  override onLoad() {
    for (const item of this.items) {
      listen(this, cardOf(item), { start: () => this.gameState !== 1 && audio.effect(this.clickSound) });
      listenToOne(this, cardOf(item), {
        start: () => this.press(item),
        move: touch => this.touchMove(touch),
        lift: touch => this.touchEnd(touch),
      });
    }
    this.initRandomOrder();
    if (!this.fingerNode || !this.dottedLine) return;
    const way = this.answer[0]!.map(item => item.toSpaceOf(this.node));
    showGuide(this.fingerNode, this.dottedLine, way);
  }

  override onDestroy() {
    for (const pool of this.pools.values()) pool.clear();
  }

  /** Clears every link and deals the items anew; their cards slide to the new places. */
  restart() {
    const before = new Map(this.items.map(item => [item, item.position]));
    this.initRandomOrder();
    for (const [item, was] of before) {
      cardOf(item).position = point.sub(was, item.position);
      tween(cardOf(item)).to(SHUFFLE_SECONDS, { x: 0, y: 0 }, smooth);
    }
    this.currentMatchingData = [];
    this.updateLineView();
  }

  isContains(node: Node, at: Point) {
    return box.holds(node.plainBox(), at);
  }

  /** Never deals the answer straight across. */
  private initRandomOrder() {
    do for (const column of this.columns) for (const item of this.randomOrder(column)) item.index = 0;
    while (this.answer.every(chain => chain.every(item => item.index === chain[0]!.index)));
    for (const layout of this.node.getAll(Layout)) layout.apply();
  }

  private randomOrder(column: Node) {
    return shuffle(column.children);
  }

  private press(item: Node) {
    if (this.gameState !== 0) return;
    for (const guide of [this.fingerNode, this.dottedLine]) if (guide) guide.active = false;
    this.tempSwitch = true;
    this.currentLineStartNode = item;
    bounce(item, 0.92);
    this.touchStart(item);
  }

  private touchMove(touch: Touch) {
    const start = this.currentLineStartNode;
    if (this.gameState !== 0 || !this.tempSwitch || !start) return;
    const finger = this.node.fromWorld(touch.point);
    drawCord(this.graphics, 'pulled', [[this.pinTowards(start, finger), finger]]);
    this.linkAt(item => this.isContains(item, touch.point));
  }

  private touchEnd(touch: Touch) {
    if (this.gameState === 1) return;
    this.linkAt(item => this.isContains(cardOf(item), touch.point));
    const start = this.currentLineStartNode;
    if (start && this.tempSwitch) {
      if (this.isContains(cardOf(start), touch.point)) this.tapped(start);
      else this.onMiss();
    }
    this.currentLineStartNode = null;
    this.graphics.clear();
    const chains = this.currentMatchingData;
    if (chains.length !== this.answer.length || chains.some(chain => chain.length < this.currentColAmounts)) return;
    const wrong = chains.filter(chain => chain.some(item => this.kindOf(item) !== this.kindOf(chain[0]!)));
    this.tipRedLine(wrong);
    if (wrong.length) this.gameError();
    else this.gameRight();
  }

  private linkAt(isUnderFinger: (item: Node) => boolean) {
    const start = this.currentLineStartNode;
    if (!start || !this.tempSwitch) return;
    const target = this.items.find(item => this.canLink(start, item) && isUnderFinger(item));
    if (!target) return;
    this.graphics.clear();
    this.drawResult(start, target);
  }

  /** Puts a longer chain in the place of a shorter one, with the sound and a bounce of the newly linked item. */
  protected lengthen(chain: Chain, longer: Chain, target: Node) {
    const place = this.currentMatchingData.indexOf(chain);
    if (place < 0) this.currentMatchingData.push(longer);
    else this.currentMatchingData[place] = longer;
    audio.effect(this.matchSound);
    bounce(target, 1.18);
  }

  /** Removes every other chain that shares an item with this one. */
  protected keepDataUnique(kept: Chain) {
    const isRival = (chain: Chain) => chain !== kept && chain.some(item => kept.includes(item));
    this.currentMatchingData = this.currentMatchingData.filter(chain => !isRival(chain));
  }

  protected updateLineView() {
    this.putObjAll();
    this.hideAllSprite();
    for (const item of this.currentMatchingData.flat()) markOf(item).active = true;
    for (const chain of this.currentMatchingData.filter(each => each.length > 1)) {
      const line = this.resultRootNode.addChild(this.getObj(this.poolName, this.resultPrefab));
      line.name = this.nameOf(chain);
      this.lines.set(chain, line);
      drawCord(line.get(Drawing)!, 'linked', this.edgesOf(chain));
    }
  }

  /** The name of a chain's line. */
  protected nameOf(chain: Chain) {
    return chain.map(item => item.name).join('');
  }

  private hideAllSprite() {
    for (const item of this.items) Object.assign(markOf(item), { active: false, color: white });
  }

  private putObjAll() {
    for (const line of this.lines.values()) this.putObj(this.poolName, line);
    this.lines.clear();
  }

  getObj(name: string, prefab: Prefab) {
    return this.pools.get(name)?.take() ?? instantiate(prefab);
  }

  putObj(name: string, node: Node) {
    if (!this.pools.has(name)) this.pools.set(name, new NodePool());
    this.pools.get(name)!.put(node);
  }

  /** Colours the lines by the verdict. */
  private tipRedLine(wrong: readonly Chain[]) {
    for (const [chain, line] of this.lines) {
      const isWrong = wrong.includes(chain);
      drawCord(line.get(Drawing)!, isWrong ? 'wrong' : 'right', this.edgesOf(chain));
      if (!isWrong) {
        if (wrong.length) for (const item of chain) this.onMatch(item);
        continue;
      }
      for (const item of chain) {
        markOf(item).color = coral;
        this.onMismatch(item, chain);
      }
    }
  }

  protected edgesOf(chain: Chain): Edge[] {
    const end = (item: Node, other: Node) => this.pinTowards(item, other.toSpaceOf(this.node));
    return chain.slice(1).map((item, i) => [end(chain[i]!, item), end(item, chain[i]!)]);
  }

  /** The pin of an item that is nearest to a point, both in the level's space. */
  private pinTowards(item: Node, goal: Point) {
    const pins = cardOf(item).children.filter(child => child.name === 'pin');
    const places = pins.map(pin => item.toSpaceOf(this.node, pin.position));
    return places.sort((a, b) => point.distance(a, goal) - point.distance(b, goal))[0]!;
  }
}

export const cardOf = (item: Node) => item.child('card')!;
const markOf = (item: Node) => cardOf(item).child('mark')!;

function bounce(item: Node, scale: number) {
  tween(cardOf(item)).to(0.06, { scale }).to(0.25, { scale: 1 }, backOut);
}
