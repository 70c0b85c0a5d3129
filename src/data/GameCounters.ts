import { GameRecord } from './GameRecord';

/** The player's counters and flags. A setter saves only where its comment says so. */
export class GameCounters extends GameRecord {
  /** The number of days on which the game was started. */
  getLoginDay() {
    return this._vo.loginDay;
  }
  getCurDayLoginNum() {
    return this._vo.curDayLoginNum;
  }
  /** Today is the player's first day. */
  getIsNewUser() {
    return this._vo.isNewUser;
  }

  /** The player has rated the game. */
  getIsMark() {
    return this._vo.isMark;
  }
  setIsMark(isMark: boolean) {
    this._vo.isMark = isMark;
  }
  /** The player gave no star when asked before this level. */
  getIsMarkByList(level: number) {
    return this._vo.isMarkList[level] === true;
  }
  setIsMarkByList(level: number) {
    this._vo.isMarkList[level] = true;
  }

  /** The first pass of this level number, in whatever mode, has been reported. */
  getGamePassLevel(level: number) {
    return this._vo.passLevel[level];
  }
  setGamePassLevel(level: number, value: number) {
    this._vo.passLevel[level] = value;
  }

  /** Hints paid for in the level on screen. */
  getTipNumber() {
    return this._vo.tipsNum;
  }
  setTipNumber(count: number) {
    this._vo.tipsNum = count;
  }

  /** The stage of the story on screen, from 1. */
  getGameStep() {
    return this._vo.gameStep;
  }
  setGameStep(step: number) {
    this._vo.gameStep = step;
  }

  /** The level on screen was solved or skipped. */
  getCurrentIsSuc() {
    return this._vo.currentIsSuc;
  }
  setCurrentIsSuc(isSolved: boolean) {
    this._vo.currentIsSuc = isSolved;
  }

  /** Levels loaded since the start. */
  getResultTimes() {
    return this._vo.resultTimes;
  }
  addResultTimes(count: number) {
    this._vo.resultTimes += count;
  }

  /** Story results since the last forced video. */
  getOppoResultNum() {
    return this._vo.oppoResultNum;
  }
  setOppoResultNum(count: number) {
    this._vo.oppoResultNum = count;
  }
  addOppoResultNum(count: number) {
    this._vo.oppoResultNum += count;
  }

  getResultButtonClickCount() {
    return this._vo.resultButtonClickCount;
  }
  setResultButtonClickCount(count: number) {
    this._vo.resultButtonClickCount = count;
  }
  addResultButtonClickCount(count: number) {
    this._vo.resultButtonClickCount += count;
  }

  getOpenChallengeLevelTimes() {
    return this._vo.openChallengeLevelTimes;
  }
  /** Saves. */
  setOpenChallengeLevelTimes(count: number) {
    this._vo.openChallengeLevelTimes = count;
    this.saveData();
  }

  /** Unlocks a challenge level in the current mode. Saves when the level is new to the list. */
  addUnlockSpecialLevel(level: number) {
    const { unlockSpecialLevelArr_Mode: byMode, gameMode } = this._vo;
    byMode[gameMode] = [...new Set(byMode[gameMode]).add(level)];
    if (this._vo.unlockSpecialLevelArr.includes(level)) return;
    this._vo.unlockSpecialLevelArr.push(level);
    this.saveData();
  }

  getUnlockSpecialLevel_Mode() {
    return this._vo.unlockSpecialLevelArr_Mode;
  }
  /** Empties the mode's list. Saves. */
  addKeyToSpecialLevel_Mode(mode: number) {
    this._vo.unlockSpecialLevelArr_Mode[mode] = [];
    this.saveData();
  }

  // ---- fixed names; the game itself never calls them

  setResultTimes(count: number) {
    this._vo.resultTimes = count;
  }

  getVideoTimes() {
    return this._vo.videoTimes;
  }
  setVideoTimes(count: number) {
    this._vo.videoTimes = count;
  }

  getRank() {
    return this._vo.currentRank;
  }
  setRank(rank: number) {
    this._vo.currentRank = rank;
  }

  getUnlockSpecialLevel() {
    return this._vo.unlockSpecialLevelArr;
  }
}
