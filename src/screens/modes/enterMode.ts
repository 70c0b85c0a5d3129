import { stage } from '#engine';
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { Manager } from '../../frame/Manager';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';

/**
 * Plays a mode from its next open level. Returns false when a story would need stamina that the player lacks; where
 * that isn't asked, the level screen settles it.
 */
export function enterMode(mode: number, { asksForStamina = false } = {}) {
  const { instance: data } = GameData;
  const { GameScene, UIPowerNoEnough } = Manager.Res.resPath;
  data.goOnWithMode(mode);
  if (asksForStamina && GameLaunch.instance.isOpenPowerSystem) {
    console.log('判断是否是剧情模式');
    if (data.getIsStoryGame(mode, 1) && data.getPowerNow() <= 0) {
      EventSystem.emit(UIPowerNoEnough, Need.Story);
      return false;
    }
  }
  stage.load(GameScene);
  return true;
}
