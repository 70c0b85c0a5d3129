import { box, type Node, type Point } from '#engine';
import { ColorCover } from './ColorCover';

/** Colour cover with free, rectangular boards: what lies in the box of a follow item is covered. */
export class Coloring extends ColorCover {
  colorBoardNode!: Node[];
  followNode!: Node[];

  boards() {
    return this.colorBoardNode;
  }

  followers() {
    return this.followNode;
  }

  protected coverOf(board: Node) {
    const area = this.followerOf(board).worldBox();
    return (at: Point) => box.holds(area, at);
  }
}
