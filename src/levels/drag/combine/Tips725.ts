/*
 * Demonstrates the answer: the sunglasses are dragged to the panda's eyes and shrunk to their worn
 * size before the finale starts.
 */
import { animatedHint } from '#hints';
import { cake, EYES, party, spectacles, sunglasses, trinkets, turnCool, WORN } from './pandaParty';

export default animatedHint(
  { y: -50, scale: 0.82 },
  [...party, cake(), spectacles, ...trinkets, sunglasses],
  async hand => {
    await hand.drag('sunglasses', EYES, 'sunglasses');
    hand.get('sunglasses').scale = WORN;
    turnCool(hand.get('panda'), hand.get('spectacles'), hand.get('sunglasses'));
    await hand.tick({ x: 260, y: 60 });
  },
);
