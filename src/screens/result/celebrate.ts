import { audio, type Node, pics, type Sound, Sprite, tween } from '#engine';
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

/** Seconds after which things appear, one after the other. */
const ENTRANCES = { imgPrizePlace: 0.2, imgPopper: 0.4, imgPopper2: 0.45, btnGood: 0.45, btnBad: 0.55 };
const BANG = 0.5;

export function celebrate(dict: Record<string, Node>, level: number, fanfare: Sound) {
  dict.imgPrize!.get(Sprite)!.picture = PRIZES[level % PRIZES.length]!;
  for (const [name, delay] of Object.entries(ENTRANCES)) popIn(dict[name]!, delay);
  const confetti = dict.confetti!;
  confetti.stopTweens();
  tween(confetti)
    .wait(BANG)
    .call(() => {
      throwConfetti(confetti);
      audio.effect(fanfare);
    });
}
