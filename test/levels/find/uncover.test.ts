/*
 * Pulls covers aside: a cloth wins only beyond a distance between 99 and 101 px, and a slipper
 * takes a tap once the pillow over it has been dragged and has faded.
 */
import { expect, test } from 'vitest';
import { drag, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const pull = (name: string, x: number, y = 0) => drag(name, { by: [x, y] });

testOutcomes([
  ['-222', 'the cloth 99 px away', [pull('cloth', 99)], 'nothing'],
  ['-222', 'the cloth 101 px away', [pull('cloth', 101)], 'won'],
]);

test('-1104: the slipper can be tapped where the pillow has faded', async () => {
  const level = await openLevel('-1104');
  await level.play(drag('pillow', { by: [110, 0] }), wait(0.4), tap('slipper'), wait(1.2));
  expect(level.wins).toEqual(['game_success1']);
});
