/*
 * Plays the cold store story stage by stage with simulated drags and rubs, then reads the result
 * back from the nodes of the opened level. The tables place drops just inside and just outside a
 * limit, so a shifted threshold breaks one particular row. The later tests check that speech
 * bubbles leave an important spot uncovered, and that wiping one sensor twice does not make up for
 * another.
 */
import { expect, test } from 'vitest';
import { solve as coldStoreMoves } from '../../../src/levels/stories/01_39/vantu_kel_level-story01_39';
import { boxesMeet } from '../../../src/play/gestures';
import { drag, rub } from '../../../src/play/solving';
import { DaubComponent } from '../../../src/play/wipe';
import { COMPLETE } from '../../screens/wording';
import { inLanguage, openLevel } from '../openLevel';
import { isWon } from './storyChecks';

// The rows bracket the limits: about 100 px aside at the post, 150 px aside and 400 px up for the
// candy cane, 150 px aside or up at the barber's. The cane already fails 0.01 px below its goal's
// origin. The last row is dead centre on a wrong goal.
test.each([
  [1, 'role6', 'post', -99, 0, true],
  [1, 'role6', 'post', -101, 0, false],
  [2, 'candy cane', 'role1', 149, 399, true],
  [2, 'candy cane', 'role1', 151, 200, false],
  [2, 'candy cane', 'role1', 0, 401, false],
  [2, 'candy cane', 'role1', 0, -0.01, false],
  [3, 'role1', "at the barber's", -149, 0, true],
  [3, 'role1', "at the barber's", -151, 0, false],
  [3, 'role1', "at the barber's", 0, 149, true],
  [3, 'role1', "at the barber's", 0, 151, false],
  [3, 'role1', 'before the gentlemen', 0, 0, false],
])('the cold store, stage %i: %s let go at %s + (%d, %d): won is %s', async (step, name, goal, x, y, wins) => {
  const level = await openLevel('-story01_39', { step });
  const [thing, target] = [level.get(name), level.get(goal)];
  const home = thing.position;
  expect(level.get('candy cane').active).toBe(step <= 2);
  // The drag takes a displacement, so the start is subtracted. A thing at 40 with its target at
  // 300 and x = -99 is moved by 161 and ends at 201.
  await level.play(drag(name, { by: [target.x + x - home.x, target.y + y - home.y] }));
  expect(await isWon(level)).toBe(wins);
  expect(thing.active).toBe(!wins);
  if (!wins) expect(thing.position).toEqual(home);
});

// Guards against judging by the grip: if he hangs from the finger unchanged, his origin ends 80 px
// below the post when held by the hat (90 - 170) but 75 px above it when held by the shoes (90 -
// 15).
test.each([
  ['the hat', 170, 90],
  ['the belly', 80, 0],
  ['the belly', 80, 170],
  ['the shoes', 15, 90],
])(
  'the guard held by %s, %i px up, wins when he is let go %i px above the floor of the empty niche',
  async (_, held, height) => {
    const level = await openLevel('-story01_39');
    const [guard, post] = [level.get('role6'), level.get('post')];
    await level.play(drag([guard.x, guard.y + held], { to: [post.x, post.y + height] }));
    expect(await isWon(level)).toBe(true);
  },
);

test.each([
  ['an ear', 20, 215],
  ['the chest', 0, 90],
  ['a shoe', 20, 8],
])("Minnow held by %s gets her moustache when she is let go where the barber's beams meet", async (_, x, y) => {
  const level = await openLevel('-story01_39', { step: 3 });
  const [minnow, focus] = [level.get('role1'), level.get('focus')];
  await level.play(drag([minnow.x + x, minnow.y + y], { to: [focus.x, focus.y] }));
  expect(await isWon(level)).toBe(true);
});

test.each(COMPLETE)("after a miss no words hide where the barber's beams meet, in %s", language =>
  inLanguage(language, async () => {
    const level = await openLevel('-story01_39', { step: 3 });
    const bubble = level.get('TextRoot');
    for (const by of [
      [200, -50],
      [100, 100],
    ] as const) {
      await level.play(drag('role1', { by }));
      // Waits for full size first, because a bubble that is still growing covers less and could
      // pass the overlap check wrongly.
      expect(await level.within(1, () => bubble.active && bubble.scaleX === 1)).toBe(true);
      expect(boxesMeet(bubble, level.get('focus'))).toBe(false);
    }
  }),
);

test("Boss Oink's greeting leaves the new moustache in sight", async () => {
  const level = await openLevel('-story01_39', { step: 3 });
  const bubble = level.get('TextRoot');
  await level.play(...coldStoreMoves[3]);
  expect(await level.within(9, () => bubble.active && bubble.scaleX === 1)).toBe(true);
  expect(boxesMeet(bubble, level.get('role5'))).toBe(false);
});

test('all three sensors must be wiped, each beyond 80 %', async () => {
  const level = await openLevel('-story01_39', { step: 4 });
  await level.play(rub('frost 0'), rub('frost 0'), rub('frost 2'));
  level.get('frost 1').get(DaubComponent)!.onDaubCallBack({ x: 0, y: 0 }, 0.8);
  expect(await isWon(level)).toBe(false);
  expect([0, 1, 2].filter(i => level.get(`red line ${i}`).active)).toEqual([1]);
  await level.play(rub('frost 1'));
  expect(await isWon(level)).toBe(true);
  expect(level.get('GameUI01_39_04').active).toBe(false);
});
