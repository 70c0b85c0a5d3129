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

  registerEventListener() {
    super.registerEventListener();
    this.on('reg-guide', this.onRegGuide, this);
    this.on('enter-map', () => GameData.instance.getTopLevel() <= 1 && this.begin(Chain.Map), this);
    this.on('reward-effend', (itemID: number) => itemID === FIRST_ADVISER && this.begin(Chain.FirstAdviser), this);
    this.on('enter-idle', () => this.begin(Chain.Company), this);
    this.on('adviser-open', () => this.begin(Chain.Upgrade), this);
    this.on(Manager.Res.resPath.UIOfflineReward, this.onOfflineReward, this);
    this.on('offline-close', this.onOfflineClose, this);
  }

  private onRegGuide(info: GuideButtonInfo) {
    UIGuideCtrl.data.setGuideButtonInfo(info);
  }

  private begin(chain: Chain) {
    const { data } = UIGuideCtrl;
    if (data.getGuideIsFinish(chain, 1)) return;
    if (this.isHeld) {
      this.waiting = chain;
      return;
    }
    data.initGuide(chain);
    this.emit(Manager.Res.resPath.UIGuide);
  }

  onOpen() {
    const { guideIndex, guideStep } = UIGuideCtrl.data.vo;
    this.after(0, () => super.onOpen());
    this.emit('gamelog', `Guide_${guideIndex}_${guideStep}`);
    this.emit('guide-begin', guideIndex, guideStep);
  }

  private onOfflineReward() {
    this.isHeld = true;
    this.closeView();
  }

  private onOfflineClose() {
    const chain = this.waiting;
    this.isHeld = false;
    this.waiting = Chain.None;
    if (chain !== Chain.None) this.begin(chain);
  }

  /** Ends the running chain, wherever it stands. The overlay hears "guide-end" and gives a borrowed button back. */
  closeView() {
    const { data } = UIGuideCtrl;
    const { guideIndex, guideStep } = data.vo;
    this.cancel();
    data.skipRest(guideIndex);
    data.checkGuideIsAllEnd();
    this.emit('guide-end', guideIndex, guideStep);
    closeScreen(Manager.Res.resPath.UIGuide);
    data.initGuide(Chain.None);
  }
}
