// ---- fixed names; the game itself never uses them

import { Component, type Node } from '#engine';

/** Shows one of the line pieces that are its node's children. */
export class DrawOneLine extends Component {
  lineList?: Node[];
  curNode: Node | null = null;

  override onLoad() {
    this.lineList = [...this.node.children];
  }

  setType(index: number) {
    for (const [i, piece] of this.lineList!.entries()) piece.active = i === index;
    this.curNode = this.lineList![index]?.child('sp') ?? null;
  }
}
