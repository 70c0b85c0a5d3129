import { Cfg } from '../../data/Cfg';
import type { GameModeRow } from '../../data/rows';
import { switchNumber } from '../../frame/host';
import { Data, VO } from '../../frame/view/MVCS';

export class UIGameModeSelectVO extends VO {}

export class UIGameModeSelectData extends Data<UIGameModeSelectVO> {
  override NAME = 'UIGameModeSelectData';
  override _vo = new UIGameModeSelectVO();
  /** The modes on offer by the numbers of their rows, in the order of the table. */
  config = new Map<number, GameModeRow>();
  configByGameMode = new Map<number, GameModeRow>();

  override init() {
    this.readModes();
    this.on('bms-switch', this.readModes, this);
  }

  /** The configuration server may offer fewer of them. */
  private readModes() {
    const least = switchNumber('GameModeFlag');
    this.config.clear();
    for (const row of Object.values(Cfg.GameMode.getAll())) {
      const isOffered = row.BMSFlag >= least;
      console.log('[GameMode] --> ', row.BMSFlag, least, isOffered, JSON.stringify(row));
      if (isOffered) this.config.set(row.id, row);
      this.configByGameMode.set(row.GameModeID, row);
    }
  }

  getConfigByIndex(index: number): GameModeRow | undefined {
    return [...this.config.values()][index];
  }
  getFirstIndexModeInfo() {
    return this.getConfigByIndex(0);
  }

  // ---- fixed names; the game itself never calls them

  getCfgByGameModeId(mode: number) {
    return this.configByGameMode.get(mode);
  }
}
