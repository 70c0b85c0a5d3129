import { backOut, Component, type Picture, part, pic, tween } from '#engine';
import { type ActionWord, Friend, type Mood } from '#puppet';

/** Something that its node does when the case is solved. */
export abstract class Finale extends Component {
  abstract play(): void;
}

class Reaction extends Finale {
  feels!: Mood;
  does: ActionWord = 'stand';
  holds?: Picture;

  play() {
    const figure = this.node.get(Friend)!;
    figure.poseHands(null).feel(this.feels).act(this.does);
    if (this.holds) figure.hold(this.holds);
  }
}

class Resizing extends Finale {
  scale = 1;

  play() {
    tween(this.node).to(0.3, { scale: this.scale }, this.scale ? backOut : undefined);
  }
}

/** For a `friend`: how the figure takes the solution. */
export const endsUp = (feels: Mood, does: ActionWord = 'stand', holds?: string) =>
  part(Reaction, { feels, does, holds: holds ? pic(holds) : undefined });

/** For a node that waits at scale 0. */
export const appearsAtEnd = () => part(Resizing, { scale: 1 });
export const vanishesAtEnd = () => part(Resizing, { scale: 0 });
