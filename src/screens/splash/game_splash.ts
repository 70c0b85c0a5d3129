import type { Node } from '#engine';
import { Scene } from '../../frame/view/MVCS';
import { GameLaunch } from './GameLaunch';

/** Has the music ready for the scenes to come. */
export class game_splash extends Scene {
  /** Advice that some stores ask for. */
  GameTips!: Node;
  assetPkg = {
    prefabs: [],
    audios: ['morra3/audios/vantu_kel_bgmusic', 'morra3/audios/vantu_kel_game_bgmusic'],
    spriteframes: [],
  };

  start() {
    this.GameTips.active = GameLaunch.instance.getIsShowOppo();
  }
}
