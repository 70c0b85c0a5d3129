/*
 * Shows how long the player was away and what that earned, and collects it when the popup is left.
 * The seconds live in the controller's data, which the view reads on opening and sets to zero on
 * leaving. Closing and plain collecting share one path: reward first, then leave. That order
 * matters, because reward works out the gold from the same seconds that leave clears.
 */
import { part } from '#engine';
import { pill, white } from '#scenery';
import { formatStr } from '../../data/texts';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { shining } from '../../screens/parts/shining';
import { forVideo } from '../parts/video';
import { amount, FAINT, GOLD, line, modal, plate, popup, setInteractable, videoPill, write } from '../parts/widgets';
import { UIOfflineRewardCtrl } from './UIOfflineRewardCtrl';

/** Seconds in which the video is the only choice. */
const VIDEO_FIRST = 3;
/**
 * The caption of btnRewardMult and the name of its report say three as well, so all of them have
 * to change together.
 */
const VIDEO_FACTOR = 3;

/** What the company earned while the player was away. */
export class UIOfflineRewardView extends View {
  private readonly data = UIOfflineRewardCtrl.data;
  private isLeaving = false;

  clickHandlers(): ClickEntry[] {
    const { dict } = this;
    return [
      [dict.btnReward, this.onBtnRewardClick],
      [dict.btnClose, this.onBtnCloseClick],
      [dict.btnRewardMult, this.onbtnRewardMultClick],
    ];
  }

  onOpen() {
    this.updateView();
    this.buttonCloseAction();
  }

  private updateView() {
    const time = TimeUtils.instance.getDHMS(this.data.getOfflineTime());
    // The four placeholders take days, hours, minutes and seconds in the order of the spread:
    // 93784 seconds read as 1, 2, 3 and 4.
    write(this.dict.lblOfflineTime, formatStr('%d天%d时%d分%d秒', ...time));
    write(this.dict.lblOfflineGold, this.data.getOfflineTimeGold().getNumStr());
  }

  /** Holds back the two buttons that collect without a video. */
  private buttonCloseAction() {
    this.cancel();
    this.allowSingle(false);
    this.after(VIDEO_FIRST, () => this.allowSingle(true));
  }

  private allowSingle(isAllowed: boolean) {
    this.dict.btnClose!.active = isAllowed;
    // This button stays in sight and turns grey while it is held back, whereas the close button
    // vanishes altogether.
    setInteractable(this.dict.btnReward!, isAllowed, white);
  }

  /** Closing collects too. */
  private onBtnCloseClick() {
    this.onBtnRewardClick();
  }

  private onBtnRewardClick() {
    // leave sets the flag before the closing starts, so a second tap during the closing can't
    // collect again.
    if (this.isLeaving) return;
    click();
    this.emit('gamelog', 'Offline_X1collect');
    UIOfflineRewardCtrl.instance.reward();
    this.leave();
  }

  /** The popup doesn't wait for the video; one that is cut short pays nothing. */
  private onbtnRewardMultClick() {
    if (this.isLeaving) return;
    click();
    const seconds = this.data.getOfflineTime();
    const pay = () => UIOfflineRewardCtrl.instance.reward(VIDEO_FACTOR, seconds);
    if (forVideo('Offline_X3collect_%s', pay)) this.leave();
  }

  private leave() {
    this.isLeaving = true;
    // onOpenUIOfflineRewardView adds new seconds to the stored ones, and onClosed opens the popup
    // again if any are left. Without the zero, time that is already paid would be offered once
    // more.
    this.data.setOfflineTime(0);
    this.onClose().then(() => this.emit('offline-close'));
  }
}

export default modal(
  'UIOfflineReward',
  part(UIOfflineRewardView),
  popup(
    '欢迎回来！',
    { height: 840 },
    shining('imgMoon', 'first-quarter-moon-face', { y: 245, width: 150 }),
    line('lblWorked', '公司替你工作了', { y: 110, color: FAINT }, 34, 540),
    line('lblOfflineTime', '', { y: 56 }, 46, 540),
    plate('earned', { y: -50, width: 460, height: 116 }, white, amount('lblOfflineGold', GOLD, {}, 60, 420)),
    videoPill('btnRewardMult', '三倍领取', { y: -195, width: 420, height: 110 }),
    pill('btnReward', '领取', { y: -325, width: 280, height: 92 }),
  ),
);
