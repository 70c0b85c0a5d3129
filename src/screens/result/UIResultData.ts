import { GameResultData } from '../../data/GameResultData';
import { Data, VO } from '../../frame/view/MVCS';

export class UIResultVO extends VO {
  /** The level that was won. */
  level = 0;
}

export class UIResultData extends Data<UIResultVO> {
  override NAME = 'UIResultData';
  override _vo = new UIResultVO();
  private readonly lines = new GameResultData();

  /** The win line of a level number in the table that `getMapName` names. */
  getConfigByLevel(level: number) {
    return this.lines.getConfigByLevel(level);
  }

  getGameLevel() {
    return this.vo.level;
  }
  setGameLevel(level: number) {
    this.vo.level = level;
  }

  // ---- fixed names; the game itself never calls them

  readonly configByLevelID = this.lines.configByLevelID;
}
