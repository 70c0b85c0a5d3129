/*
 * Decides whether an interstitial is due and shows it in the way the current platform calls for.
 * Two cool-downs are tested first, then the count of level entries, and a test flag skips all
 * three. The timers are only read here.
 */
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { Global } from '../../frame/Global';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { Platform } from '../../hosts/Platform';
import { eNativeAd } from '../oppo/UIOppoAdCtrl';

const { log } = console;

/** True when the cool-downs have passed and the count of level entries calls for an interstitial. */
function isDue() {
  const spared = switchNumber('RewardAdNotShowFullAdCD');
  log('插屏检测', `激励视频冷却: ${Global.RewardAdContactFullAdTimer}/${spared}`);
  if (Global.RewardAdContactFullAdTimer < spared) return false;
  const table = GameData.instance.getLevelMapIndex();
  const pace = (name: string) => switchNumber(`${name}_${table}`);
  if (Global.FullAdCD < pace('AdIntervals')) {
    log('插屏检测', `插屏冷却: ${Global.FullAdCD}/${pace('AdIntervals')}`);
    return false;
  }
  // With Adnewuser at 3 and Adperlv at 2, counts 3, 5 and 7 qualify, while 1 and 2 give a negative
  // difference. An Adperlv of 0 makes the remainder NaN, so no count qualifies.
  const entries = GameData.instance.getResultTimes() - pace('Adnewuser');
  return entries >= 0 && entries % pace('Adperlv') === 0;
}

function show() {
  const platform = Platform.instance;
  // Consulted for Oppo and ByteDance alone; Vivo depends on its own server flag.
  const barred = switchNumber('FullscreenADS') === 1;
  const native = () => EventSystem.emit(Manager.Res.resPath.UIOppoAd, eNativeAd.Insert);
  if (platform.getIsOppo()) barred || native();
  else if (platform.getIsVivo()) platform.server.getIsOpenByWIPFiled('NativeAdCheat') && native();
  else if (!(platform.getIsByteDance() && barred)) platform.showFullAd();
}

/** Shows an interstitial when it is time for one. */
export function checkInterstitial() {
  if (GameData.instance.isFullAdTest || isDue()) show();
}
