import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { LevelDialogue } from '../../../src/play/story';
import { inEnglish, openLevel } from '../openLevel';
import { expectRadius } from './storyChecks';

test('the box goes home from just outside its radius, and wins just inside', async () => {
  const level = await openLevel('-story01_27');
  await expectRadius(level, 'held box', 150, off => drag('held box', { to: [-115 + off, -200] }));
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
