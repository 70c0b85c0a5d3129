/*
 * Holds the state of one gift round and announces changes to it. Controller and view share one
 * instance: the controller writes hits, and the view listens for the two events and reads the
 * values back through the getters.
 */
import { Data, VO } from '../../frame/view/MVCS';

export class UIPowerRewardVO extends VO {
  /** How full the bar is, 0 to 1. */
  progress = 0;
  /** 0 is the tap page, 1 the reward page. */
  viewPageIndex = 0;
  /** The hits so far. */
  rewardNum = 0;
  /** The hits that fill the bar. */
  hitMax = 8;
}

type Progress = Pick<UIPowerRewardVO, 'progress' | 'viewPageIndex' | 'rewardNum'>;

export class UIPowerRewardData extends Data<UIPowerRewardVO> {
  override NAME = 'UIPowerRewardData';
  override _vo = new UIPowerRewardVO();

  resetData() {
    // hitMax is left out because it stays the same from round to round.
    this.setData({ progress: 0, viewPageIndex: 0, rewardNum: 0 });
  }
  setData({ progress, viewPageIndex, rewardNum }: Progress) {
    this.setProgressNum(progress);
    this.setViewPageIndex(viewPageIndex);
    this.setRewardNum(rewardNum);
  }

  getProgressNum() {
    return this.vo.progress;
  }
  setProgressNum(progress: number) {
    this.vo.progress = progress;
    this.emit('power-progress');
  }
  addProgressNum(share: number) {
    // The sum isn't capped here; the caller stops at hitMax, and eight steps of 1/8 make exactly
    // 1.
    this.setProgressNum(this.vo.progress + share);
  }

  getViewPageIndex() {
    return this.vo.viewPageIndex;
  }
  setViewPageIndex(page: number) {
    // Emits nothing, unlike its neighbours, so whoever changes the page must redraw it.
    this.vo.viewPageIndex = page;
  }

  getRewardNum() {
    return this.vo.rewardNum;
  }
  setRewardNum(hits: number) {
    this.vo.rewardNum = hits;
    this.emit('power-reward-num');
  }
  addRewardNum(hits: number) {
    this.setRewardNum(this.vo.rewardNum + hits);
  }

  getHitMaxNum() {
    return this.vo.hitMax;
  }
}
