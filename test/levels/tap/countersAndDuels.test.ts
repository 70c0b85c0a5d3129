/*
 * Opens levels directly from their prefabs and counts wrong marks and wins after short scripted
 * games. The table covers counters, pulls, a finish line and duels, each with a number of marks
 * and a final verdict. Three longer tests follow for rules that the verdict can't show: the
 * distance between fighters, the path of the finish line and the course of five bouts.
 */
import { expect, test } from 'vitest';
import type { Prefab } from '../../../src/engine';
import race from '../../../src/levels/drag/slide/vantu_kel_level1246';
import blinds from '../../../src/levels/swipe/flick/vantu_kel_level-393';
import booth from '../../../src/levels/swipe/flick/vantu_kel_level1119';
import feet from '../../../src/levels/tap/answer/vantu_kel_level31';
import apples from '../../../src/levels/tap/answer/vantu_kel_level221';
import snowman from '../../../src/levels/tap/duel/vantu_kel_level-376';
import boxers, { wrong as getKnockedOut } from '../../../src/levels/tap/duel/vantu_kel_level574';
import robots from '../../../src/levels/tap/tricks/vantu_kel_level-392';
import { drag, hold, lift, type Moves, press, repeat, slide, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

const crownTheBull = drag('crown', { to: 'right zone' });
/**
 * Swipes each of the three windows twice by the same amount.
 */
const pullAll = (by: [number, number]) => [0, 0, 1, 1, 2, 2].map(i => swipe(`window ${i}`, { by }));

// The number is how many wrong marks appear in all, and the flag says whether the level is won by
// the end. Some rows stand in pairs on either side of a limit: the finish fails when dragged by
// 269 and wins by 271, and the blinds stay at pulls of 50 px but open at 51.
test.each<[string, Prefab, Moves, wrongMarks: number, wins: boolean]>([
  ['minus stops at zero', apples, [repeat(3, tap('minus')), tap('confirm')], 0, true],
  [
    'the counter is dead during the wrong mark',
    apples,
    [tap('confirm'), tap('clear'), wait(1), tap('confirm')],
    2,
    false,
  ],
  [
    'a wrong count is kept',
    feet,
    [repeat(8, tap('plus')), tap('confirm'), wait(1), tap('plus'), tap('confirm')],
    1,
    true,
  ],
  ['one long drag pulls all cloths', booth, [drag([130, 200], { by: [0, -400], speed: 300 })], 0, true],
  [
    'sideways and upward swipes pull none',
    booth,
    repeat(3, swipe('cloths', { by: [90, -60] }), wait(0.5), swipe('cloths', { by: [0, 90] }), wait(0.5)),
    0,
    false,
  ],
  ['the plinth is harmless, the magician is not', booth, [tap('plinth'), tap('sleeve')], 1, false],
  ['the finish just short of the toes', race, [drag('finish', { by: [269, 0] })], 1, false],
  ['the finish just under them', race, [drag('finish', { by: [271, 0] })], 0, true],
  ['a punch out of reach', boxers, [crownTheBull, tap('punch')], 0, false],
  ['a punch from the closest stand', boxers, [crownTheBull, hold('left', 2), tap('punch')], 0, true],
  ['punching on while knocked out', boxers, [hold('right', 0.6), repeat(5, tap('punch'), wait(0.2))], 1, false],
  [
    'a crown moved during the knockout is forgotten',
    boxers,
    [getKnockedOut.flat(), swipe('crown', { to: 'right zone' }), wait(2), ...getKnockedOut],
    2,
    false,
  ],
  ['two quick presses count once', robots, repeat(2, tap('right button')), 0, false],
  ['the left robot is sound', robots, repeat(3, tap('left button'), wait(1)), 0, false],
  ['one blind cannot win alone', blinds, repeat(6, swipe('window 0', { by: [0, -120] })), 0, false],
  ['pulls of 50 px', blinds, pullAll([0, -50]), 0, false],
  ['pulls of 51 px', blinds, pullAll([0, -51]), 0, true],
])('%s', async (_what, prefab, moves, wrongMarks, wins) => {
  const level = await openLevel(prefab);
  // Counts the marks on show at this moment, as more than one may be there at once.
  const shown = () => level.root.children.filter(node => node.name === 'wrong mark' && node.active).length;
  let [marks, before] = [0, 0];
  level.onFrame = () => {
    // Only a rise between two frames adds to the total, so a mark that stays up for many frames
    // counts once. Counts of 0, 1, 1, 0, 1 on successive frames give 2.
    marks += Math.max(0, shown() - before);
    before = shown();
  };
  // The extra four seconds let late marks and wins arrive before the totals are compared.
  await level.play(...moves, wait(4));
  expect(marks).toBe(wrongMarks);
  expect(level.isWon).toBe(wins);
});

test('fighters who stand too close cannot walk apart', async () => {
  const level = await openLevel(boxers);
  await level.play(hold('right', 2), hold('left', 1));
  expect(level.get('big fighter').x - level.get('small fighter').x).toBe(176);
});

test('the limit of the finish line acts one move late', async () => {
  const level = await openLevel(race);
  const places: number[] = [];
  // The finger goes down before the recording starts, so only the slide is recorded.
  await level.play(press([-140, -80]));
  level.onFrame = () => places.push(level.get('finish').x);
  await level.play(slide(1, [-370, -80]), lift());
  // Drops frames on which the line stood still, leaving one entry for each actual move.
  const steps = places.filter((x, i) => x !== places[i - 1]);
  // Finds the first place beyond -350 and expects the very next move to land on -350, as in -340,
  // -356, -350.
  expect(steps[steps.findIndex(x => x < -350) + 1]).toBe(-350);
});

test('only the second of five bouts is lost, whatever is picked', async () => {
  const level = await openLevel(snowman);
  const picks = ['paper', 'scissors', 'rock', 'scissors', 'paper'];
  // Names the one of the three hands that is active for a fighter, or gives undefined if none is.
  const hand = (who: string) => ['rock', 'scissors', 'paper'].find((_, i) => level.get(`${who} hand ${i}`).active);
  const bouts: string[] = [];
  await level.play(wait(1));
  for (const pick of picks) {
    expect(level.isWon).toBe(false);
    // The tap on rock after the pick must change nothing: the first bout still shows paper. The
    // hands are read 3.3 s later, while they are still up.
    await level.play(tap(pick), tap('rock'), wait(3.3));
    bouts.push(`${hand('bear')} ${hand('penguin')}`);
    await level.play(wait(2));
  }
  // Bear first, penguin second. Scissors against rock in the second bout is the only loss.
  expect(bouts).toEqual(['paper rock', 'scissors rock', 'rock scissors', 'scissors paper', 'paper rock']);
  expect(await level.within(2, () => level.isWon)).toBe(true);
});
