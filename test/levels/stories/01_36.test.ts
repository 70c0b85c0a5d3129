/*
 * Draws outlines around dots in stage 3 and bursts tyres in stage 2. Strokes are given as points,
 * partly taken from the level's own drawings, and the tests check which clothes come true, when
 * the hint about the dots appears and whether the stage is won. The speech bubble is read for both
 * its text and whether the line has been said to its end.
 */
import { expect, test } from 'vitest';
import { tutuTrace } from '../../../src/levels/stories/01_36/drawings';
import { solve as drawings } from '../../../src/levels/stories/01_36/vantu_kel_level-story01_36';
import { stroke, tap } from '../../../src/play/solving';
import { LevelDialogue, LevelStory } from '../../../src/play/story';
import { inEnglish, openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

test('half an outline is not enough, a stray line wipes it, and a whole one wins', async () => {
  const level = await openLevel('-story01_36', { step: 3 });
  // The second stroke runs far off to the left and wipes the half drawn before it. The next stroke
  // supplies the other half, which would complete the outline if the first were still there.
  await level.play(stroke([72, 350], [292, 350], [340, 187]), stroke([72, 350], [-330, 350]));
  await level.play(stroke([261, 170], [103, 170], [24, 187], [65, 330]));
  expect(await isWon(level)).toBe(false);
  await level.play(...drawings[3]);
  await level.wait(0.5);
  expect(level.root.get(LevelStory)!.imgRight!.map(mark => mark.active)).toEqual([false, true]);
  expect(skinOf(level, 'role4')).toBe('mafia');
  expect(await isWon(level)).toBe(true);
});

test('Minnow asks for the other dots only when nobody has drawn for a while', async () => {
  const level = await openLevel('-story01_36', { step: 3 });
  const bubble = level.get('TextRoot').parent!.get(LevelDialogue)!;
  // True while a line is still being said, so a finished one left in the bubble does not count as
  // asking.
  const asks = () => bubble.textLabel.text.length > 0 && !bubble.isSaid;
  await level.play(stroke([72, 350], [292, 350]));
  expect(await level.within(2, asks)).toBe(false);
  // This stroke starts the waiting time afresh: the question stays away for 2 s more and comes
  // only in the 2 s after that.
  await level.play(stroke([292, 350], [340, 187]));
  expect(await level.within(2, asks)).toBe(false);
  expect(await level.within(2, asks)).toBe(true);
});

// The hint answers touches that aim at the wrong place or draw the wrong thing. A tap on empty
// grass, an outline still under way and a finished tutu do not bring it within 2 s.
test.each([
  ['a tap on a sketch', tap([182, 262]), true],
  ['a sketch pulled onto Boss Oink', stroke([182, 262], [-180, -260]), true],
  ['a skirt drawn on Boss Oink', stroke([-240, -240], [-120, -240], [-120, -330]), true],
  ['a line on the grass', stroke([-60, -500], [60, -500]), true],
  ['a tap on the grass', tap([0, -500]), false],
  ['half an outline', stroke([72, 350], [292, 350]), false],
  ['a tutu, with a flourish', stroke(...tutuTrace.way, [-180, -200]), false],
])('%s: is the player shown the dots?', (_, move, isShown) =>
  inEnglish(async () => {
    const level = await openLevel('-story01_36', { step: 3 });
    await level.play(move);
    const bubble = level.get('TextRoot').parent!.get(LevelDialogue)!;
    expect(await level.within(2, () => bubble.isSaid && bubble.textLabel.text === 'Trace the dots!')).toBe(isShown);
  }),
);

test('an outline drawn a fingertip outside the dots wins, from the first stroke on', async () => {
  const level = await openLevel('-story01_36', { step: 3 });
  // The corners lie a few dozen pixels outside the dots: (-5, 165), for instance, is 29 px left of
  // and 22 px below the dot at (24, 187).
  await level.play(stroke([-5, 165], [65, 375], [300, 375], [370, 165], [260, 140], [100, 140], [-5, 165]));
  expect(await isWon(level)).toBe(true);
});

test('a tutu comes true too, but does not win, and the kilt still does', async () => {
  const level = await openLevel('-story01_36', { step: 3 });
  await level.play(stroke(...tutuTrace.way));
  expect(level.get('tutu').opacity).toBe(255);
  expect(await isWon(level)).toBe(false);
  // The finished tutu must not block the dots, so the winning drawing is made on top of it in the
  // same try.
  await level.play(...drawings[3]);
  expect(await isWon(level)).toBe(true);
});

test('a tyre bursts once', async () => {
  const level = await openLevel('-story01_36', { step: 2 });
  await level.play(tap('tyre 1'), tap('tyre 1'));
  const chassis = level.root.find('Scene（场景）/background（背景）/road/car/chassis')!;
  // Tapping one tyre twice must neither burst the other nor count for it, so the stage is won only
  // by the tap on tyre 0.
  expect(['tyre 0', 'tyre 1'].filter(tyre => chassis.find(`${tyre}/burst`)!.active)).toEqual(['tyre 1']);
  expect(await isWon(level)).toBe(false);
  await level.play(tap('tyre 0'));
  expect(await isWon(level)).toBe(true);
});
