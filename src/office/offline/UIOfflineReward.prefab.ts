/*
 * Offers the pay for the time away, either as it is or multiplied for a video. On opening, the
 * view writes the offered time and gold and holds back the plain way for a few seconds. Both ways
 * pass the choice to `UIOfflineRewardCtrl` and then meet in `leave`, which ends the offer, closes
 * the popup and reports when it is closed.
 */
import { Label, type Node, needs, part, partOf, pic } from '#engine';
import { pill, white } from '#scenery';
import { formatStr } from '../../data/texts';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { shining } from '../../screens/parts/shining';
import {
  amount,
  cornerClose,
  FAINT,
  GOLD,
  line,
  modal,
  plate,
  popup,
  setInteractable,
  videoPill,
} from '../parts/widgets';
import { UIOfflineRewardCtrl } from './UIOfflineRewardCtrl';

/** Seconds in which the video is the only choice. */
const VIDEO_FIRST = 3;
/**
 * The button promises three times the pay in words, so its caption has to change along with this
 * number.
 */
const VIDEO_FACTOR = 3;

/** What the company earned while the player was away. */
export class UIOfflineRewardView extends View {
  btnClose!: Node;
  btnReward!: Node;
  btnRewardMult!: Node;
  lblOfflineTime = needs(Label);
  lblOfflineGold = needs(Label);

  private readonly data = UIOfflineRewardCtrl.data;
  /**
   * Set by the first choice and checked by both, so that a second tap during the closing can't
   * collect again.
   */
  private isLeaving = false;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnReward, this.onBtnRewardClick],
      [this.btnClose, this.onBtnCloseClick],
      [this.btnRewardMult, this.onbtnRewardMultClick],
    ];
  }

  override onOpen() {
    this.updateView();
    this.buttonCloseAction();
  }

  private updateView() {
    const { seconds, gold } = this.data.getOffered();
    // Days, hours, minutes and seconds fill the four places in turn: 90061 seconds are 1, 1, 1 and
    // 1.
    this.lblOfflineTime.text = formatStr('%d天%d时%d分%d秒', ...TimeUtils.instance.getDHMS(seconds));
    this.lblOfflineGold.text = gold.getNumStr();
  }

  /** Holds back the two buttons that collect without a video. */
  private buttonCloseAction() {
    this.cancel();
    this.allowSingle(false);
    this.after(VIDEO_FIRST, () => this.allowSingle(true));
  }

  private allowSingle(isAllowed: boolean) {
    // The close button disappears for the wait, while the other one stays in view but can't be
    // pressed.
    this.btnClose.active = isAllowed;
    setInteractable(this.btnReward, isAllowed, white);
  }

  /** Closing collects too. */
  private onBtnCloseClick() {
    this.onBtnRewardClick();
  }

  private onBtnRewardClick() {
    if (this.isLeaving) return;
    click();
    this.emit('gamelog', 'Offline_X1collect');
    UIOfflineRewardCtrl.instance.reward();
    this.leave();
  }

  /** The popup doesn't wait for the video. */
  private onbtnRewardMultClick() {
    if (this.isLeaving) return;
    click();
    // The controller is called while the offer still stands, for `leave` ends it.
    UIOfflineRewardCtrl.instance.rewardForVideo(VIDEO_FACTOR);
    this.leave();
  }

  private leave() {
    this.isLeaving = true;
    this.data.endOffer();
    // The controller hears of it only once the closing has finished, not when it begins.
    this.onClose().then(() => UIOfflineRewardCtrl.instance.onClosed());
  }
}

const SIZE = { width: 620, height: 840 };
const btnClose = cornerClose(SIZE);
const btnReward = pill('btnReward', '领取', { y: -325, width: 280, height: 92 });
const btnRewardMult = videoPill('btnRewardMult', '三倍领取', { y: -195, width: 420, height: 110 });
const lblOfflineTime = line('lblOfflineTime', '', { y: 56 }, 46, 540);
/**
 * The gold's label sits inside this amount, so the view gets it through `partOf`, and the plate
 * gets the whole.
 */
const gold = amount('lblOfflineGold', GOLD, {}, 60, 420);

export default modal(
  'UIOfflineReward',
  part(UIOfflineRewardView, {
    btnClose,
    btnReward,
    btnRewardMult,
    lblOfflineTime,
    lblOfflineGold: partOf(gold, Label),
  }),
  popup(
    '欢迎回来！',
    SIZE,
    btnClose,
    shining('imgMoon', pic('first-quarter-moon-face'), { y: 245, width: 150 }),
    line('lblWorked', '公司替你工作了', { y: 110, color: FAINT }, 34, 540),
    lblOfflineTime,
    plate('earned', { y: -50, width: 460, height: 116 }, white, gold),
    btnRewardMult,
    btnReward,
  ),
);
