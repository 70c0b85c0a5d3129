import { Klotski } from '#blocks';
import { audio, burst, Component, type Node, needs, type Picture, quintOut, Sprite, sound, tween } from '#engine';
import { WrapperLevel } from '#level';
import { Friend } from '#puppet';

/** The face of a piece on the board. */
export class PieceFace extends Component {
  head = needs(Sprite);
  resting!: Picture;
  held!: Picture;
  /** Once the mouse has gone. */
  last!: Picture;
}

/** The script of the sliding-block boards. The mouse leaves on the right and rolls in below, where somebody waits. */
export class vantu_kel_level_133 extends WrapperLevel<Klotski> {
  waiting = needs(Friend);
  /** The mouse on its skateboard, beyond the window until the win. */
  rider!: Node;
  protected readonly mechanic = Klotski;

  override onLoad() {
    super.onLoad();
    this.puzzle.onHold = (piece, isHeld) => {
      if (!this.takesMoves()) return;
      const face = piece.get(PieceFace)!;
      face.head.picture = isHeld ? face.held : face.resting;
      if (isHeld) tween(face.head.node).to(0.08, { scale: 1.15 }).to(0.15, { scale: 1 });
    };
  }

  protected override solved() {
    for (const face of this.node.getAll(PieceFace)) face.head.picture = face.last;
    // a wide window still shows the piece in its corridor
    tween(this.puzzle.touchNode.child('M')!).to(0.15, { opacity: 0 });
    audio.effect(sound('meow'));
    tween(this.rider)
      .show()
      .to(0.8, { x: 130 }, quintOut)
      .call(() => burst(this.node, 'hearts', { x: 0, y: -320 }));
  }

  protected override celebrate() {
    this.waiting.feel('love').act('clap');
  }
}
