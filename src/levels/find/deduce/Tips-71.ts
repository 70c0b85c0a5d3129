/*
 * Acts out the solution: a tap at `BELLY` pulls the pillow away, and a second later one spot is
 * tapped and then ticked.
 */
import { animatedHint } from '#hints';
import { Friend } from '#puppet';
import { BELLY, bubbles, imgPillow, pullPillow, waitingRoom } from './waitingRoom';

export default animatedHint({ y: -5, scale: 0.94 }, [...waitingRoom, imgPillow, ...bubbles], async hand => {
  await hand.tap(BELLY);
  hand.get('bubble 2').active = false;
  pullPillow(hand.get('pillow'), hand.get('corner'), hand.get('pretender').get(Friend)!);
  await hand.wait(1);
  await hand.tap({ x: 0, y: 40 });
  await hand.tick({ x: 0, y: 40 });
});
