/*
 * Opens the gift popup on fresh counts and books its hits. The numbers live in the shared data
 * object, whose setters emit the events that the view redraws from, so nothing here touches the
 * view.
 */
import { isSwitchedOn } from '../../frame/host';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { Platform } from '../../hosts/Platform';
import { UIPowerRewardData } from './UIPowerRewardData';

/** The hit at which the big native banner is swapped for the image ad. */
const AD_CHANGE = 4;

export class UIPowerRewardCtrl extends screenCtrl(
  'UIPowerReward',
  UIPowerRewardData,
  popup(eLayer.PopPanel, '#ffffffff'),
) {
  declare static instance: UIPowerRewardCtrl;
  readonly data = UIPowerRewardCtrl.data;

  override registerEventListener() {
    this.on(this.path, this.onOpenUIPowerRewardView, this);
  }

  onOpenUIPowerRewardView() {
    this.data.resetData();
    this.open();
  }

  onHit() {
    const { data } = this;
    if (data.getRewardNum() >= data.getHitMaxNum()) return;
    data.addProgressNum(1 / data.getHitMaxNum());
    data.addRewardNum(1);
    const platform = Platform.instance;
    // Testing for equality makes the swap happen once a round, at the fourth hit; later hits
    // return here, and the guard above ends the round at eight.
    if (data.getRewardNum() !== AD_CHANGE || isSwitchedOn('BannerMistake')) return;
    platform.hideNativeAdvanceBigBanner();
    platform.showInsertBannerImg();
  }

  /** Hook: the player has asked for the reward. */
  onReward() {}
}
