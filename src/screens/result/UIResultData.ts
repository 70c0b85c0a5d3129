import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import type { ResultRow } from '../../data/rows';
import { Data, VO } from '../../frame/MVCS';

export class UIResultVO extends VO {
  /** The one that was won. */
  level = 0;
}

export class UIResultData extends Data<UIResultVO> {
  NAME = 'UIResultData';
  _vo = new UIResultVO();
  readonly configByLevelID = new Map<string, ResultRow>();

  init() {
    for (const row of Object.values(Cfg.Result.getAll())) this.configByLevelID.set(`${row.levelID}`, row);
  }

  /** What is said after a level of the table that was named last. */
  getConfigByLevel(level: number) {
    const row = Cfg.levelMap(GameData.instance.getMapName())?.get(level);
    return row && this.configByLevelID.get(row.levelID);
  }

  getGameLevel() {
    return this.vo.level;
  }
  setGameLevel(level: number) {
    this.vo.level = level;
  }
}
