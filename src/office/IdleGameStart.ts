import { clock, onReset } from '#engine';
import { ADVENTURE } from '../data/adventure';
import { GameData } from '../data/GameData';
import { EventSystem } from '../frame/EventSystem';
import { Manager } from '../frame/Manager';
import { loadAhead } from '../screens/parts/loadAhead';
import { controllers } from './controllers';
import { addFansProgress } from './fans/fansProgress';
import { UIGetFansCtrl } from './fans/UIGetFansCtrl';
import { closeScreen, officeScreens } from './screens';
import { registerTables } from './tables';

let created: Promise<void> | undefined;
onReset(() => void (created = undefined));

/** The one way into the office game. */
export class IdleGameStart {
  /** Once in a run; settles when all its data have read their saves. */
  static create() {
    return (created ??= new Promise(resolve => {
      registerTables();
      addFansProgress();
      for (const Controller of controllers) new Controller();
      swapCornerButtons();
      loadAhead(Manager.Res.resPath.UIHome, Manager.Res.resPath.UIGuide);
      clock.after(1, resolve);
    }));
  }

  /** Shows the map, at the first level that hasn't been won. */
  static async open() {
    await IdleGameStart.create();
    const { instance: data } = GameData;
    const { resPath } = Manager.Res;
    data.setGameMode(ADVENTURE);
    data.setCurLevel(data.getTopLevel() + 1);
    data.updateMapCount();
    EventSystem.emit(resPath.UIHome);
    loadAhead(...officeScreens.map(screen => resPath[screen]));
  }

  /** True when winning this level brings a fan whom the player hasn't met. */
  static bringsFan(level: number) {
    const fan = UIGetFansCtrl.data.getRoleRewardByLevel(level);
    return !!fan && GameData.instance.getFansIsNew(fan.id);
  }
}

/** The home button belongs to the map, the stamina bar to the levels. */
function swapCornerButtons() {
  const { UITTPower, UIHomeBtn, LevelGame, IdleGame } = Manager.Res.resPath;
  EventSystem.on('enter-map', () => {
    closeScreen(UITTPower);
    EventSystem.emit(UIHomeBtn);
  });
  for (const path of [LevelGame, IdleGame]) EventSystem.on(path, () => closeScreen(UIHomeBtn));
}
