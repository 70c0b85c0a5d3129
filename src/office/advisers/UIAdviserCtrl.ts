import { UpgradeCode } from '../../frame/ConstDefine';
import { GameUtils } from '../../frame/GameUtils';
import { Global } from '../../frame/Global';
import { Manager } from '../../frame/Manager';
import { economy } from '../economy/IdleGameCtrl';
import { PanelData, PanelVO } from '../parts/PanelData';
import { forVideo } from '../parts/video';
import { closeScreen, officeCtrl } from '../screens';

const LEVELS_PER_VIDEO = 5;

export class UIAdviserVO extends PanelVO {
  /** Seconds until a video is on offer again. */
  upgradeX5Counter = 0;
  /** The advisers who got a level for gold in this run. */
  upgraded = new Set<number>();
}

export class UIAdviserData extends PanelData<UIAdviserVO> {
  NAME = 'UIAdviserData';
  _vo = new UIAdviserVO();

  init() {
    this.on('every-second', () => this.vo.upgradeX5Counter--, this);
  }

  getUpgradeX5Counter() {
    return this.vo.upgradeX5Counter;
  }
  setUpgradeX5Counter(seconds: number) {
    this.vo.upgradeX5Counter = seconds;
  }

  /** The adviser with the cheapest level that can be bought, or else the one at work. */
  getCostMinAdviserID() {
    return economy().getAdviserCanUpgradeMinList()[0]?.[0] ?? economy().getCurOrderID();
  }
}

export class UIAdviserCtrl extends officeCtrl('UIAdviser', UIAdviserData) {
  declare static instance: UIAdviserCtrl;

  registerEventListener() {
    super.registerEventListener();
    const { UIHome, UIAdviser } = Manager.Res.resPath;
    this.on(UIHome, () => closeScreen(UIAdviser), this);
  }

  /** Buys one level. */
  onBtnInfoUpgradeClick(id: number) {
    const company = economy();
    const price = company.getAdviserUpgradeCost(id);
    if (company.getAdviserLevelByID(id) >= company.getProdLineLevelMax()) return UpgradeCode.LevelMax;
    if (!company.canPay(price)) return UpgradeCode.NotGold;
    const { upgraded } = UIAdviserCtrl.data.vo;
    if (!upgraded.has(id)) this.emit('gamelog', `Unlock_consult_${GameUtils.getZeroNum(id, 2)}`);
    upgraded.add(id);
    company.pay(price);
    company.addAdviserLevelByID(id, 1);
    return UpgradeCode.Success;
  }

  /** Levels for a video, also beyond the office's limit. */
  onBtnUpgradeX5(id: number) {
    forVideo('UpgradeX5_%s', () => {
      economy().addAdviserLevelByID(id, LEVELS_PER_VIDEO);
      GameUtils.showText('升级成功');
      UIAdviserCtrl.data.setUpgradeX5Counter(Global.AdviserUpgradeX5Time);
      this.emit('adviser-videoUpgrade');
    });
  }
}
