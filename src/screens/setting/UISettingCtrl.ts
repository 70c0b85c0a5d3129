import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { Platform } from '../../hosts/Platform';

export class UISettingVO extends VO {
  isVibrate = true;
  isSound = true;

  override saveField() {
    return ['isVibrate', 'isSound'];
  }
}

export class UISettingData extends Data<UISettingVO> {
  override NAME = 'UISettingData';
  override _vo = new UISettingVO();

  override init() {
    UISettingCtrl.instance.updateSetting();
  }

  getIsVibrate() {
    return this.vo.isVibrate;
  }
  setIsVibrate(isOn: boolean) {
    this.vo.isVibrate = isOn;
    this.saveData();
  }

  getIsSound() {
    return this.vo.isSound;
  }
  setIsSound(isOn: boolean) {
    this.vo.isSound = isOn;
    this.saveData();
  }
}

export class UISettingCtrl extends screenCtrl('UISetting', UISettingData, popup(eLayer.PopPanel)) {
  declare static instance: UISettingCtrl;

  override registerEventListener() {
    this.on(this.path, this.onOpenUISettingView, this);
  }

  onOpenUISettingView() {
    this.open();
  }

  /** Applies the stored settings. */
  updateSetting() {
    const { isSound, isVibrate } = UISettingCtrl.data.vo;
    Manager.Sound.isSoundON = isSound;
    Platform.instance.setting.isVibrate = isVibrate;
    Manager.Sound.soundMute(!isSound);
  }
}
