/*
 * Drops one thing exactly on another and checks that the dropped one is the first to take a touch
 * there. Each level of the table is opened by its ID, played up to the point where both things lie
 * free, and then given a single jump.
 */
import { expect, test } from 'vitest';
import { takersAt } from '../../src/engine';
import { drag, lift, type Moves, press, slide, wait } from '../../src/play/solving';
import { openLevel } from './openLevel';

// below a thing of the same size it would be gone
test.each<[id: string, upper: string, lower: string, first?: Moves]>([
  ['-25', 'toilet 1', 'phone'],
  ['-62', 'tiles/7', 'tiles/4'],
  ['-99', 'goods/giraffe', 'goods/duck'],
  ['-120', 'thing 5', 'thing 6', [drag('thing 6', { to: 'inside' }), wait(0.3)]],
  ['-154', 'goods/b', 'goods/d'],
  ['-160', '1', '3'],
  ['-213', 'sponge', 'wax'],
  ['-442', 'cat', 'bear'],
])('%s: %s lies on %s when it is let go there', async (id, upper, lower, first = []) => {
  const level = await openLevel(id);
  await level.play(...first);
  const thing = level.get(upper);
  // The target is read after the first moves, since they may carry the lower thing elsewhere, as
  // with thing 6.
  const at = level.get(lower).toWorld();
  // Press, move and lift fall into one frame, so the drop lands on the very point that is checked.
  await level.jump(thing.toWorld(), at);
  await level.wait(0.5);
  expect(takersAt(at)[0]?.name).toBe(thing.name);
});

test('-62: also when a second finger keeps the drop from counting', async () => {
  const level = await openLevel('-62');
  const at = level.get('tiles/4').toWorld();
  // Finger 2 is already down when finger 1 lets go, and leaves after it.
  await level.play(press('tiles/7'), slide(1, 'tiles/4'), press([-340, 100], 2), lift(), lift(2));
  expect(takersAt(at)[0]?.name).toBe('7');
});
