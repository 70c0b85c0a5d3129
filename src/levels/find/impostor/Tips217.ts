/*
 * Plays a hint in which a hand taps the tiger, the mask comes off and a tick follows.
 */
import { animatedHint } from '#hints';
import { catCanteen, TIGER_SEAT, unmaskTiger } from './catCanteen';

export default animatedHint({ y: -40, scale: 0.8 }, catCanteen(), async hand => {
  await hand.tap('tiger');
  unmaskTiger(hand.get('guests'));
  await hand.tick({ x: TIGER_SEAT.x + 110, y: TIGER_SEAT.y - 120 });
});
