/*
 * Carries out what the office popup's buttons ask for: building for gold or a video, and finishing
 * early for a video.
 */
import { economy } from '../economy/IdleGameCtrl';
import { OfficeState } from '../economy/IdleOffices';
import { forVideo } from '../parts/video';
import { officeCtrl } from '../screens';
import { UIOfficeData } from './UIOfficeData';

export class UIOfficeCtrl extends officeCtrl('UIOffice', UIOfficeData) {
  declare static instance: UIOfficeCtrl;

  /** Starts a construction for gold, or for a video when the gold is short. */
  unLockOffice(id: number) {
    const { data } = UIOfficeCtrl;
    if (!data.getCanBuild(id)) this.buildForVideo(id);
    else if (this.build(id)) {
      // Paid only after `build` has agreed, so an office that isn't in the `Lock` state costs
      // nothing.
      economy().pay(data.getBuildCost(id));
      data.saveAllData();
    }
  }

  private buildForVideo(id: number) {
    this.emit('gamelog', 'Officemoney_click');
    forVideo(null, () => {
      this.emit('gamelog', 'Officemoney_end');
      this.build(id);
    });
  }

  private build(id: number) {
    // Checked here, for both ways of paying, because the state may have changed while a video was
    // running.
    if (UIOfficeCtrl.data.getOfficeStateByID(id) !== OfficeState.Lock) return false;
    UIOfficeCtrl.data.buildOffice(id);
    this.emit('gamelog', `Unlock_office_0${id}`);
    return true;
  }

  finishByVideo(id: number) {
    // No seconds left means that the construction is due.
    forVideo('Officetime_%s', () => UIOfficeCtrl.data.setOfficeBuildTime(id, 0));
  }
}
