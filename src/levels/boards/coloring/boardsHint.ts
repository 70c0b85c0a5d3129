import { Component, type Node, type NodeSpec, point } from '#engine';
import { animatedHint } from '#hints';
import type { Way } from './canvas';

/** Keeps its node on another one, whatever carries either of them. */
class StaysOn extends Component {
  other!: Node;

  override onLoad() {
    this.lateUpdate();
  }

  override lateUpdate() {
    this.node.position = this.node.parent!.fromWorld(this.other.toWorld());
  }
}

/** A hand lays the boards of a `scene` on its picture, one after the other. */
export const boardsHint = (scene: readonly NodeSpec[], ways: readonly Way[]) =>
  animatedHint({ y: -32, scale: 0.78 }, scene, async hand => {
    const pieces = ways.map((way, i) => ({ ...way, board: hand.get(`board ${i}`), pane: hand.get(`pane ${i}`) }));
    // in a level the puzzle does this
    for (const { board, pane } of pieces) {
      board.child('coloured picture')!.addComponent(StaysOn, { other: hand.get('area') });
      pane.addComponent(StaysOn, { other: board });
    }
    for (const { board, pane, grip, to } of pieces) {
      board.zIndex = pane.zIndex = 1;
      await hand.drag(point.add(board.position, grip), to, board.name);
    }
    await hand.tick('right mark');
  });
