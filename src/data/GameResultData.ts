import { Cfg } from './Cfg';
import { GameData } from './GameData';
import type { ResultRow } from './rows';

/** The win lines by the level that they belong to. */
export class GameResultData {
  configByLevelID = new Map<string, ResultRow>();

  constructor() {
    this.init();
  }

  init() {
    for (const row of Object.values(Cfg.Result.getAll())) this.configByLevelID.set(`${row.levelID}`, row);
  }

  /** The win line of a level number in the table that `getMapName` names. */
  getConfigByLevel(level: number) {
    const levelID = Cfg.levelMap(GameData.instance.getMapName())?.get(level)?.levelID;
    return levelID === undefined ? undefined : this.configByLevelID.get(levelID);
  }
}
