import type { EventHandlers } from '#engine';
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { Platform } from '../../hosts/Platform';
import type { LevelGameView } from './LevelGameView';

/** The ways out of the level screen. The level goes on until the next screen has loaded. */
export class LevelExit {
  readonly events: EventHandlers = { onBtnBackClick: () => this.goBack() };

  constructor(private readonly screen: LevelGameView) {}

  /** Back to the list of modes, or to the office's map. */
  goBack() {
    const { screen } = this;
    const { UIGameModeSelect, UIHome, UISkipView, UIPowerNoEnough } = Manager.Res.resPath;
    const isAdventure = GameData.instance.isAdventure();
    screen.click();
    screen.whenLoaded(isAdventure ? UIHome : UIGameModeSelect, () => {
      screen.stopWaiting();
      // they would take a price for this level
      for (const offer of [UISkipView, UIPowerNoEnough]) void Manager.UI.withdraw(offer);
      screen.ending.countBeforeLeaving();
      Platform.instance.hideBannerAd();
      if (!isAdventure) screen.emit(UIGameModeSelect);
      screen.emit('audio-stop-all');
      isAdventure ? this.goHome(screen.level) : screen.onClose();
    });
  }

  /** On the office's map the marker walks from the level just played to `next`. */
  goHome(next: number) {
    const { screen } = this;
    const { UIHome } = Manager.Res.resPath;
    screen.whenLoaded(UIHome, () => {
      screen.emit(UIHome, screen.level, next);
      screen.onClose();
    });
  }
}
