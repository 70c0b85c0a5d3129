import { audio, Component, type Node, type Sound, tween } from '#engine';
import { throwConfetti } from '../parts/confetti';
import { popIn } from '../parts/popIn';
import { winnerOf } from './winner';

/** Seconds until the confetti flies. */
const BANG = 0.5;

/** Brings in whoever has won the level, or else a trophy, with everything around, and throws confetti. */
export class Celebration extends Component {
  trophy!: Node;
  confetti!: Node;
  /** What pops in, and after how many seconds. */
  entrances: [thing: Node, delay: number][] = [];

  begin(fanfare: Sound) {
    const { trophy, confetti } = this;
    trophy.parent!.child('winner')?.destroy();
    const winner = winnerOf(trophy.height);
    trophy.active = !winner;
    if (winner) trophy.parent!.addChild(winner);
    for (const [thing, delay] of this.entrances) popIn(thing, delay);
    confetti.stopTweens();
    tween(confetti)
      .wait(BANG)
      .call(() => {
        throwConfetti(confetti);
        audio.effect(fanfare);
      });
  }
}
