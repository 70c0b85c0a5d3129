import { Klotski } from '#blocks';
import {
  audio,
  burst,
  Component,
  type Node,
  needs,
  type Picture,
  type Point,
  quintOut,
  Sprite,
  sound,
  tween,
} from '#engine';
import { playFinale } from '#finale';
import { WrapperLevel } from '#level';
import { Friend } from '#puppet';
import { speakUp } from '#scenery';

/** The face of a piece on the board. */
export class PieceFace extends Component {
  head = needs(Sprite);
  resting!: Picture;
  held!: Picture;
  /** Once the mouse has gone. */
  last!: Picture;
}

/** The script of the sliding-block boards. The mouse leaves on the right and rolls back in where somebody waits. */
export class vantu_kel_level_133 extends WrapperLevel<Klotski> {
  waiting = needs(Friend);
  /** The mouse on its skateboard, beyond the window until the win. */
  rider!: Node;
  /** Where the rider stops. */
  landing!: Point;
  protected readonly mechanic = Klotski;

  override onLoad() {
    super.onLoad();
    this.puzzle.onHold = (piece, isHeld) => {
      if (!this.takesMoves()) return;
      const face = piece.get(PieceFace)!;
      face.head.picture = isHeld ? face.held : face.resting;
      const aside = this.node.child(`${piece.name} says`);
      if (aside && !isHeld) speakUp(aside, 1.5);
      if (isHeld) tween(face.head.node).to(0.08, { scale: 1.15 }).to(0.15, { scale: 1 });
    };
  }

  protected override solved() {
    for (const face of this.node.getAll(PieceFace)) face.head.picture = face.last;
    // a wide window still shows the piece in its corridor
    tween(this.puzzle.touchNode.child('M')!).to(0.15, { opacity: 0 });
    audio.effect(sound('meow'));
    playFinale(this.node);
    tween(this.rider)
      .show()
      .to(0.8, this.landing, quintOut)
      .call(() => burst(this.node, 'hearts', { x: 0, y: this.landing.y + 140 }));
  }

  protected override celebrate() {
    this.waiting.feel('love').act('clap');
  }
}
