import { animatedHint } from '#hints';
import { muddy, washingMachines } from './launderette';

export default animatedHint({ y: 120, scale: 1.05 }, washingMachines(), async hand => {
  await hand.tap('water');
  muddy(hand.get('water'));
  await hand.tick({ x: -30, y: -100 });
});
