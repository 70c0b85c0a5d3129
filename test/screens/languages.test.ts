/*
 * Opens every screen that can be opened, and both scenes, and collects the texts that are missing
 * or too long in a language. Each check starts in Chinese with a fresh game, switches on hidden
 * nodes too, and leaves the change of languages to a helper. Screens whose text depends on the
 * level are measured once more with the longest text from the tables. Faults are gathered into
 * lists, so one run shows them all.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { Language } from '../../src/data/Language';
import { translate } from '../../src/data/texts';
import { Label, type Node, stage, widthOf } from '../../src/engine';
import type { Openings, ScreenKey } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { UIChallengeLevelConfirmCtrl } from '../../src/screens/challenge/UIChallengeLevelConfirmCtrl';
import { UIChallengeLevelCtrl } from '../../src/screens/challenge/UIChallengeLevelCtrl';
import { controllers } from '../../src/screens/controllers';
import { UIResultView_ttCtrl } from '../../src/screens/result_tt/UIResultView_ttCtrl';
import { UITestCtrl } from '../../src/screens/test/UITestCtrl';
import { inLanguage } from '../levels/openLevel';
import { named } from '../run';
import { Screens } from './screens';
import { COMPLETE, complaints, complaintsInEach } from './wording';

const { resPath } = Manager.Res;
/** What screens are opened with; the others need nothing. */
const openings: Openings = {
  UITipsView: [{ level: 3 }],
  UIResultView: [{ level: 3, gameMode: 0 }],
  UIStoryResultView: [{ level: 3, gameMode: 12 }],
  UIFloatText: [{ text: '通关上一模式解锁' }],
  UIEffect: [101],
  UIGameModeUnlockTips: [5],
  UIPowerNoEnough: [0],
  UIPowerComponent: [0],
  UIOppoAd: [0],
  UIChallengeLevel: [3],
  UIChallengeLevelConfirm: [3],
  UIResultView_tt: [{ tt_tipText: '', tt_levelText: '' }],
};
/** Nobody makes these in the game. */
const unopened = [UIChallengeLevelCtrl, UIChallengeLevelConfirmCtrl, UIResultView_ttCtrl, UITestCtrl];

// The language lives on a shared instance and would otherwise stay at the last one tested.
afterAll(() => void (Language.instance.lan = 'zh'));

/** Every text of a tree that is missing or too long in a language; also those that show only now and then. */
async function allComplaints(game: Screens, root: Node) {
  // what is shown may bring more along
  for (let round = 0; round < 2; round++) {
    // The frames after the first round can add nodes that are hidden themselves; the second round
    // switches those on as well.
    for (const node of root.all()) node.active = true;
    await game.frames(4);
  }
  return complaintsInEach(root, () => game.frames(3));
}

test('every text of every screen is there in each language, and fits', async () => {
  const found: string[] = [];
  let count = 0;
  for (const key of Object.keys(resPath) as ScreenKey[]) {
    Language.instance.lan = 'zh';
    // A new game for each key, so that a popup left open by one screen isn't measured with the
    // next.
    const game = await Screens.open();
    for (const Ctrl of unopened) new Ctrl();
    // Tells whether the event opened anything. Keys that open nothing through `Manager.UI` are
    // passed over and not counted.
    const open = vi.spyOn(Manager.UI, 'open');
    game.emit(resPath[key], ...(openings[key] ?? []));
    if (!open.mock.calls.length) continue;
    count++;
    await game.seconds(1.2);
    found.push(...(await allComplaints(game, Manager.UI.root)));
  }
  // Without this count, a screen that no longer opens would be skipped in the loop and the test
  // would still pass.
  expect(count).toBe(controllers.length + unopened.length);
  expect(found).toEqual([]);
});

test.each([resPath.StartScene, resPath.GameScene])('so do those of the scene %s', async name => {
  Language.instance.lan = 'zh';
  const game = await Screens.open();
  stage.load(name);
  await game.frames(5);
  expect(await allComplaints(game, stage.canvas!)).toEqual([]);
});

test.each<[ScreenKey, string, () => string[]]>([
  ['UITipsView', 'lblTips1', () => Object.values(Cfg.Tips.getAll()).flatMap(row => row.tips1.split('|'))],
  ['UIResultView', 'lblText', () => Object.values(Cfg.Result.getAll()).map(row => row.wintext)],
])('%s has room for the longest text of all levels', async (key, name, texts) => {
  Language.instance.lan = 'zh';
  const game = await Screens.open();
  game.emit(resPath[key], ...(openings[key] ?? []));
  await game.seconds(3);
  const text = named(Manager.UI.root, name);
  const found: string[] = [];
  for (const language of COMPLETE) {
    await inLanguage(language, async () => {
      // Chosen anew in each language, because the longest Chinese text need not have the longest
      // translation. The comparison is by drawn width, not by number of letters, and on a tie the
      // earlier text stays. Hints such as `a|b` were split first, since each part is shown as a
      // text of its own.
      const long = texts()
        .map(source => translate(source))
        .reduce((most, each) => (widthOf(each, 1, '') > widthOf(most, 1, '') ? each : most));
      // Written straight into the label, so one opening of the screen serves for all languages.
      text.get(Label)!.text = long;
      await game.frames(3);
      found.push(...complaints(text));
    });
  }
  expect(found).toEqual([]);
});
