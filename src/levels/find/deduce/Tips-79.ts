/*
 * Plays the tea bar hint: open the phone, put the glasses on so that the message can be read, then
 * pick the lady in the red hat.
 */
import { animatedHint } from '#hints';
import { bubbles, openPhone, putOn, teaBar } from './teaBar';

export default animatedHint({ y: 20, scale: 0.92 }, [...teaBar, ...bubbles], async hand => {
  await hand.tap('phone');
  openPhone(hand.get('phone'), hand.get('message'));
  await hand.wait(0.8);
  await hand.tap('spectacles');
  putOn(hand.get('spectacles'), hand.get('blur'), hand.get('sharp'));
  hand.get('bubble 1').active = false;
  await hand.wait(0.5);
  await hand.tap({ x: 0, y: 240 });
  await hand.tick({ x: 0, y: 240 });
  // the last words are still being typed
  await hand.wait(1);
});
