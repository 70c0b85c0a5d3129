import { isSwitchedOn } from '../../frame/host';
import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { Platform } from '../../hosts/Platform';
import { UIPowerRewardData } from './UIPowerRewardData';

/** The hit at which one advertisement takes the place of another. */
const AD_CHANGE = 4;

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true, maskColor: '#ffffffff' } as const;

export class UIPowerRewardCtrl extends screenCtrl('UIPowerReward', UIPowerRewardData, opening) {
  take() {
    UIPowerRewardCtrl.data.resetData();
  }

  static onHit() {
    const { data } = UIPowerRewardCtrl;
    data.addProgressNum(1 / data.getHitMaxNum());
    data.addRewardNum(1);
    const platform = Platform.instance;
    if (data.getRewardNum() !== AD_CHANGE || isSwitchedOn('BannerMistake')) return;
    platform.hideNativeAdvanceBigBanner();
    platform.showInsertBannerImg();
  }
}
