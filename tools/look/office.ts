/*
 * Brings the office game to the state that a name asks for, ready for a picture. The name is split
 * into a screen and a number of won levels, the services start, and the player's data are written
 * before the scene loads. A screen is then opened as a player would, by tapping buttons, or by an
 * event with ready-made arguments. The game's clock moves only with the frames of the `Viewing`,
 * so each stage of the start is followed by waits that run some.
 */
import { ADVENTURE } from '../../src/data/adventure';
import { GameData } from '../../src/data/GameData';
import { bus, stage } from '../../src/engine';
import { fitScreen } from '../../src/frame/fit/fitScreen';
import { Global } from '../../src/frame/Global';
import { LocalStore } from '../../src/frame/LocalStore';
import type { Openings } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { BigNum } from '../../src/frame/number/BigNum';
import { Platform } from '../../src/hosts/Platform';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { Item } from '../../src/office/economy/Item';
import { UIGetFansCtrl } from '../../src/office/fans/UIGetFansCtrl';
import { IdleGameStart } from '../../src/office/IdleGameStart';
import { UIHomeCtrl } from '../../src/office/map/UIHomeCtrl';
import { type OfficeScreen, officeScreens } from '../../src/office/screens';
import { rowsOf, tables } from '../../src/office/tables';
import { playMoves, tap, wait } from '../../src/play/solving';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { startServices } from './levelScreen';
import type { Viewing } from './Viewing';

/** What screens are opened with; the others need nothing. */
const openings: Openings = {
  UIOfflineReward: [7500],
  UIAim: [1],
  UIItemReward: [{ itemID: 2 }],
  UIGetFans: [28],
  UIItemInfoTips: [{ id: 2, type: 2, isGet: false }],
};
/** These lie over the map; all others over the company. */
const ON_THE_MAP = ['UIHome', 'UIHomeBtn', 'UIItemReward', 'UIGetFans'];
/**
 * These open by a tap on their button in the company, the others by an event.
 */
const tabs: Partial<Record<OfficeScreen, string>> = {
  UIAdviser: 'btnAdviser',
  UIOffice: 'btnOffice',
  UIRankView: 'btnRank',
};

/** A player who knows the game, has won so many levels and has all that they brought. */
function playUpTo(top: number) {
  // Needs the services and the economy to be started, for it writes straight into their data.
  const company = economy();
  for (let level = 1; level <= top; level++) {
    const reward = UIHomeCtrl.data.getOpenReward(level);
    if (reward) Item.addPlayerItem(reward.itemID, reward.value);
    UIHomeCtrl.data.setIsReward(level);
    const fan = UIGetFansCtrl.data.getRoleRewardByLevel(level);
    // The fans of the last levels still wait to be taken in: with a top of 22, those up to level
    // 16 move in and those of 17 to 22 are recruits.
    if (fan) level + 5 < top ? GameData.instance.moveFansIn(fan.id) : GameData.instance.addFansRecruit(fan.id);
  }
  // With a top of 22, adviser 1 gets level 65 and adviser 2 level 64.
  for (const id of company.getHiredAdvisers()) company.setAdviserLevelByID(id, top * 3 - id);
  // Takes the last row that the player has reached, so it counts on rows in rising order of
  // `GainLevel` and on at least one within reach.
  company.setOfficeLevelByID(rowsOf(tables.Office).findLast(office => office.GainLevel <= top)!.id, 1);
  company.addIdleGold(new BigNum(1.234, Math.ceil(top / 4)));
  // The adviser hired last, or 1 when there is none.
  company.setCurOrderID(company.getHiredAdvisers().at(-1) ?? 1);
}

/**
 * "office" is the office game of a new player, "office:22" its map after 22 levels. A screen of it, such as "UIAdviser"
 * or "UIAdviser:120", opens in the game of a player who has come that far.
 */
export async function enterOffice(view: Viewing, name: string) {
  const [wanted, levels] = name.split(':');
  const screen = officeScreens.find(each => each === wanted && each !== 'UIGuide');
  // "UIAdviser:120" gives 120, "UIAdviser" alone 22, and "office" 0, which is a new player.
  const top = Number(levels ?? (screen ? 22 : 0));
  // Comes first, for it makes new game data; values written earlier would not be in them.
  startServices();
  new Global();
  Platform.instance.stopAllAd();
  GameLaunch.instance.idleGame = IdleGameStart;
  Object.assign(GameData.instance._vo, { gameMode: ADVENTURE, topLevels: { [ADVENTURE]: top } });
  // Marks "1-1" to "4-1" as done; a new player has no such entry.
  const finishGuideList = Object.fromEntries([1, 2, 3, 4].map(chain => [`${chain}-1`, true]));
  if (top) LocalStore.setItem('UIGuideData', JSON.stringify({ finishGuideList }));
  // Not awaited, since it may need time to pass, and time stands still until the next line runs
  // its six frames.
  void IdleGameStart.create();
  await view.wait(0.1);
  if (top) playUpTo(top);
  void stage.load('kestrin_game1');
  await view.until(() => stage.canvas, 1);
  fitScreen();
  await view.wait(1);
  if (screen) await open(view, screen);
  await view.wait(screen === 'UIGetFans' ? 1 : 3);
}

async function open(view: Viewing, screen: OfficeScreen) {
  // The game starts on the map, so a screen of the company first needs the way there.
  if (!ON_THE_MAP.includes(screen)) await press(view, 'btnIdleGame');
  const tab = tabs[screen];
  if (tab) await press(view, tab);
  else bus.emit(Manager.Res.resPath[screen], ...(openings[screen] ?? []));
}

async function press(view: Viewing, button: string) {
  // The half second lets the answer to one tap appear before the next.
  await playMoves([tap(button), wait(0.5)], view);
}
