import { animatedHint } from '#hints';
import { muddy, washingLines } from './washingLine';

export default animatedHint({ y: 120, scale: 1.15 }, washingLines(), async hand => {
  await hand.tap('water');
  muddy(hand.get('water'));
  await hand.tick({ x: -30, y: -100 });
});
