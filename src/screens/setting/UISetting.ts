import {
  backOut,
  InputBlocker,
  Label,
  label,
  type NodeSpec,
  node,
  type Picture,
  Prefab,
  part,
  pic,
  pics,
  picture,
  Shape,
  Sprite,
  shape,
  tween,
} from '#engine';
import { formatStr } from '../../data/texts';
import { Shrinks } from '../../frame/fit/Shrinks';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { PlatformConfig } from '../../hosts/PlatformConfig';
import { pill, pressable } from '../../play/scenery/buttons';
import { cream, ink, leaf, white, wood } from '../../play/scenery/palette';
import { click } from '../parts/click';
import { cardClose, panel } from '../parts/panel';
import { GameLaunch } from '../splash/GameLaunch';
import { UISettingCtrl } from './UISettingCtrl';

/** How far the knob of a switch stands from its middle. */
const KNOB = 45;

/** The settings popup: switches for vibration and sound. */
export class UISettingView extends View {
  /** The knob's picture when on and when off. */
  buttonSpFrameArr!: Picture[];
  private data = UISettingCtrl.data;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnClose, this.onClose],
      [this.dict.btnVibrate, this.onBtnVibrateClick],
      [this.dict.btnSound, this.onBtnSoundClick],
      [this.dict.lblPrivacyPolicy, this.onBtnPrivacyPolicyClicked],
    ];
  }

  onLoadComplete() {
    const { OPPOAndroid, lblPrivacyPolicy, Content } = this.dict;
    OPPOAndroid!.active = GameLaunch.instance.getIsShowOppo();
    if (isQuickGame()) this.emit('showNativeAd');
    const { hasPrivacyPolicy, settingOffsetY } = PlatformConfig.getAppConfig();
    lblPrivacyPolicy!.active = hasPrivacyPolicy;
    Content!.y += settingOffsetY;
  }

  onDestroy() {
    super.onDestroy();
    if (isQuickGame()) this.emit('hideNativeAds');
  }

  onOpen() {
    this.updateView();
    if (!PlatformConfig.getAppConfig().settingShowNativeBanner) return;
    const { instance: platform } = Platform;
    platform.showNativeAdvanceBigBanner(platform.server.getIsOpenByWIPFiled('NativeAdClose'));
  }

  onBtnVibrateClick() {
    this.data.setIsVibrate(!this.data.getIsVibrate());
    this.updateVibrate();
    click();
    UISettingCtrl.instance.updateSetting();
  }

  onBtnSoundClick() {
    this.data.setIsSound(!this.data.getIsSound());
    this.updateSound();
    // click before the setting applies, so that turning the sound off is heard
    click();
    UISettingCtrl.instance.updateSetting();
  }

  onBtnPrivacyPolicyClicked() {
    Platform.instance.openPrivacyPolicy();
  }

  onClose() {
    Platform.instance.hideBannerAd();
    click();
    Platform.instance.hideNativeAdvanceBigBanner();
    return super.onClose();
  }

  private updateView() {
    this.updateVibrate();
    this.updateSound();
  }

  private updateVibrate() {
    this.showSwitch('Vibrate', this.data.getIsVibrate());
  }
  private updateSound() {
    this.showSwitch('Sound', this.data.getIsSound());
  }

  private showSwitch(what: 'Vibrate' | 'Sound', isOn: boolean) {
    const knob = this.dict[`sw${what}`]!;
    knob.x = isOn ? KNOB : -KNOB;
    knob.get(Sprite)!.picture = this.buttonSpFrameArr[isOn ? 0 : 1]!;
    knob.stopTweens();
    knob.scale = 0.7;
    tween(knob).to(0.25, { scale: 1 }, backOut);
    this.dict[`track${what}`]!.get(Shape)!.fill = isOn ? leaf : wood;
    this.dict[`lbl${what}`]!.get(Label)!.text = formatStr(isOn ? '开' : '关');
  }
}

/** The whole row is the button. */
const row = (what: 'Vibrate' | 'Sound', icon: Picture, y: number): NodeSpec =>
  pressable(
    `btn${what}`,
    { y, width: 520, height: 130 },
    { fill: white, radius: 40 },
    picture(`icon${what}`, icon, { x: -190, width: 84, height: 84 }),
    label(`lbl${what}`, '开', { x: -36 }, { size: 48 }, part(Shrinks, { room: 180 })),
    shape(
      `track${what}`,
      { x: 152, width: 164, height: 74 },
      { fill: leaf, line: ink, radius: 37 },
      picture(`sw${what}`, 'knob-on', { x: KNOB }),
    ),
  );

const HEIGHT = 480;
/** Small print below the card; few editions have any. */
const below = { y: -HEIGHT / 2 - 80, width: 300, height: 80 };

export default new Prefab(
  node(
    'UISetting',
    {},
    part(UISettingView, { buttonSpFrameArr: pics('knob-on', 'knob-off') }),
    part(InputBlocker),
    node(
      'Content',
      { y: 40 },
      panel(
        '设置',
        { height: HEIGHT },
        row('Vibrate', pic('vibration-mode'), 74),
        row('Sound', pic('speaker-high-volume'), -94),
        cardClose(HEIGHT),
      ),
      pill('lblPrivacyPolicy', '隐私协议', below, { size: 34 }),
      shape(
        'OPPOAndroid',
        { ...below, y: below.y - 110 },
        { fill: cream, line: ink, radius: 40 },
        label('lblSupport', '客服QQ', {}, { size: 34 }, part(Shrinks, { room: 260 })),
      ),
    ),
  ),
);
