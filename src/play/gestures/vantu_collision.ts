import { audio, bus, Component, type Node, type OverlapShape, type Sound } from '#engine';
import { boxesMeet, liesIn } from './space';

declare module '../../engine/tree/node' {
  interface Node {
    /** "y" while a piece touches another one, "n" once it has come free wholly inside its area. */
    bs?: 'y' | 'n';
  }
}

const colours = { touching: '#ff7a70', free: '#ffffff' } as const;

/** Tints the whole figure when the piece is its head or its body. */
function tintPartner({ name, parent }: Node, state: keyof typeof colours) {
  if (name !== 'o1' && name !== 'o2') return;
  for (const part of parent?.children.slice(1, 3) ?? []) part.color = colours[state];
}

/** Watches a piece that is to lie in an area without touching another one. Needs the overlap detection. */
export class vantu_collision extends Component {
  rootNode!: Node;
  vantu_kel_jump?: Sound;

  onCollisionEnter() {
    this.node.bs = 'y';
    audio.effect(this.vantu_kel_jump);
  }

  onCollisionStay(other: OverlapShape) {
    if (!boxesMeet(this.rootNode, this.node)) return;
    this.node.color = colours.touching;
    this.node.bs = 'y';
    tintPartner(other.node, 'touching');
  }

  onCollisionExit(other: OverlapShape) {
    this.node.color = colours.free;
    tintPartner(other.node, 'free');
    this.settle(this.node);
    if (other.node.belongsTo === 'toy') this.settle(other.node);
  }

  /** Counts a piece as free if it lies in the area; a contact that goes on undoes that in the next frame. */
  settle(piece = this.node) {
    if (!liesIn(piece, this.rootNode)) return;
    piece.bs = 'n';
    bus.emit('gameRightAnim');
  }
}
