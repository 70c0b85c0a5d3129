import { audio, Component, type Node, needs, pics, type Sound, Sprite, tween } from '#engine';
import { throwConfetti } from '../parts/confetti';
import { popIn } from '../parts/popIn';

/** The prize pictures, taken in turn by level number. */
const PRIZES = pics(
  'trophy',
  'glowing-star',
  '1st-place-medal',
  'crown',
  'rainbow',
  'gem-stone',
  'rocket',
  'sunflower',
);

/** Seconds until the confetti flies. */
const BANG = 0.5;

/** Brings a prize in, with everything around it, and throws confetti. */
export class Celebration extends Component {
  prize = needs(Sprite);
  confetti!: Node;
  /** What pops in, and after how many seconds. */
  entrances: [thing: Node, delay: number][] = [];

  begin(level: number, fanfare: Sound) {
    const { prize, confetti } = this;
    prize.picture = PRIZES[level % PRIZES.length]!;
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
