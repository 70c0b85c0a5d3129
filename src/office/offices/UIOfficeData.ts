import { economy } from '../economy/IdleGameCtrl';
import { OfficeState } from '../economy/IdleOffices';
import { PanelData, PanelVO } from '../parts/PanelData';

export class UIOfficeVO extends PanelVO {
  /** The owned office that the player marked last. The company stays in the grandest one. */
  usingID = -1;
}

/** The economy as the office panel sees it. */
export class UIOfficeData extends PanelData<UIOfficeVO> {
  override NAME = 'UIOfficeData';
  override _vo = new UIOfficeVO();

  getOfficeConfig() {
    return economy().getOfficeConfig();
  }
  getOfficeConfigAllNum() {
    return Object.keys(this.getOfficeConfig()).length;
  }
  getOfficeConfigByID(id: number) {
    return economy().getOfficeConfigByID(id);
  }

  /** Of the grandest office that is owned, being built or buildable. */
  getDefaultIndex() {
    const offices = Object.values(this.getOfficeConfig());
    return Math.max(
      0,
      offices.findLastIndex(({ id }) => this.getOfficeStateByID(id) !== OfficeState.Goto),
    );
  }

  // ---- owning

  getOfficeInfoByID(id: number) {
    return economy().getOfficeInfoByID(id);
  }
  getOfficeLevelByID(id: number) {
    return economy().getOfficeLevelByID(id);
  }
  getOfficeStateByID(id: number) {
    return economy().getOfficeStateByID(id);
  }

  setUsingOfficeID(id: number) {
    this.vo.usingID = id;
  }

  // ---- building

  getBuildCost(id: number) {
    return economy().getOfficeUnlockCost(id);
  }
  /** True when the gold covers the price. */
  getCanBuild(id: number) {
    return economy().canPay(this.getBuildCost(id));
  }
  buildOffice(id: number) {
    economy().buildOffice(id);
  }

  /** Seconds of construction left. */
  getBuildingTime(id: number) {
    return this.getOfficeInfoByID(id).buildTime;
  }
  setOfficeBuildTime(id: number, seconds: number) {
    economy().setOfficeBuildTime(id, seconds);
  }

  // ---- fixed names; the game itself never calls them

  getCurUseOfficeID() {
    return economy().getCurUseOfficeID();
  }

  getUsingOfficeID() {
    return this.vo.usingID;
  }

  getCanUnlock(id: number) {
    return this.getOfficeInfoByID(id).canUnlock;
  }
}
