import { switchNumber } from '../frame/host';
import { Cfg } from './Cfg';
import { GameLevels } from './GameLevels';
import type { GameModeRow } from './rows';

/** Which modes are open, finished or next. A mode is always named by its `GameModeID`. */
export class GameModes extends GameLevels {
  private get modes(): GameModeRow[] {
    return Object.values(Cfg.GameMode.getAll());
  }

  /**
   * A mode that was opened by a video, or in which a level was passed, stays open. Whether another one is due is up to
   * the main mode's progress, unless the caller knows better.
   */
  getGameModeIsUnlock(mode: number, isDue = this.isReached(mode)) {
    return this.getGameModeUnlockByVideo(mode) || this.getTopLevelByGameMode(mode) > 0 || isDue;
  }
  private isReached(mode: number) {
    const row = this.modes.find(row => row.GameModeID === mode);
    return row !== undefined && this.getFirstGameModeTopLevel() >= row.UnlockLevel;
  }
  getGameModeUnlockByVideo(mode: number) {
    return !!this._vo.gameModeUnlockByVideo[mode];
  }
  setGameModeUnlockByVideo(mode: number, value: number) {
    this._vo.gameModeUnlockByVideo[mode] = value;
  }

  /** Counts the modes that are open, in the order of the table, up to the first locked one. */
  updateCurUnlockGameModeIndex(announce = false) {
    const { modes, _vo: record } = this;
    let count = record.curGameModeUnlockIndex;
    while (count < modes.length && this.getGameModeIsUnlock(modes[count]!.GameModeID)) count++;
    if (announce && count > record.curGameModeUnlockIndex) record.newGameMode = modes[count - 1]!.GameModeID;
    record.curGameModeUnlockIndex = count;
  }

  /** The mode that was unlocked and not yet announced; 0 is none. */
  getNewGameMode() {
    return this._vo.newGameMode;
  }
  setNewGameMode(mode: number) {
    this._vo.newGameMode = mode;
  }

  /** How many main levels are missing until a mode opens, or the next locked one; 0 when all are open. */
  getNextGameModeUnlockLevel(mode?: number) {
    const row = mode ? this.modes.find(row => row.GameModeID === mode) : this.modes[this._vo.curGameModeUnlockIndex];
    return row ? row.UnlockLevel - this.getFirstGameModeTopLevel() : 0;
  }

  getGameModeIsClearance(mode: number) {
    return this.getTopLevelByGameMode(mode) >= this.getMaxLevelByGameMode(mode);
  }

  /** The first mode that is offered and not finished; −1 when there is none. */
  getRecentlyGameMode() {
    const least = switchNumber('GameModeFlag');
    const next = this.modes.find(row => row.BMSFlag >= least && !this.getModeLevelIsMax(row.GameModeID));
    return next?.GameModeID ?? -1;
  }
  /** The mode and level at which the player continues. */
  getRecentlyGameModeAndLevel(): [number, number] {
    const mode = this.getRecentlyGameMode();
    return mode === -1 ? [Cfg.GameMode.get(1)!.GameModeID, 1] : [mode, this.getTopLevelByGameMode(mode) + 1];
  }
  getRecentlyLevel(mode: number) {
    return this.getModeLevelIsMax(mode) ? 1 : this.getTopLevelByGameMode(mode) + 1;
  }

  /** Changes to a mode, at its next open level. */
  goOnWithMode(mode: number) {
    this.setGameMode(mode);
    this.setCurLevel(this.getRecentlyLevel(mode));
  }

  updateTotalPassLevel(announce = false) {
    this._vo.totalPassLevel = Object.values(this._vo.topLevels).reduce((sum, level) => sum + level, 0);
    this.updateCurUnlockGameModeIndex(announce);
  }

  // ---- fixed names; the game itself never calls them

  getCurGameModeUnlockIndex() {
    return this._vo.curGameModeUnlockIndex;
  }

  getIsNotFirstEnterGameNode(mode: number) {
    return this._vo.isEnterGameModeNotFirst[mode];
  }
  setIsNotFirstEnterGameNode(mode: number, value: unknown) {
    this._vo.isEnterGameModeNotFirst[mode] = value;
  }

  getTotalPassLevel() {
    return this._vo.totalPassLevel;
  }
}
