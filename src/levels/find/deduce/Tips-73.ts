/*
 * Acts out the solution: a tap on the clock swings its minute hand, and the cook changes only once
 * that turn ends.
 */
import { tween } from '#engine';
import { animatedHint } from '#hints';
import { Friend } from '#puppet';
import { ballroom, bubbles } from './ballroom';

export default animatedHint({ y: 160, scale: 1.1 }, [...ballroom, ...bubbles], async hand => {
  await hand.wait(2.5);
  await hand.tap('clock');
  await tween(hand.get('minute hand')).to(0.5, { angle: -90 }).done();
  hand.get('cook').get(Friend)!.wear({ wears: 'baker' });
  await hand.tick({ x: 135, y: 330 });
});
