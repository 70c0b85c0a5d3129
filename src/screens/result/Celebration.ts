import { audio, Component, type Node, needs, type Picture, type Sound, Sprite, tween } from '#engine';
import { throwConfetti } from '../parts/confetti';
import { popIn } from '../parts/popIn';
import { winnerOf } from './winner';

/** Seconds until the confetti flies. */
const BANG = 0.5;

/** Brings in whoever has won the level, or else a trophy, with everything around, and throws confetti. */
export class Celebration extends Component {
  trophy = needs(Sprite);
  /** The trophy's picture after a win and after a skip. */
  prizes!: Record<'won' | 'skipped', Picture>;
  /** What shows only after a win. */
  party!: Node[];
  confetti!: Node;
  /** What pops in, and after how many seconds. */
  entrances: [thing: Node, delay: number][] = [];

  begin(fanfare: Sound, isSkipped: boolean) {
    const { confetti, prizes } = this;
    const trophy = this.trophy.node;
    trophy.parent!.child('winner')?.destroy();
    const winner = isSkipped ? null : winnerOf(trophy.height);
    this.trophy.picture = isSkipped ? prizes.skipped : prizes.won;
    trophy.active = !winner;
    if (winner) trophy.parent!.addChild(winner);
    for (const [thing, delay] of this.entrances) popIn(thing, delay);
    for (const thing of this.party) thing.active = !isSkipped;
    confetti.stopTweens();
    if (isSkipped) return;
    tween(confetti)
      .wait(BANG)
      .call(() => {
        throwConfetti(confetti);
        audio.effect(fanfare);
      });
  }
}
