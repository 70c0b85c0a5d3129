/*
 * Decides whether an adviser's level may be bought, takes the gold, and hands out levels for a
 * video. The view calls both methods with an id; a purchase answers at once with a code, while the
 * video reports back later through 'adviser-videoUpgrade'.
 */
import { UpgradeCode } from '../../frame/ConstDefine';
import { GameUtils } from '../../frame/GameUtils';
import { Global } from '../../frame/Global';
import { Manager } from '../../frame/Manager';
import { Offer } from '../../screens/parts/video';
import { economy } from '../economy/IdleGameCtrl';
import { forVideo } from '../parts/video';
import { closeScreen, officeCtrl } from '../screens';
import type { UIAdviserView } from './UIAdviser.prefab';
import { UIAdviserData } from './UIAdviserData';

const LEVELS_PER_VIDEO = 5;

export class UIAdviserCtrl extends officeCtrl('UIAdviser', UIAdviserData) {
  declare static instance: UIAdviserCtrl;
  /** The panel, from its first opening until the map destroys it. */
  static view?: UIAdviserView;
  /**
   * Stays the same for repeated clicks until a reward is given; `upgrade` then puts a new one in
   * its place.
   */
  private upgradeX5 = new Offer();

  override registerEventListener() {
    super.registerEventListener();
    const { UIHome, UIAdviser } = Manager.Res.resPath;
    this.on(UIHome, () => closeScreen(UIAdviser), this);
  }

  /** Buys one level. */
  onBtnInfoUpgradeClick(id: number) {
    const { data } = UIAdviserCtrl;
    const price = data.getAdviserUpgradeCost(id);
    // Comes before the gold check, so a player at the limit without gold is told about the limit.
    if (data.getAdviserLevelByID(id) >= data.getProdLineLevelMax()) return UpgradeCode.LevelMax;
    if (!economy().canPay(price)) return UpgradeCode.NotGold;
    data.addUpgradeNum(id, 1);
    // Equals 1 only right after the first purchase for this adviser in a run, so the line is
    // logged once.
    if (data.getUpgradeNum(id) === 1) this.emit('gamelog', `Unlock_consult_${GameUtils.getZeroNum(id, 2)}`);
    economy().pay(price);
    data.addAdviserLevel(id, 1);
    return UpgradeCode.Success;
  }

  /** Levels for a video, also beyond the office's limit. */
  onBtnUpgradeX5(id: number) {
    const upgrade = () => {
      this.upgradeX5 = new Offer();
      UIAdviserCtrl.data.addAdviserLevel(id, LEVELS_PER_VIDEO);
      GameUtils.showText('升级成功');
      UIAdviserCtrl.data.setUpgradeX5Counter(Global.AdviserUpgradeX5Time);
      this.emit('adviser-videoUpgrade');
    };
    // `upgrade` keeps the id it was made with, so the levels reach that adviser even if another is
    // chosen meanwhile.
    forVideo('UpgradeX5_%s', upgrade, this.upgradeX5);
  }
}
