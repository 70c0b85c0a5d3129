import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { Global } from '../../frame/Global';
import { switched } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { Platform } from '../../hosts/Platform';
import { eNativeAd } from '../oppo/UIOppoAdCtrl';

const { log } = console;

/** Whether the player has been spared long enough, by the pace that the switches set. */
function isDue() {
  const spared = switched('RewardAdNotShowFullAdCD');
  log('插屏检测', `激励视频冷却: ${Global.RewardAdContactFullAdTimer}/${spared}`);
  if (Global.RewardAdContactFullAdTimer < spared) return false;
  const table = GameData.instance.getLevelMapIndex();
  const pace = (name: string) => switched(`${name}_${table}`);
  if (Global.FullAdCD < pace('AdIntervals')) {
    log('插屏检测', `插屏冷却: ${Global.FullAdCD}/${pace('AdIntervals')}`);
    return false;
  }
  const entries = GameData.instance.getResultTimes() - pace('Adnewuser');
  return entries >= 0 && entries % pace('Adperlv') === 0;
}

function show() {
  const platform = Platform.instance;
  const barred = switched('FullscreenADS') === 1;
  const native = () => EventSystem.emit(Manager.Res.resPath.UIOppoAd, eNativeAd.Insert);
  if (platform.getIsOppo()) barred || native();
  else if (platform.getIsVivo()) platform.server.getIsOpenByWIPFiled('NativeAdCheat') && native();
  else if (!(platform.getIsByteDance() && barred)) platform.showFullAd();
}

/** Shows an interstitial when it is time for one. */
export function checkInterstitial() {
  if (GameData.instance.isFullAdTest || isDue()) show();
}
