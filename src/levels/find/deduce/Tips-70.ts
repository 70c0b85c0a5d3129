/*
 * Acts out the solution: a tap opens the booklet, and a second later the hand taps one spot and
 * ticks another.
 */
import { animatedHint } from '#hints';
import { booklet, closeUp, husband, openBooklet, rival, road, table, wife } from './marriage';

export default animatedHint(
  { y: -90, scale: 0.95 },
  [road, husband(), wife, rival, table, booklet(), closeUp],
  async hand => {
    await hand.tap('booklet');
    openBooklet(hand.get('booklet'), hand.get('licence'));
    await hand.wait(1);
    await hand.tap({ x: -245, y: -60 });
    await hand.tick({ x: -245, y: 110 });
  },
);
