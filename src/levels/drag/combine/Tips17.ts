/*
 * Demonstrates the answer: the basket is freed from the pilot, dragged under the balloon, and only
 * then does the take-off start.
 */
import { animatedHint } from '#hints';
import { airfield, HANGING, takeOff, takeOffHat } from './airfield';

export default animatedHint({ y: -35, scale: 0.8 }, airfield().scene, async hand => {
  takeOffHat(hand.get('basket'), hand.get('pilot'));
  await hand.drag('basket', HANGING, 'basket');
  takeOff(hand.get('balloon'), hand.get('basket'), hand.get('pilot'));
  await hand.tick({ x: 250, y: 100 });
  await hand.wait(0.8);
});
