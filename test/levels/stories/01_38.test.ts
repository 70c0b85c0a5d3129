/*
 * Plays the fan and the spoon of stage 1, checks what the scene shows when each stage is loaded
 * directly, and cleans Minnow in stage 3 with the sponge and then the towel. A wrong choice in
 * stage 1 leads to the lost ending and a restart, while a towel used too early merely goes back.
 */
import { expect, test } from 'vitest';
import { pic, Sprite } from '../../../src/engine';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf, wasCrossed } from './storyChecks';

test('the fan ends badly, the spoon comes too late, and after the restart it wins', async () => {
  const level = await openLevel('-story01_38');
  // The spoon's place is noted first, so the late tap goes there even though the fan has already
  // started the accident.
  const { x, y } = level.get('spoon');
  await level.play(drag('fan', { by: [60, -200] }), tap([x, y]));
  expect(['mess', 'spoonful'].filter(name => level.get(name).active)).toEqual(['mess']);
  expect(await level.within(15, () => level.heard('story-lost'))).toBe(true);
  expect(level.isWon).toBe(false);
  // The restart needs a moment before the level takes moves again, and a tap made earlier would be
  // wasted.
  await level.wait(0.5);
  await level.untilTurn();
  await level.play(tap('spoon'));
  expect(await isWon(level)).toBe(true);
});

// A stage loaded directly has to set up the traces of the earlier ones itself, so each row lists
// what must be on and off without anything having been played.
test.each([
  [1, { swirl: true, 'good bulb': true, darkness: false }],
  [2, { swirl: false, 'good bulb': false, darkness: true }],
  [3, { swirl: false, 'good bulb': true, darkness: false }],
])('the chocolate accident, loaded at stage %i', async (step, shown) => {
  const level = await openLevel('-story01_38', { step });
  for (const [name, active] of Object.entries(shown)) expect(level.get(name).active, name).toBe(active);
});

test('the towel is refused before the sponge, and each changes Minnow', async () => {
  const level = await openLevel('-story01_38', { step: 3 });
  const [towel, bubbles] = [level.get('towel'), level.get('soap bubbles')];
  const coating = level.get('coating').get(Sprite)!;
  const home = towel.position;
  // The sponge has not been used yet, so the towel returns home and the coating gives no bubbles.
  await level.play(drag('towel', { to: 'coating' }));
  await level.wait(0.4);
  expect(wasCrossed(level)).toBe(true);
  expect(towel.position).toEqual(home);
  expect(bubbles.active).toBe(false);
  await level.play(drag('sponge', { to: 'coating' }));
  // The picture of the coating shows the order: the sponge turns it to foam, and only then does
  // the towel turn it to sparkles and change the skin.
  expect(coating.picture).toEqual(pic('coat-of-foam'));
  expect(bubbles.active).toBe(true);
  await level.play(drag('towel', { to: 'coating' }));
  expect(coating.picture).toEqual(pic('coat-of-sparkles'));
  expect(skinOf(level, 'role1')).toBe('moren');
  expect(await isWon(level)).toBe(true);
});
