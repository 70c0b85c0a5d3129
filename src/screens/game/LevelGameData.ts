import type { Node } from '#engine';
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import { Data, VO } from '../../frame/view/MVCS';

class LevelGameVO extends VO {}

export class LevelGameData extends Data<LevelGameVO> {
  override NAME = 'LevelGameData';
  override _vo = new LevelGameVO();
  /** The bottom bar is visible. */
  isShowBot = true;
  /** The face of the add button, on which the stamina bar shows what a video brings. */
  addFace: Node | null = null;
  /** The icon on it. The stamina bar's own takes its place, and wobbles with it. */
  addIcon: Node | null = null;
  /** The level whose result shows was skipped. */
  isSkipped = false;

  /** The level table of the current mode. */
  getMapCfg() {
    return Cfg.levelMap(GameData.instance.getRandomMapName());
  }

  getRow(level: number) {
    return this.getMapCfg()?.get(level);
  }

  // ---- fixed names; the game itself never calls them

  getLevelID(level: number) {
    return this.getRow(level)?.levelID ?? '-1';
  }
}
