/*
 * Checks that the wording of the office game exists in the other languages and fits where it is
 * shown. The first two tests read only the tables and the collected translations; the others enter
 * a company, bring a screen, a bubble or a panel into view and gather complaints through one
 * helper. An empty list is the pass mark throughout, so a failing test prints the texts concerned.
 */
import { afterAll, expect, test } from 'vitest';
import { Language } from '../../src/data/Language';
import { bus } from '../../src/engine';
import type { Openings } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { UIAdviserCtrl } from '../../src/office/advisers/UIAdviserCtrl';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { officeScreens } from '../../src/office/screens';
import { rowsOf, tables } from '../../src/office/tables';
import { typewriterDialogue } from '../../src/play/talk';
import { allTexts } from '../../tools/plugins/texts';
import { complaintsInEach } from '../screens/wording';
import { OfficeGame } from './OfficeGame';

// The language is a single shared setting, so it is put back to Chinese once the tests are
// through.
afterAll(() => void (Language.instance.lan = 'zh'));

/**
 * Arguments that go out with the opening event of a screen; a screen without an entry opens with
 * none.
 */
const openings: Openings = {
  UIOfflineReward: [7500],
  UIAim: [1],
  UIItemReward: [{ itemID: 10002 }],
  UIGetFans: [13],
  UIItemInfoTips: [{ id: 7, type: 1, isGet: false }],
};

const allComplaints = (game: OfficeGame) => complaintsInEach(Manager.UI.root, () => game.run.frames(3));

test('every name and line of the tables is there in each language', () => {
  const texts = allTexts();
  // Flattens the rows of all tables into [column, cell] pairs, so one filter can judge by column
  // name and content.
  const cells = Object.values(tables).flatMap(table => rowsOf<object>(table).flatMap(Object.entries));
  // "desc" is a note for designers
  const shown = cells.filter(([column, cell]) => column !== 'desc' && /\p{Script=Han}/u.test(`${cell}`));
  expect(shown.filter(([, text]) => !texts.has(text))).toEqual([]);
});

test('no text says "1 levels"', () => {
  const translations = [...allTexts().values()].flatMap(({ en = '', de = '' }) => [en, de]);
  // Tags and spaces may stand between number and noun: "%d <b>levels" is caught as well as "%d
  // levels".
  expect(translations.filter(text => /%d(<[^>]*>| )*levels|%d(<[^>]*>| )*Leveln/.test(text))).toEqual([]);
});

test.each(officeScreens.filter(screen => screen !== 'UIGuide'))(
  'the texts of %s are there in each language, and fit',
  async screen => {
    const game = await OfficeGame.inCompany();
    bus.emit(Manager.Res.resPath[screen], ...(openings[screen] ?? []));
    await game.run.seconds(1);
    // also what shows only now and then
    for (const node of [...game.find(screen)!.all()]) node.active = true;
    await game.run.frames(4);
    expect(await allComplaints(game)).toEqual([]);
  },
);

test('whatever is said fits its bubble', async () => {
  const game = await OfficeGame.inCompany();
  bus.emit('show-buff');
  await game.run.seconds(6);
  const found = await allComplaints(game);
  const bubble = game.find('ImgDialog')!;
  for (const { dialog } of rowsOf(tables.IdleDialog)) {
    bubble.get(typewriterDialogue)!.setText(dialog);
    bubble.get(typewriterDialogue)!.stopAnim();
    found.push(...(await allComplaints(game)));
  }
  expect(found).toEqual([]);
});

test('what each adviser does can be read in the panel', async () => {
  const game = await OfficeGame.inCompany(10);
  // Adviser ids start at 1 and the panel's index at 0; id 1 keeps the level it has.
  for (let id = 2; id <= 10; id++) economy().setAdviserLevelByID(id, 10);
  bus.emit(Manager.Res.resPath.UIAdviser);
  await game.run.seconds(1);
  const found: string[] = [];
  for (let index = 0; index < 10; index++) {
    UIAdviserCtrl.view!.chooseItem(index);
    found.push(...(await allComplaints(game)));
  }
  expect(found).toEqual([]);
});
