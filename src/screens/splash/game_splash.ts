import type { Node } from '#engine';
import { Scene } from '../../frame/view/MVCS';
import { GameLaunch } from './GameLaunch';

/** The splash scene's view. It preloads the music. */
export class game_splash extends Scene {
  /** The health advice that some stores require. */
  GameTips!: Node;
  override assetPkg = {
    prefabs: [],
    audios: ['morra3/audios/vantu_kel_bgmusic', 'morra3/audios/vantu_kel_game_bgmusic'],
    spriteframes: [],
  };

  override start() {
    this.GameTips.active = GameLaunch.instance.getIsShowOppo();
  }
}
