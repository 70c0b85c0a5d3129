/*
 * Turns events from the map, the company and the advisers into tutorial chains. Each trigger goes
 * through begin(), which drops a chain whose step 1 is finished, parks it while the offline
 * earnings show, or sets it to step 1 and opens the overlay. closeView() ends the running chain
 * and resets index and step to none.
 */
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { closeScreen, officeCtrl } from '../screens';
import { Chain } from './chains';
import { type GuideButtonInfo, UIGuideData } from './UIGuideData';

const FIRST_ADVISER = 1;

/** Starts each chain of the tutorial when its screen is first seen. */
export class UIGuideCtrl extends officeCtrl('UIGuide', UIGuideData) {
  declare static instance: UIGuideCtrl;

  /** While the offline earnings are on the screen, a chain waits. */
  private isHeld = false;
  private waiting = Chain.None;

  override registerEventListener() {
    this.on(this.path, this.onOpenUIGuideView, this);
    this.on('reg-guide', this.onRegGuide, this);
    this.on('enter-map', this.onEnterMap, this);
    this.on('reward-effend', this.onItemReward, this);
    this.on('enter-idle', this.onEnterIdle, this);
    this.on('adviser-open', this.onAdviserOpen, this);
    this.on(Manager.Res.resPath.UIOfflineReward, this.onOfflineReward, this);
    this.on('offline-close', this.onOfflineClose, this);
  }

  private onRegGuide(info: GuideButtonInfo) {
    UIGuideCtrl.data.setGuideButtonInfo(info);
  }

  private onEnterMap() {
    // A top level of 0 or 1 still starts the lesson; from 2 on the player is taken to know the
    // map.
    if (GameData.instance.getTopLevel() <= 1) this.begin(Chain.Map);
  }

  private onItemReward(itemID: number) {
    if (itemID === FIRST_ADVISER) this.begin(Chain.FirstAdviser);
  }

  private onEnterIdle() {
    this.begin(Chain.Company);
  }

  private onAdviserOpen() {
    this.begin(Chain.Upgrade);
  }

  private begin(chain: Chain) {
    const { data } = UIGuideCtrl;
    if (data.getGuideIsFinish(chain, 1)) return;
    if (this.isHeld) {
      // There is one slot, so a later chain replaces one that already waits.
      this.waiting = chain;
      return;
    }
    data.initGuide(chain);
    this.onOpenUIGuideView();
  }

  onOpenUIGuideView() {
    const { data } = UIGuideCtrl;
    const [chain, step] = [data.getGuideIndex(), data.getGuideStep()];
    this.after(0, () => this.open());
    this.emit('gamelog', `Guide_${chain}_${step}`);
    this.emit('guide-begin', chain, step);
  }

  private onOfflineReward() {
    this.isHeld = true;
    this.closeView();
  }

  private onOfflineClose() {
    const chain = this.waiting;
    // The hold has to go before begin() runs, or the chain would be parked again.
    this.isHeld = false;
    this.waiting = Chain.None;
    if (chain !== Chain.None) this.begin(chain);
  }

  /** Ends the running chain, wherever it stands. The overlay hears "guide-end" and gives a borrowed button back. */
  closeView() {
    const { data } = UIGuideCtrl;
    const chain = data.getGuideIndex();
    this.cancel();
    data.skipRest(chain);
    data.checkGuideIsAllEnd();
    // Listeners get the step at which the chain stopped, so the reset to 0 has to come after this
    // event.
    this.emit('guide-end', chain, data.getGuideStep());
    closeScreen(this.path);
    data.setGuideIndex(Chain.None);
    data.setGuideStep(0);
  }
}
