import { economy } from '../economy/IdleGameCtrl';
import { OfficeState } from '../economy/IdleOffices';
import { PanelData, PanelVO } from '../parts/PanelData';
import { forVideo } from '../parts/video';
import { officeCtrl } from '../screens';
import { rowsOf, tables } from '../tables';

export class UIOfficeData extends PanelData {
  NAME = 'UIOfficeData';
  _vo = new PanelVO();

  /** Of the grandest office that is owned, being built or buildable. */
  getDefaultIndex() {
    return rowsOf(tables.Office).findLastIndex(({ id }) => economy().getOfficeStateByID(id) !== OfficeState.Goto);
  }
}

export class UIOfficeCtrl extends officeCtrl('UIOffice', UIOfficeData) {
  declare static instance: UIOfficeCtrl;

  /** Starts a construction for gold, or for a video when the gold is short. */
  unLockOffice(id: number) {
    const price = economy().getOfficeUnlockCost(id);
    if (!economy().canPay(price)) forVideo('Officemoney_%s', () => this.build(id));
    else if (this.build(id)) {
      economy().pay(price);
      economy().saveAllData();
    }
  }

  private build(id: number) {
    if (economy().getOfficeStateByID(id) !== OfficeState.Lock) return false;
    economy().buildOffice(id);
    this.emit('gamelog', `Unlock_office_0${id}`);
    return true;
  }

  finishByVideo(id: number) {
    forVideo('Officetime_%s', () => economy().setOfficeBuildTime(id, 0));
  }
}
