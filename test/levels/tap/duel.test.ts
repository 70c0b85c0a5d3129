/*
 * Plays two duel levels by their IDs, one with boxers and one with five bouts of rock, paper and
 * scissors. The table compares the marks of whole rounds, while the separate tests read positions
 * and hands from the nodes.
 */
import { expect, test } from 'vitest';
import { wrong as getKnockedOut } from '../../../src/levels/tap/duel/vantu_kel_level574';
import { drag, hold, repeat, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const crownTheBull = drag('crown', { to: 'right zone' });

// In the last row the crown is moved while the knockout is still running. The same moves then lead
// to a second wrong mark, so the crown's new place can't have counted.
testOutcomes([
  ['574', 'a punch out of reach', [crownTheBull, tap('punch')], 'nothing'],
  ['574', 'a punch from the closest stand', [crownTheBull, hold('left', 2), tap('punch')], 'won'],
  ['574', 'punching on while knocked out', [hold('right', 0.6), repeat(5, tap('punch'), wait(0.2))], 'wrong'],
  [
    '574',
    'a crown moved during the knockout is forgotten',
    [getKnockedOut.flat(), swipe('crown', { to: 'right zone' }), wait(2), ...getKnockedOut],
    'wrong, wrong',
  ],
]);

test('574: fighters who stand too close cannot walk apart', async () => {
  const level = await openLevel('574');
  await level.play(hold('right', 2), hold('left', 1));
  // The gap must be exactly 176 even after a full second of walking the other way.
  expect(level.get('big fighter').x - level.get('small fighter').x).toBe(176);
});

test('-376: only the second of five bouts is lost, whatever is picked', async () => {
  const level = await openLevel('-376');
  const picks = ['paper', 'scissors', 'rock', 'scissors', 'paper'];
  const hand = (who: string) => ['rock', 'scissors', 'paper'].find((_, i) => level.get(`${who} hand ${i}`).active);
  const bouts: string[] = [];
  await level.play(wait(1));
  for (const pick of picks) {
    // Checked before each bout, so a win that comes before the fifth would fail here.
    expect(level.isWon).toBe(false);
    // The second tap tries to replace the pick while the bout is under way.
    await level.play(tap(pick), tap('rock'), wait(3.3));
    bouts.push(`${hand('bear')} ${hand('penguin')}`);
    await level.play(wait(2));
  }
  expect(bouts).toEqual(['paper rock', 'scissors rock', 'rock scissors', 'scissors paper', 'paper rock']);
  expect(await level.within(2, () => level.isWon)).toBe(true);
  const given = ['coat', 'boots', 'hat'].map(name => level.get(name));
  // A thing that is not live yields false instead of a number, so one comparison checks both that
  // it is there and that it has come to x = 0.
  expect(given.map(({ isLive, x }) => isLive && Math.round(x))).toEqual([0, 0, 0]);
});
