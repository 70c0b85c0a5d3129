import type { Node } from '#engine';
import { Matching } from './Matching';

/** Two columns, linked in pairs by a drag or by two taps. Items "s2" and "o2" belong together. */
export class LineMatching extends Matching {
  optionRootNode!: Node;
  /** The dotted line of the guide. */
  xuxianNode?: Node;

  protected get columns() {
    return [this.subjectRootNode, this.optionRootNode];
  }

  protected get dottedLine() {
    return this.xuxianNode;
  }

  protected kindOf(item: Node) {
    return item.name.slice(1);
  }

  protected canLink(start: Node, target: Node) {
    return start.parent !== target.parent;
  }

  protected touchStart(item: Node) {
    const chosen = this.currentMatchingData.find(chain => chain.length === 1)?.[0];
    if (chosen && this.canLink(chosen, item)) return this.drawResult(chosen, item);
    const links = this.currentMatchingData.filter(chain => chain.length > 1 && !chain.includes(item));
    this.currentMatchingData = [...links, [item]];
    this.updateLineView();
  }

  protected drawResult(start: Node, target: Node) {
    const link = [start, target];
    this.lengthen([start], link, target);
    this.keepDataUnique(link);
    this.tempSwitch = false;
    this.updateLineView();
  }
}
