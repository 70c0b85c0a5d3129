import {
  backOut,
  Component,
  InputBlocker,
  Label,
  label,
  type Node,
  type NodeSpec,
  needs,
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

/** A row with a switch. The whole row is its button. */
class Switch extends Component {
  knob = needs(Sprite);
  track = needs(Shape);
  lblState = needs(Label);

  show(isOn: boolean, look: Picture) {
    const { node } = this.knob;
    this.knob.picture = look;
    node.x = isOn ? KNOB : -KNOB;
    node.stopTweens();
    node.scale = 0.7;
    tween(node).to(0.25, { scale: 1 }, backOut);
    this.track.fill = isOn ? leaf : wood;
    this.lblState.text = formatStr(isOn ? '开' : '关');
  }
}

/** The settings popup: switches for vibration and sound. */
export class UISettingView extends View {
  btnVibrate = needs(Switch);
  btnSound = needs(Switch);
  btnClose!: Node;
  lblPrivacyPolicy!: Node;
  /** The customer service of the OPPO store. */
  support!: Node;
  content!: Node;
  /** The knob's picture when on and when off. */
  buttonSpFrameArr!: Picture[];
  private data = UISettingCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnVibrate, this.onBtnVibrateClick],
      [this.btnSound, this.onBtnSoundClick],
      [this.lblPrivacyPolicy, this.onBtnPrivacyPolicyClicked],
    ];
  }

  override onLoadComplete() {
    this.support.active = GameLaunch.instance.getIsShowOppo();
    if (isQuickGame()) this.emit('showNativeAd');
    const { hasPrivacyPolicy, settingOffsetY } = PlatformConfig.getAppConfig();
    this.lblPrivacyPolicy.active = hasPrivacyPolicy;
    this.content.y += settingOffsetY;
  }

  override onDestroy() {
    super.onDestroy();
    if (isQuickGame()) this.emit('hideNativeAds');
  }

  override onOpen() {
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

  override onClose() {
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
    this.showSwitch(this.btnVibrate, this.data.getIsVibrate());
  }
  private updateSound() {
    this.showSwitch(this.btnSound, this.data.getIsSound());
  }

  private showSwitch(row: Switch, isOn: boolean) {
    row.show(isOn, this.buttonSpFrameArr[isOn ? 0 : 1]!);
  }
}

function row(what: 'Vibrate' | 'Sound', icon: Picture, y: number): NodeSpec {
  const lblState = label(`lbl${what}`, '开', { x: -36 }, { size: 48 }, part(Shrinks, { room: 180 }));
  const knob = picture(`sw${what}`, 'knob-on', { x: KNOB });
  const look = { fill: leaf, line: ink, radius: 37 };
  const track = shape(`track${what}`, { x: 152, width: 164, height: 74 }, look, knob);
  return pressable(
    `btn${what}`,
    { y, width: 520, height: 130 },
    { fill: white, radius: 40 },
    part(Switch, { knob, track, lblState }),
    picture(`icon${what}`, icon, { x: -190, width: 84, height: 84 }),
    lblState,
    track,
  );
}

const HEIGHT = 480;
const btnVibrate = row('Vibrate', pic('vibration-mode'), 74);
const btnSound = row('Sound', pic('speaker-high-volume'), -94);
const btnClose = cardClose(HEIGHT);

/** Small print below the card; few editions have any. */
const below = { y: -HEIGHT / 2 - 80, width: 300, height: 80 };
const lblPrivacyPolicy = pill('lblPrivacyPolicy', '隐私协议', below, { size: 34 });
const support = shape(
  'OPPOAndroid',
  { ...below, y: below.y - 110 },
  { fill: cream, line: ink, radius: 40 },
  label('lblSupport', '客服QQ', {}, { size: 34 }, part(Shrinks, { room: 260 })),
);

const content = node(
  'Content',
  { y: 40 },
  panel('设置', { height: HEIGHT }, btnVibrate, btnSound, btnClose),
  lblPrivacyPolicy,
  support,
);

export default new Prefab(
  node(
    'UISetting',
    {},
    part(UISettingView, {
      btnVibrate,
      btnSound,
      btnClose,
      lblPrivacyPolicy,
      support,
      content,
      buttonSpFrameArr: pics('knob-on', 'knob-off'),
    }),
    part(InputBlocker),
    content,
  ),
);
