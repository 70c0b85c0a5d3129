import type { EventHandlers } from '#engine';
import { GameData } from '../../data/GameData';
import { clickLock } from '../../frame/Decorator';
import { Manager } from '../../frame/Manager';
import { HINT_PRICE, SKIP_PRICE } from '../parts/purse';
import { watchVideo } from '../parts/video';
import { GameLaunch } from '../splash/GameLaunch';
import type { LevelGameView } from './LevelGameView';
import { Phase } from './phase';

/** Hints and skips, which cost keys or a video. */
export class LevelHelp {
  readonly events: EventHandlers = {
    // the stamina bar's buttons lie in front of the guard
    onBtnTipsClick: touch => (touch && this.screen.guard.keeps(touch)) || this.askForHint(),
    onBtnNextClick: touch => {
      if (!touch || !this.screen.guard.keeps(touch)) return this.askForSkip();
      // the stamina bar has marked the level as skipped
      GameData.instance.setCurrentIsSuc(false);
    },
    'game-skip': () => this.skip(),
    game_tipsNum: () => this.onTipsNumChange(),
  };

  constructor(private readonly screen: LevelGameView) {}

  /** The video helps in the level that it was asked for, until that has been won. */
  private watch(reward: () => void) {
    const { screen } = this;
    const { instance: data } = GameData;
    const entry = data.getResultTimes();
    watchVideo(() => screen.isValid && data.getResultTimes() === entry && this.isNeeded && reward());
  }

  private get isNeeded() {
    return this.screen.phase === Phase.Playing;
  }

  /** Sells something only when its popup can open at once. The level may have been won by then. */
  private sell(path: string, offer: () => void) {
    this.screen.whenLoaded(path, () => this.isNeeded && offer());
  }

  // ---- hints

  askForHint() {
    const { screen } = this;
    if (!this.isNeeded) return;
    screen.click();
    screen.emit('gamelog', `leve_TipsClick_${screen.levelName}`);
    this.sell(Manager.Res.resPath.UITipsView, () => this.sellHint());
  }

  /** The first hint of a level costs keys or a video; after that it is free to look at. */
  private sellHint() {
    const { instance: data } = GameData;
    if (data.getTipNumber() >= 1) return this.showHint();
    if (data.getKey() < HINT_PRICE) return this.watch(() => this.onVideoTipsSuccess());
    this.openPaidHint();
    data.addKey(-HINT_PRICE);
  }

  private onVideoTipsSuccess() {
    const { screen } = this;
    // an earlier tap's video has paid already
    if (GameData.instance.getTipNumber() >= 1) return;
    this.openPaidHint();
    if (GameLaunch.instance.isOpenPowerSystem) screen.emit('levelVideoTipClose2');
    screen.emit('gamelog', `tip${GameData.instance.getTipNumber()}_ads`);
  }

  private openPaidHint() {
    const { instance: data } = GameData;
    data.setTipNumber(data.getTipNumber() + 1);
    this.showHint();
    this.onTipsNumChange();
  }

  private showHint() {
    const { screen } = this;
    screen.emit(Manager.Res.resPath.UITipsView, { level: screen.level });
  }

  private onTipsNumChange() {
    const { screen } = this;
    screen.hintPrice.show();
    screen.emit('gamelog', `level_tip${GameData.instance.getTipNumber()}_${screen.levelName}`);
  }

  // ---- skips

  @clickLock(1)
  askForSkip() {
    const { screen } = this;
    if (!this.isNeeded) return;
    screen.click();
    if (GameData.instance.getKey() >= SKIP_PRICE) {
      return this.sell(Manager.Res.resPath.UISkipView, () => this.offerSkip());
    }
    this.watch(() => {
      this.skip();
      screen.emit('gamelog', 'skip_ads');
    });
  }

  offerSkip() {
    this.screen.emit(Manager.Res.resPath.UISkipView);
  }

  /** The skip has been paid for. */
  skip() {
    const { screen } = this;
    if (!screen.isUnderWay) return;
    screen.emit('gamelog', `level_skip_${screen.levelName}`);
    screen.ending.gameResult(true);
  }
}
