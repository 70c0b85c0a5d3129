/*
 * Plays a hint in which a hand swipes down from the deeper cup, uncovers it, then taps and ticks
 * it.
 */
import { animatedHint } from '#hints';
import { buriedCups, digOut, sandcastle, shore } from './buriedCups';

export default animatedHint({ y: -125 }, [shore, sandcastle, ...buriedCups().map(({ cup }) => cup)], async hand => {
  await hand.drag('item2', { x: 145, y: -300 });
  digOut(hand.get('item2 cover'));
  await hand.wait(0.5);
  await hand.tap('item2');
  await hand.tick({ x: 170, y: -130 });
});
