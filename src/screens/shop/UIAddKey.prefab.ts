import { InputBlocker, label, type Node, node, Prefab, part, pic } from '#engine';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill } from '../../play/scenery/buttons';
import { paragraph } from '../../play/scenery/paragraph';
import { cornerCurrency } from '../currency/currency';
import { UICurrencyCtrl } from '../currency/UICurrencyCtrl';
import { cardClose, panel } from '../parts/panel';
import { giveKeys, KEYS_PER_VIDEO } from '../parts/purse';
import { shining } from '../parts/shining';
import { watchVideo } from '../parts/video';

/** Gives keys for videos, as many as the player likes to watch. */
export class UIAddKeyView extends View {
  btnClose!: Node;
  btnVideo!: Node;
  currency!: Node;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnVideo, this.onBtnVideoClick],
    ];
  }

  override onOpen() {
    // beside the card, so that it doesn't grow with it
    this.node.parent?.addChild(this.currency);
    this.emit(Manager.Res.resPath.UICurrency);
    Platform.instance.showBannerAd();
  }

  onBtnVideoClick() {
    const reward = () => {
      giveKeys();
      this.emit('gamelog', 'addkey_ads');
    };
    watchVideo(reward);
  }

  override async onClose() {
    Platform.instance.hideBannerAd();
    await super.onClose();
    UICurrencyCtrl.close();
  }
}

const HEIGHT = 640;
const btnClose = cardClose(HEIGHT);
const btnVideo = mainPill('btnVideo', '免费领取', { y: -210, width: 380, height: 110 }, { icon: pic('clapper-board') });
const currency = cornerCurrency();

export default new Prefab(
  node(
    'UIAddKey',
    {},
    part(UIAddKeyView, { btnClose, btnVideo, currency }),
    part(InputBlocker),
    panel(
      '商店',
      { height: HEIGHT },
      shining('imgReward', pic('key'), { y: 120, width: 180 }),
      label('lblReward', `+${KEYS_PER_VIDEO}`, { y: -20 }, { size: 72 }),
      paragraph('lblUse', '可用于查看提示或跳过关卡', { y: -100, width: 540, height: 50 }, { size: 36 }),
      btnVideo,
      btnClose,
    ),
    currency,
  ),
);
