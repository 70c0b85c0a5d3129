/*
 * Checks that a dealt card dragged out and back is not judged, and that odd cards turn back
 * together when a third one joins them.
 */
import { expect, test } from 'vitest';
import { drag, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

testOutcomes([
  [
    '-145',
    'a card let go in the middle returns',
    [wait(1), drag('dealt card', { by: [100, 0] }), drag('dealt card', { by: [-100, 0] })],
    'nothing',
  ],
]);

test('-138: a third odd card turns all three back, and a found pair is not among the three', async () => {
  const level = await openLevel('-138');
  // Waits 1.2 s after each tap, so that the next card is not tapped in the middle of a turn.
  const turn = (...cards: number[]) => level.play(...cards.flatMap(i => [tap(`card ${i}`), wait(1.2)]));
  const faceUp = () =>
    level
      .get('cards')
      .children.filter(card => card.child(1)!.active)
      .map(card => card.name);
  await turn(0, 7, 1, 2);
  // Cards 0 and 7 are the found pair and no longer count as face up.
  expect(faceUp()).toEqual(['card 1', 'card 2']);
  await turn(3);
  expect(faceUp()).toEqual([]);
});
