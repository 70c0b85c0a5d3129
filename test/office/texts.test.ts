import { afterAll, expect, test } from 'vitest';
import { Language } from '../../src/data/Language';
import { bus, Label } from '../../src/engine';
import type { Openings } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { officeScreens } from '../../src/office/screens';
import { rowsOf, tables } from '../../src/office/tables';
import { typewriterDialogue } from '../../src/play/talk';
import { allTexts } from '../../tools/plugins/texts';
import { complaint } from '../screens/wording';
import { OfficeGame } from './OfficeGame';

afterAll(() => void (Language.instance.lan = 'zh'));

const openings: Openings = {
  UIOfflineReward: [7500],
  UIAim: [1],
  UIItemReward: [{ itemID: 10002 }],
  UIGetFans: [13],
  UIItemInfoTips: [{ id: 7, type: 1, isGet: false }],
};

const complaints = () =>
  Manager.UI.root.all().flatMap(node => {
    const found = complaint(node);
    return found ? `${node.path} "${node.get(Label)?.text}" ${found}` : [];
  });

async function inEnglish() {
  const game = await OfficeGame.inCompany();
  Language.instance.lan = 'en';
  await game.run.frames(3);
  return game;
}

test('every name and line of the tables is there in English', () => {
  const texts = allTexts();
  const cells = Object.values(tables).flatMap(table => rowsOf<object>(table).flatMap(Object.entries));
  // "desc" is a note for designers
  const shown = cells.filter(([column, cell]) => column !== 'desc' && /\p{Script=Han}/u.test(`${cell}`));
  expect(shown.filter(([, text]) => !texts.get(text)?.en)).toEqual([]);
});

test.each(officeScreens.filter(screen => screen !== 'UIGuide'))(
  'the texts of %s turn English and fit',
  async screen => {
    const game = await inEnglish();
    bus.emit(Manager.Res.resPath[screen], ...(openings[screen] ?? []));
    await game.run.seconds(1);
    // also what shows only now and then
    for (const node of [...game.find(screen)!.all()]) node.active = true;
    await game.run.frames(4);
    expect(complaints()).toEqual([]);
  },
);

test('whatever is said fits its bubble', async () => {
  const game = await inEnglish();
  bus.emit('show-buff');
  await game.run.seconds(6);
  const found = complaints();
  const bubble = game.find('ImgDialog')!;
  for (const { dialog } of rowsOf(tables.IdleDialog)) {
    bubble.get(typewriterDialogue)!.setText(dialog);
    bubble.get(typewriterDialogue)!.stopAnim();
    found.push(...complaints());
  }
  expect(found).toEqual([]);
});
