/*
 * Runs the gift screen from the first tap to the reward and builds its prefab. A tap is counted in
 * the data at once but its animation is queued, so the count can run ahead of what the player
 * sees. The last queued hit leads to the end animation, which fades the doll and then unlocks the
 * reward buttons. Taking the reward or giving it up closes the screen and asks for the next level.
 */
import {
  audio,
  backOut,
  InputBlocker,
  Label,
  type Node,
  needs,
  node,
  Prefab,
  ProgressBar,
  part,
  Skeleton,
  type Sound,
  sound,
  tween,
} from '#engine';
import { GameData } from '../../data/GameData';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { pageGround } from '../parts/ground';
import { givePower } from '../parts/purse';
import { Offer } from '../parts/video';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { boxingRing, giftFields } from './boxingRing';
import { UIPowerRewardCtrl } from './UIPowerRewardCtrl';

/**
 * A function, so that the label and the payout both read the switch when they need it.
 */
const gift = () => switchNumber('staminaPerGift');

/** A break between two stories: a doll is hit for stamina. However it ends, the next level follows. */
export class UIPowerRewardView extends View {
  skeleton = needs(Skeleton);
  hitAudio!: Sound;
  powerRoot!: Node;
  lblPowerRewardNum = needs(Label);
  /** The tap page. */
  hitting!: Node;
  progress = needs(ProgressBar);
  btnHit!: Node;
  /** The reward page. */
  reward!: Node;
  btnReward!: Node;
  btnGiveUp!: Node;

  private data = UIPowerRewardCtrl.data;
  /** Taps whose hit animation hasn't started yet. */
  private animHitNum = 0;
  private isAnim = false;
  /** Hit animations started so far. */
  private playEndTimes = 0;
  /** True once the reward page's buttons work. */
  private isCanGive = false;
  private readonly offer = new Offer();
  private isLeaving = false;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnHit, this.onBtnHitClickCallBack],
      [this.skeleton, this.onBtnHitClickCallBack],
      [this.btnReward, this.onBtnRewardClickCallBack],
      [this.btnGiveUp, this.onBtnGiveUpClickCallBack],
    ];
  }

  override registerEventListener() {
    this.on('power-progress', this._updateProgress, this);
    this.on('power-reward-num', this.onRewardNumChangeCallBack, this);
    // the mode list opens beneath this screen, so this screen has to close
    this.on(Manager.Res.resPath.UIGameModeSelect, this.leave, this);
  }

  override onLoadComplete() {
    // Any animation other than 'end' counts as a finished hit, so a further animation on this
    // skeleton would advance the queue too.
    this.skeleton.onEnd = name => (name === 'end' ? this.showReward() : this.onHitSeen());
  }

  override onOpen() {
    this.onRefresh();
    this.emit('gamelog', 'Gift_appear');
    Platform.instance.showBannerAd();
  }

  override onRefresh() {
    this._updatePage();
    this._updateProgress();
  }

  // ---- the doll

  private onBtnHitClickCallBack() {
    // Compares the booked hits, not the animated ones: after the eighth tap further taps are
    // dropped, even while earlier ones are still waiting in the queue.
    if (this.data.getRewardNum() >= this.data.getHitMaxNum()) return;
    this.animHitNum++;
    this.playHits();
    UIPowerRewardCtrl.instance.onHit();
  }

  /** Every tap gets its own hit, one after the other. */
  private playHits() {
    if (this.isAnim) return;
    if (this.animHitNum > 0) {
      this.isAnim = true;
      this.playEndTimes++;
      this.animHitNum--;
      // the glove alternates sides
      this.skeleton.node.scaleX *= -1;
      this.skeleton.set(0, 'animation');
      audio.effect(this.hitAudio);
    } else if (this.data.getRewardNum() >= this.data.getHitMaxNum()) {
      // Stays true from here on, since only onHitSeen clears it and 'end' doesn't lead there. That
      // keeps the end animation from starting twice.
      this.isAnim = true;
      this.skeleton.set(0, 'end');
    }
  }

  private onHitSeen() {
    this.isAnim = false;
    this.playHits();
    this._updateLblPowerNum();
  }

  private _updateLblPowerNum() {
    // With a gift of 10, three of eight hits give 3.75 and show x3. Rounding down keeps the full
    // amount back until the eighth hit.
    const share = Math.min(1, this.playEndTimes / this.data.getHitMaxNum());
    this.lblPowerRewardNum.text = `x${Math.floor(share * gift())}`;
  }

  private showReward() {
    tween(this.skeleton.node)
      .to(0.4, { opacity: 0 })
      .call(() => {
        tween(this.powerRoot).to(0.6, { y: 40, scale: 2 }, backOut);
        // The buttons work about 1.4 seconds after the end animation: 0.4 for the fade and 1 for
        // this wait, during which the number grows.
        this.after(1, () => {
          this.isCanGive = true;
          tween(this.reward).to(0.2, { opacity: 255 });
        });
      });
  }

  private _updateProgress() {
    tween(this.progress).to(0.2, { progress: this.data.getProgressNum() });
  }

  private onRewardNumChangeCallBack() {
    // Comes with the eighth tap, while hits may still be playing. The reward page is active from
    // then on, which is why its buttons also check isCanGive.
    if (this.data.getRewardNum() >= this.data.getHitMaxNum()) this.showPage(1);
  }

  private showPage(page: number) {
    this.data.setViewPageIndex(page);
    this._updatePage();
  }

  private _updatePage() {
    const page = this.data.getViewPageIndex();
    this.hitting.active = page === 0;
    this.reward.active = page === 1;
  }

  // ---- the reward

  private get canChoose() {
    return this.isCanGive && !this.isLeaving;
  }

  private onBtnRewardClickCallBack() {
    if (!this.canChoose) return;
    UIPowerRewardCtrl.instance.onReward();
    this.emit('gamelog', 'Gift_click');
    this.offer.take(() => {
      this.emit('gamelog', 'Gift_ads');
      // Comes before onClose, which emits 'game-next', so the stamina is given before the next
      // level is asked for.
      givePower(gift());
      this.onClose();
    });
  }

  private onBtnGiveUpClickCallBack() {
    if (!this.canChoose) return;
    // Without stamina, giving up only opens the offer. This screen stays and isLeaving remains
    // false, so both buttons can still be used.
    if (GameData.instance.getPowerNow() <= 0) return this.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Story);
    this.onClose();
    this.emit('gamelog', 'Gift_giveup');
  }

  override async onClose() {
    // Keeps a second call from emitting 'game-next' again and skipping a level.
    if (this.isLeaving) return;
    this.emit('game-next');
    await this.leave();
  }

  /**
   * Closes without asking for the next level, as the mode list needs. Calling super.onClose avoids
   * the override above, which would return early now that isLeaving is set.
   */
  private leave() {
    this.isLeaving = true;
    Platform.instance.hideNativeAdvanceBigBanner();
    return super.onClose();
  }
}

export default new Prefab(
  node(
    'UIPowerRewardView',
    {},
    part(UIPowerRewardView, { ...giftFields, hitAudio: sound('bonk') }),
    part(InputBlocker),
    pageGround(),
    ...boxingRing,
  ),
);
