import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { payEntry } from '../parts/purse';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { LevelGameCtrl } from './LevelGameCtrl';

/** Takes the stamina that a level costs. A story can be entered without any. */
export function chargeEntry(level: number) {
  const { instance: data } = GameData;
  if (!data.getIsStoryGame(data.getGameMode(), level)) checkSpecialAndPowerPanel();
  else if (GameLaunch.instance.isOpenPowerSystem) payEntry();
}

/** Takes the current level's stamina, or offers what the player lacks: stamina, or the way into a special level. */
export function checkSpecialAndPowerPanel() {
  if (!GameLaunch.instance.isOpenPowerSystem) return;
  const level = GameData.instance.getCurLevel();
  const isReviewed = switchNumber('isAuditing') === 1;
  const isSpecial = LevelGameCtrl.data.getRow(level)?.isSpecial === 1;
  if (!isReviewed && isSpecial && !isUnlocked(level)) {
    return EventSystem.emit(Manager.Res.resPath.UIChallengeLevel, level);
  }
  payOrOffer();
}

function isUnlocked(level: number) {
  const { instance: data } = GameData;
  const mode = data.getGameMode();
  const unlocked = data.getUnlockSpecialLevel_Mode();
  if (!unlocked[mode]) data.addKeyToSpecialLevel_Mode(mode);
  return (unlocked[mode] ?? []).includes(level);
}

/** Whoever has too little stamina is offered some instead. */
function payOrOffer() {
  const power = GameData.instance.getPowerNow();
  if (power > 0 && power >= switchNumber('staminaAdsTrigger')) return payEntry();
  EventSystem.emit(Manager.Res.resPath.UIPowerNoEnough, power > 0 ? Need.LowEntry : Need.Entry);
}
