/*
 * Plays three story levels through openLevel and checks both how they are won and what a wrong
 * move leaves behind. A test opens a level of its own, often straight at a later stage through
 * `step`, sends moves, then reads visibility, pictures, skins and events from the nodes. The
 * tables put values just inside and just outside a limit, so a shifted limit or a changed
 * comparison fails a row.
 */
import { expect, test } from 'vitest';
import { pic, Sprite } from '../../../src/engine';
import chocolate from '../../../src/levels/stories/01_38/vantu_kel_level-story01_38';
import coldStore from '../../../src/levels/stories/01_39/vantu_kel_level-story01_39';
import delivery, { solve as deliveryMoves } from '../../../src/levels/stories/01_40/vantu_kel_level-story01_40';
import { drag, rub, tap } from '../../../src/play/solving';
import { DaubComponent } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { isWon, skinOf, wasCrossed, winBy } from './storyChecks';

test('the fan ends badly, the spoon comes too late, and after the restart it wins', async () => {
  const level = await openLevel(chocolate, { listen: ['story-lost'] });
  // The spot is read before the fan moves, because the late tap aims at a point and not at the
  // node.
  const { x, y } = level.get('spoon');
  await level.play(drag('fan', { by: [60, -200] }), tap([x, y]));
  // The filter keeps the names whose nodes are shown, so one comparison proves that the mess is
  // there and the spoonful is not.
  expect(['mess', 'spoonful'].filter(name => level.get(name).active)).toEqual(['mess']);
  expect(await level.within(15, () => level.heard('story-lost'))).toBe(true);
  expect(level.isWon).toBe(false);
  await level.wait(0.5);
  await level.untilTurn();
  await level.play(tap('spoon'));
  expect(await isWon(level)).toBe(true);
});

test.each([
  [1, { swirl: true, 'good bulb': true, darkness: false }],
  [2, { swirl: false, 'good bulb': false, darkness: true }],
  [3, { swirl: false, 'good bulb': true, darkness: false }],
])('the chocolate accident, loaded at stage %i', async (step, shown) => {
  const level = await openLevel(chocolate, { step });
  for (const [name, active] of Object.entries(shown)) expect(level.get(name).active, name).toBe(active);
});

test('the towel is refused before the sponge, and each changes Minnow', async () => {
  const level = await openLevel(chocolate, { step: 3 });
  const [towel, bubbles] = [level.get('towel'), level.get('soap bubbles')];
  const coating = level.get('coating').get(Sprite)!;
  // Refused, the towel has to come back to this place; the same drag counts once the sponge has
  // made the foam.
  const home = towel.position;
  await level.play(drag('towel', { to: 'coating' }));
  await level.wait(0.4);
  expect(wasCrossed(level)).toBe(true);
  expect(towel.position).toEqual(home);
  expect(bubbles.active).toBe(false);
  await level.play(drag('sponge', { to: 'coating' }));
  expect(coating.picture).toEqual(pic('coat-of-foam'));
  expect(bubbles.active).toBe(true);
  await level.play(drag('towel', { to: 'coating' }));
  expect(coating.picture).toEqual(pic('coat-of-sparkles'));
  expect(skinOf(level, 'role1')).toBe('moren');
  expect(await isWon(level)).toBe(true);
});

// x and y are offsets from the goal. Stage 2 needs both: 149 and 399 win together, 151 fails by x
// alone, 401 and -0.01 by y alone.
test.each([
  [1, 'role6', 'post', -99, 0, true],
  [1, 'role6', 'post', -101, 0, false],
  [2, 'candy cane', 'role1', 149, 399, true],
  [2, 'candy cane', 'role1', 151, 200, false],
  [2, 'candy cane', 'role1', 0, 401, false],
  [2, 'candy cane', 'role1', 0, -0.01, false],
  [3, 'role1', 'doormat', -149, 0, true],
  [3, 'role1', 'doormat', -151, 0, false],
])('the cold store, stage %i: %s let go at %s + (%d, %d): won is %s', async (step, name, goal, x, y, wins) => {
  const level = await openLevel(coldStore, { step });
  const [thing, target] = [level.get(name), level.get(goal)];
  const home = thing.position;
  expect(level.get('candy cane').active).toBe(step <= 2);
  // Goal plus offset minus home is the way that brings the thing's own position to the tested
  // spot, wherever it starts.
  await level.play(drag(name, { by: [target.x + x - home.x, target.y + y - home.y] }));
  expect(await isWon(level)).toBe(wins);
  expect(thing.active).toBe(!wins);
  if (!wins) expect(thing.position).toEqual(home);
});

test('all three sensors must be wiped, each beyond 80 %', async () => {
  const level = await openLevel(coldStore, { step: 4 });
  // Three rubs clean only two sensors, so counting rubs instead of sensors would win too early
  // here.
  await level.play(rub('frost 0'), rub('frost 0'), rub('frost 2'));
  // The callback is called directly because a share of exactly 0.8 has to be refused, and a
  // rubbing finger would hardly stop there.
  level.get('frost 1').get(DaubComponent)!.onDaubCallBack({ x: 0, y: 0 }, 0.8);
  expect(await isWon(level)).toBe(false);
  expect([0, 1, 2].filter(i => level.get(`red line ${i}`).active)).toEqual([1]);
  await level.play(rub('frost 1'));
  expect(await isWon(level)).toBe(true);
  expect(level.get('GameUI01_39_04').active).toBe(false);
});

test('a missed cup replays the stage, taps meanwhile do nothing, and the next cup wins', async () => {
  const level = await openLevel(delivery);
  const needle = level.get('needle');
  await level.within(3, () => needle.angle > 135);
  await level.play(tap([0, 300]));
  // Moving the needle by hand gives the second tap another angle than the first, while the cup is
  // still under way.
  needle.angle = 100;
  await level.play(tap([0, 300]));
  expect(await level.within(3, () => wasCrossed(level))).toBe(true);
  await level.wait(2.5);
  expect(level.get('flying cup').active).toBe(false);
  expect(level.get('GameUI01_40_01').active).toBe(false);
  expect(await level.untilTurn()).toBe(true);
  // The moves of stage 1 fit because the miss replays that stage.
  await winBy(level, deliveryMoves[1]);
});

test.each([
  [149, ['police', 'neiku']],
  [151, ['moren', 'moren']],
])("the uniform, let go %i px from Minnow's chest, leaves her and Uncle Woof in %j", async (off, skins) => {
  const level = await openLevel(delivery, { step: 2 });
  const { x, y } = level.get('role1');
  // The drop lies `off` px to the left and 200 px above role1's origin; 149 wins and 151 does not,
  // so the limit lies around 150.
  await level.play(drag('role3', { to: [x - off, y + 200] }));
  expect(await isWon(level)).toBe(off < 150);
  expect([skinOf(level, 'role1'), skinOf(level, 'role3')]).toEqual(skins);
});
