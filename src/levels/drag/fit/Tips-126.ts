/*
 * A demonstration hand drags one sneaker to its partner, after which stars burst over them and
 * both are switched off.
 */
import { burst } from '#engine';
import { animatedHint } from '#hints';
import { laundry, suds } from './laundry';

export default animatedHint({ y: -245, scale: 1.1 }, [suds, ...laundry], async hand => {
  await hand.drag('left sneaker', 'right sneaker', 'left sneaker');
  const pair = [hand.get('left sneaker'), hand.get('right sneaker')] as const;
  burst(pair[1].parent!, 'stars', pair[1].position);
  for (const each of pair) each.active = false;
  await hand.tick('right sneaker');
});
