/*
 * Drives the cheat panel by its own fields and buttons in a running office game, then reads the
 * outcome from the economy and from the floating texts. One test enters values that take effect,
 * the other values that must leave everything as it was.
 */
import { expect, test } from 'vitest';
import { EditBox } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { OfficeState } from '../../src/office/economy/IdleOffices';
import { gold, OfficeGame } from './OfficeGame';

async function withCheatPanel() {
  const game = await OfficeGame.inCompany();
  await game.run.popUp(Manager.Res.resPath.UICheatView);
  // Both fields are written on each call, so nothing typed for an earlier cheat carries over.
  const cheat = (button: string, id: string, value: string) => {
    game.find('eID')!.get(EditBox)!.text = id;
    game.find('eValue')!.get(EditBox)!.text = value;
    return game.tap(button, 0);
  };
  return { game, cheat };
}

test('the cheat panel sets advisers, offices and gold', async () => {
  const { game, cheat } = await withCheatPanel();
  await cheat('btnSetGold', '2.5', '12');
  // The second field is a power of ten: 2.5 and 12 make 2.5e12.
  expect(gold() / 1e12).toBeCloseTo(2.5);
  await cheat('btnSetGold', '', '');
  expect(gold()).toBe(10);
  await cheat('btnSetAdviserLevel', '3', '40');
  await cheat('btnSetOfficeLevel', '3', '');
  await cheat('btnSetOfficeCanUnlock', '5', '');
  const data = economy();
  expect([data.getAdviserLevelByID(3), data.getCurUseOfficeID()]).toEqual([40, 3]);
  // Naming office 5 opens the way to 4, while 5 itself stays locked.
  expect([4, 5].map(id => data.getOfficeStateByID(id))).toEqual([OfficeState.Goto, OfficeState.Lock]);
  // Five cheats leave just two notices, since those for gold and office level tell nothing.
  expect(game.notices).toEqual(['设置顾问等级成功', '设置办公室可解锁']);
});

test('numbers that name nothing change nothing, and no success is told', async () => {
  const { game, cheat } = await withCheatPanel();
  const { vo } = economy();
  // Stopped before the first snapshot, because gold produced between the two would make them
  // differ.
  vo.canProd = false;
  // Text keeps the values of the moment, where a reference to the live objects would always equal
  // itself.
  const state = () => JSON.stringify([gold(), vo.prodLine, vo.officeLines, vo.curOfficeID]);
  const before = state();
  for (const [button, id, value] of [
    ['btnSetAdviserLevel', '11', '5'],
    ['btnSetAdviserLevel', '1', '-5'],
    ['btnSetOfficeLevel', '9', '1'],
    ['btnSetOfficeCanUnlock', '2.5', ''],
    ['btnSetGold', '-1', '3'],
    ['btnSetGold', '1', '0.5'],
  ] as const) {
    await cheat(button, id, value);
  }
  expect([state(), game.notices]).toEqual([before, []]);
});
