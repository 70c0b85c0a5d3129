/*
 * Holds the level whose hint is shown and a count of hints, and finds hint rows. `init` has to
 * fill the map before the first lookup.
 */
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import type { TipsRow } from '../../data/rows';
import { Data, VO } from '../../frame/view/MVCS';

export class UITipsVO extends VO {
  tipsNum = 0;
  level = 0;
}

export class UITipsData extends Data<UITipsVO> {
  override NAME = 'UITipsData';
  override _vo = new UITipsVO();
  readonly configByLevelID = new Map<string, TipsRow>();

  override init() {
    for (const row of Object.values(Cfg.Tips.getAll())) this.configByLevelID.set(row.levelID, row);
  }

  /** The hint of a level number in the table that `getMapName` names. */
  getConfigByLevel(level: number) {
    // Two steps: level number to level row, then its `levelID` to the hint row. The result is
    // undefined when the table, the level or its hint is missing, so callers must allow for that.
    const row = Cfg.levelMap(GameData.instance.getMapName())?.get(level);
    return row && this.configByLevelID.get(row.levelID);
  }

  setTipsNum(count: number) {
    this.vo.tipsNum = count;
  }

  getLevel() {
    return this.vo.level;
  }
  setLevel(level: number) {
    this.vo.level = level;
  }

  // ---- fixed names; the game itself never calls them

  getTipsNum() {
    return this.vo.tipsNum;
  }

  addTipsNum(count: number) {
    this.vo.tipsNum += count;
  }
}
