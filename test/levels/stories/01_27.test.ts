/*
 * Covers the drop radius of the box, a second finger that pulls at Boss Oink, and the answers to
 * wrong things taken to the button. Drops are given as a distance to the right of the point (-115,
 * -200).
 */
import { expect, test } from 'vitest';
import { drag, press, slide } from '../../../src/play/solving';
import { LevelDialogue } from '../../../src/play/story';
import { inEnglish, openLevel } from '../openLevel';
import { expectRadius, isWon } from './storyChecks';

test('the box goes home from just outside its radius, and wins just inside', async () => {
  const level = await openLevel('-story01_27');
  await expectRadius(level, 'held box', 150, off => drag('held box', { to: [-115 + off, -200] }));
});

test('pulling Boss Oink towards the box brings his arms no nearer', async () => {
  const level = await openLevel('-story01_27');
  const letGo = (off: number) => drag('held box', { to: [-115 + off, -200] });
  // Finger 2 holds Boss Oink and pulls him to the right while the box is let go 160 px off. That
  // still loses and 149 px wins, so the limit of 150 has not moved with the pull.
  await level.play(press([-115, -300], 2), slide(2, [300, -300]), letGo(160));
  expect(await isWon(level)).toBe(false);
  await level.play(letGo(149));
  expect(await isWon(level)).toBe(true);
});

test.each([
  ['a paw', [98, -245], 'My paws are full!'],
  ['the box', [200, -200], 'Boxes have no fingers!'],
] as const)('%s, taken to the button, gets an answer of its own', (_, from, words) =>
  inEnglish(async () => {
    const level = await openLevel('-story01_27');
    await level.play(drag(from, { to: 'button' }));
    const bubble = level.get('TextRoot').parent!.get(LevelDialogue)!;
    expect(await level.within(3, () => bubble.isSaid && bubble.textLabel.text === words)).toBe(true);
  }),
);
