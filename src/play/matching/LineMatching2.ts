import { Drawing, Layout, type Node, smooth, tween } from '#engine';
import type { Edge } from '../polygons/polyline';
import { drawDots } from './guide';
import { type Chain, cardOf, Matching } from './Matching';

const MIDDLE = 1;
const GAP_OF_THREE = 91;

const columnOf = (item: Node) => Number(item.parent!.name);
const areAdjacent = (a: Node, b: Node) => Math.abs(columnOf(a) - columnOf(b)) === 1;
const usesColumnOf = (chain: Chain, item: Node) => chain.some(each => each.parent === item.parent);
/** An outer item completes a link that lacks its column. */
const lacks = (chain: Chain, item: Node) =>
  chain.length === 2 && columnOf(item) !== MIDDLE && !usesColumnOf(chain, item);
/** An item's key: its column's digit, then its own name. */
const keyOf = (item: Node) => item.parent!.name + item.name;

/** Two or three columns "0", "1", "2", linked into chains through all of them. Items of one name belong together. */
export class LineMatching2 extends Matching {
  dottedLineNode?: Node;
  /** The chain that is being drawn. */
  private currentLineData: Chain = [];

  protected get columns() {
    return this.subjectRootNode.children;
  }

  protected get dottedLine() {
    return this.dottedLineNode;
  }

  override onLoad() {
    if (this.currentColAmounts === 3) this.subjectRootNode.get(Layout)!.gapY = GAP_OF_THREE;
    super.onLoad();
  }

  getNodeByName(key: string) {
    return this.subjectRootNode.child(key.slice(0, 1))!.child(key.slice(1))!;
  }

  compare(a: string, b: string) {
    return a === b ? 0 : a < b ? -1 : 1;
  }

  /** While a chain lacks an outer row, dots lead from it to the pins there, which beckon: a touch on one completes it. */
  protected override updateLineView() {
    super.updateLineView();
    const ways: Edge[][] = [];
    for (const item of this.columns.flatMap(column => column.children)) {
      const pin = cardOf(item).child('pin')!;
      pin.stopTweens();
      pin.scale = 1;
      const chain = this.currentMatchingData.flat().includes(item) ? undefined : this.chainLacking(item);
      if (!chain) continue;
      ways.push(this.edgesOf([chain.find(each => columnOf(each) === MIDDLE)!, item]));
      tween(pin).forever(beat => beat.to(0.35, { scale: 1.8 }, smooth).to(0.35, { scale: 1 }, smooth));
    }
    if (!this.dottedLineNode) return;
    this.dottedLineNode.active = true;
    drawDots(this.dottedLineNode.get(Drawing)!, ways);
  }

  /** The latest link that an outer item would complete. */
  private chainLacking(item: Node) {
    return [...this.currentMatchingData].reverse().find(chain => lacks(chain, item));
  }

  protected override nameOf(chain: Chain) {
    return chain.map(keyOf).join('-');
  }

  protected kindOf(item: Node) {
    return item.name;
  }

  protected canLink(start: Node, target: Node) {
    const line = this.currentLineData;
    return !usesColumnOf(line, target) && (line.length === 2 || areAdjacent(start, target));
  }

  protected touchStart(item: Node) {
    const waitsInVain = (chain: Chain) => chain.length === 1 && !areAdjacent(chain[0]!, item);
    this.currentMatchingData = this.currentMatchingData.filter(chain => !waitsInVain(chain));
    if (!this.joinByTap(item)) this.beginChain(item);
    this.updateLineView();
  }

  protected drawResult(_start: Node, target: Node) {
    this.extend(this.currentLineData, target);
    if (this.tempSwitch) this.currentLineStartNode = target;
    this.updateLineView();
  }

  /** An outer item completes the latest link that lacks its column; any item links with a chosen neighbour. */
  private joinByTap(item: Node) {
    const line = this.currentLineData;
    const hasChosen = line.length === 1 && areAdjacent(line[0]!, item);
    const chain = [...this.currentMatchingData].reverse().find(each => lacks(each, item) || hasChosen);
    if (chain) this.extend(lacks(chain, item) ? chain : line, item);
    return !!chain;
  }

  private extend(chain: Chain, item: Node) {
    const longer = [...chain, item];
    this.lengthen(chain, longer, item);
    this.keepDataUnique(longer);
    this.adjustDataOrder();
    this.tempSwitch = longer.length < this.currentColAmounts;
    this.currentLineData = this.tempSwitch ? longer : [];
  }

  /** Puts every chain of three in the order of the columns. */
  private adjustDataOrder() {
    const sorted = (chain: Chain) =>
      chain
        .map(keyOf)
        .sort(this.compare)
        .map(key => this.getNodeByName(key));
    this.currentMatchingData = this.currentMatchingData.map(chain => (chain.length === 3 ? sorted(chain) : chain));
  }

  /** Takes the item out of its chain: the end of a full chain leaves the other two linked, all else dissolves it. */
  private beginChain(item: Node) {
    const chains = this.currentMatchingData;
    const place = chains.findIndex(chain => chain.includes(item));
    const former = chains[place];
    this.currentLineData = [item];
    if (former && (former.length < 3 || former[MIDDLE] === item)) chains[place] = this.currentLineData;
    else {
      if (former) chains[place] = former.filter(each => each !== item);
      chains.push(this.currentLineData);
    }
  }
}
