import { backOut, Component, type Node, type Picture, type Place, part, smooth, tween } from '#engine';
import type { ActionWord } from '../puppet/actions';
import { Friend } from '../puppet/Friend';
import type { Mood } from '../puppet/moods';

/** Something that its node does when the level is solved. */
export abstract class Finale extends Component {
  abstract play(): void;
}

/** Plays every finale in a level's scene. */
export function playFinale(root: Node) {
  for (const finale of root.getAll(Finale)) finale.play();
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

class Relocation extends Finale {
  to!: Place;
  seconds = 0;

  play() {
    tween(this.node).to(this.seconds, this.to, smooth);
  }
}

class StepForward extends Finale {
  past!: string;

  play() {
    this.node.index = this.node.parent!.child(this.past)!.index;
  }
}

/** Glides to a place in its parent. */
export const movesAtEnd = (to: Place, seconds = 0.4) => part(Relocation, { to, seconds });

/** Comes in front of a sibling that hid it. */
export const stepsInFrontOf = (past: string) => part(StepForward, { past });

/** For a `friend`: how the figure takes the solution. */
export const endsUp = (feels: Mood, does: ActionWord = 'stand', holds?: Picture) =>
  part(Reaction, { feels, does, holds });

/** For a node that waits at scale 0. */
export const appearsAtEnd = () => part(Resizing, { scale: 1 });
export const vanishesAtEnd = () => part(Resizing, { scale: 0 });

/** For a whole backdrop that waits at opacity 0: growing, it would show its edges. */
export const dawnsAtEnd = () => movesAtEnd({ opacity: 255 }, 0.3);
