import { Component, type Node, needs, type Point, Sprite } from '#engine';
import { FloatEffect } from '../scenery/FloatEffect';

/** One piece of a jigsaw. Its node's first child gives it its size. */
export class PicturePuzzleItem extends Component {
  /** The piece's place among its siblings. */
  index = 0;
  /** On a child that the scene puts where the piece is to start. */
  sprite = needs(Sprite);
  /** Shows while the piece is loose. */
  shadow?: Node;
  /** The numbers of the pieces that it can link with. */
  linkTags: number[] = [];
  readonly linkNodeList = new Map<number, Node>();

  getIsLink(neighbour: number) {
    return this.linkNodeList.has(neighbour);
  }

  stopFloat() {
    this.sprite.node.get(FloatEffect)?.stop();
    if (this.shadow) this.shadow.active = false;
  }

  /** The pieces that links lead to, leaving out those in `visited` and adding the others to it. */
  linkedPieces(visited = new Set([this.index])): PicturePuzzleItem[] {
    return [...this.linkNodeList].flatMap(([index, node]) => {
      if (visited.has(index)) return [];
      visited.add(index);
      const piece = node.get(PicturePuzzleItem)!;
      return [piece, ...piece.linkedPieces(visited)];
    });
  }

  addLinkNodePos(shift: Point, visited: Set<number>) {
    for (const piece of this.linkedPieces(visited)) piece.node.moveBy(shift);
  }
}
