/*
 * The hand taps the apple, which is unmasked inside its ring, and ticks it.
 */
import { animatedHint } from '#hints';
import { appleRing, crate, unmask } from './tomatoCrate';

export default animatedHint({ y: -175, scale: 1.12 }, [crate, appleRing()], async hand => {
  await hand.tap('apple');
  unmask(hand.get('apple'), hand.get('ring'));
  await hand.tick({ x: 240, y: -360 });
});
