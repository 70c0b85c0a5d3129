import type { EventHandlers } from '#engine';
import { GameData } from '../../data/GameData';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { giveKeys, givePower, SKIP_PRICE } from '../parts/purse';
import { watchVideo } from '../parts/video';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { wobble } from './attention';
import type { LevelGameView } from './LevelGameView';

/** Seconds between two wobbles of the button, while the player can't afford a skip. */
const REMINDER = 10;

/** The button that brings keys for a video, or stamina where levels cost some. */
export class AddButton {
  readonly events: EventHandlers = { 'video-key': () => this.offerVideo() };

  constructor(private readonly screen: LevelGameView) {}

  offerVideo() {
    const { screen } = this;
    screen.click();
    screen.emit('gamelog', 'addkey_click');
    if (switchNumber('Adpannel') === 1) return screen.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Asked);
    watchVideo(() => {
      GameLaunch.instance.isOpenPowerSystem ? givePower(switchNumber('staminaPerAds')) : giveKeys();
      screen.emit('gamelog', 'addkey_ads');
    });
  }

  /** Reminds the player for as long as the level stands. */
  remind() {
    const { screen } = this;
    screen.every(REMINDER, () => void (GameData.instance.getKey() < SKIP_PRICE && wobble(screen.imgBotVideo)));
  }
}
