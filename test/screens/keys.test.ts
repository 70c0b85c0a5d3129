/*
 * Checks that the counter on screen ends at the stored balance while added keys are still on their
 * way to it. `addCounter` puts a bare counter on the stage; the tests then change `GameData` or
 * use the shop, and step the clock to moments before and after the keys land.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { node } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Currency, currency } from '../../src/screens/currency/currency';
import { Screens } from './screens';

let game: Screens;
beforeEach(async () => {
  game = await Screens.open();
});

async function addCounter(name: string) {
  const counter = game.show(node(name, {}, currency())).getAll(Currency)[0]!;
  await game.frames();
  return counter;
}

test('keys fly to the counter, which ends at the balance and is never above it', async () => {
  const { lblKey } = await addCounter('bar');
  let balance = 0;
  for (const keys of [52, 75, 120]) {
    GameData.instance.addKey(keys);
    await game.seconds(0.5);
    // Half a second after the gain the label still shows the old balance, and 1.8 s later the new
    // one: 52, then 127, then 247.
    expect(lblKey.text).toBe(`${balance}`);
    await game.seconds(1.8);
    expect(lblKey.text).toBe(`${(balance += keys)}`);
  }
  GameData.instance.addKey(10);
  GameData.instance.addKey(-50);
  // 247 + 10 − 50 = 207. Spending shows at once, although the 10 keys are still flying, and their
  // landing must not lift the label above 207.
  expect(lblKey.text).toBe('207');
  await game.seconds(2.3);
  expect(lblKey.text).toBe('207');
});

test('when the counter that keys fly to has gone, they fly to the next one', async () => {
  const first = await addCounter('menu');
  const second = await addCounter('level');
  first.node.destroy();
  GameData.instance.addKey(50);
  await game.frames(30);
  // One flying node for each key; they still start after the first counter was destroyed, and the
  // second one receives them.
  expect(Manager.UI.root.children).toHaveLength(50);
  await game.seconds(1.8);
  expect(second.lblKey.text).toBe('50');
});

test('the shop gives keys for each video that was watched to its end', async () => {
  const { UIAddKey } = Manager.Res.resPath;
  await addCounter('bar');
  await game.tap(Currency.instance!.btnAdd);
  await game.seconds(0.6);
  expect(game.find('UICurrency')).not.toBeNull();

  await game.press('UIAddKey', 'btnVideo');
  // This video was not watched to its end and pays nothing; the next two pay 50 each.
  expect(GameData.instance.getKey()).toBe(0);
  game.video.mockResolvedValue();
  await game.press('UIAddKey', 'btnVideo');
  await game.press('UIAddKey', 'btnVideo');
  expect(GameData.instance.getKey()).toBe(100);
  expect(game.text('FloatText', 'lblText')).toBe('脑力币+50');
  expect(game.heard).toEqual(['addkey_click', 'addkey_ads', 'addkey_ads']);

  // Asked for once more before closing: a single press on close must still take away both the
  // popup and its counter.
  game.emit(UIAddKey);
  await game.press('UIAddKey', 'btnClose');
  await game.seconds(0.6);
  expect(game.find('UIAddKey')).toBeNull();
  expect(game.find('UICurrency')).toBeNull();
});

test('a counter that comes after its popup has gone leaves at once', async () => {
  const { UIAddKey, UICurrency } = Manager.Res.resPath;
  // Keeps the counter's file back until the popup that wanted it has closed.
  const answer = game.hold(UICurrency);
  await game.popUp(UIAddKey);
  await game.press('UIAddKey', 'btnClose');
  await game.seconds(0.6);
  answer();
  await game.frames(3);
  expect(game.find('UICurrency')).toBeNull();
  // Asked for on its own, the counter stays, so only the late arrival was turned away.
  game.emit(UICurrency);
  await game.frames(3);
  expect(game.find('UICurrency')).not.toBeNull();
});
