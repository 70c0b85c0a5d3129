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

  /** The item that was tapped and waits for its partner. */
  private get chosen() {
    return this.currentMatchingData.find(chain => chain.length === 1)?.[0];
  }

  protected touchStart(item: Node) {
    // the finger may be about to draw a line from here
    if (this.chosen && this.canLink(this.chosen, item)) return;
    const links = this.currentMatchingData.filter(chain => chain.length > 1 && !chain.includes(item));
    this.currentMatchingData = [...links, [item]];
    this.updateLineView();
  }

  protected override tapped(item: Node) {
    if (this.chosen && this.canLink(this.chosen, item)) this.drawResult(this.chosen, item);
  }

  protected drawResult(start: Node, target: Node) {
    const link = [start, target];
    this.currentMatchingData = this.currentMatchingData.filter(chain => chain.length > 1);
    this.lengthen([start], link, target);
    this.keepDataUnique(link);
    this.tempSwitch = false;
    this.updateLineView();
  }
}
