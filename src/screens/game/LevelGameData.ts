import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import { Data, VO } from '../../frame/view/MVCS';

class LevelGameVO extends VO {}

export class LevelGameData extends Data<LevelGameVO> {
  NAME = 'LevelGameData';
  _vo = new LevelGameVO();

  /** The levels of the mode that is played. */
  getMapCfg() {
    return Cfg.levelMap(GameData.instance.getRandomMapName());
  }

  getLevelID(level: number) {
    return this.getMapCfg()?.get(level)?.levelID ?? '-1';
  }
}
