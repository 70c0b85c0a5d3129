import { host, isSwitchedOn, switchNumber } from '../frame/host';
import { ADVENTURE } from './adventure';
import { Cfg } from './Cfg';
import { GamePurse } from './GamePurse';
import type { GameModeRow } from './rows';

/** The main mode's tables by the number that a native shell gives. */
const mainTables = ['LevelMap0', 'LevelMap1001_1', 'LevelMap1001_2', 'LevelMap1001_3', 'LevelMap1001_4'];
const REVIEW_TABLE = 'LevelMap999';
/** Tables that take the place of others, by the switch "LevelMapRefIndex". */
const replacements: Record<string, Record<string, string>> = { 1: { LevelMap12: 'LevelMap12_1' } };

/** Which levels each mode has, and how far the player has come. Level numbers count from 1 in every mode. */
export class GameLevels extends GamePurse {
  modeCfgByGameID = new Map<number, GameModeRow>();

  /** The current mode. */
  getGameMode() {
    return this._vo.gameMode;
  }
  setGameMode(mode: number) {
    this._vo.gameMode = mode;
  }
  isAdventure() {
    return this._vo.gameMode === ADVENTURE;
  }
  /** The current mode's number in analytics names. */
  getCurModeInstID() {
    return this._vo.gameMode;
  }

  /** The highest passed level of the current mode. */
  getTopLevel() {
    return Math.min(this.getTopLevelByGameMode(this._vo.gameMode), this.getMaxLevel());
  }
  setTopLevel(level: number) {
    this.setTopLevelByGameMode(this._vo.gameMode, level);
  }
  getTopLevelByGameMode(mode: number) {
    return this._vo.topLevels[mode] ?? 0;
  }
  setTopLevelByGameMode(mode: number, level: number) {
    this._vo.topLevels[mode] = level;
  }
  getFirstGameMode() {
    return 0;
  }
  getFirstGameModeTopLevel() {
    return this.getTopLevelByGameMode(this.getFirstGameMode());
  }

  /** The level to play in the current mode. */
  getCurLevel() {
    return Math.min(this._vo.curLevel, this.getMaxLevel());
  }
  setCurLevel(level: number) {
    this._vo.curLevel = level;
  }

  getMaxLevel() {
    return this.getMaxLevelByGameMode(this._vo.gameMode);
  }
  getMaxLevelByGameMode(mode: number) {
    if (!this._vo.maxLevels[mode]) this.updateMaxLevelByGameMode(mode);
    return this._vo.maxLevels[mode]!;
  }
  updateMaxLevel() {
    this.updateMaxLevelByGameMode(this._vo.gameMode);
  }
  updateMaxLevelByGameMode(mode: number) {
    const table = this.getLevelMapCfgByGameMode(mode);
    this._vo.maxLevels[mode] = table.count;
    console.log('测试', mode, table);
  }

  /** True when the latest win was the mode's last level. */
  getIsLevelMax() {
    return this._vo.isLevelMax;
  }
  getLevelIsMaxByGameModeAndLevel(mode: number, level: number) {
    return level >= this.getLevelMapCfgByGameMode(mode).count;
  }
  getModeLevelIsMax(mode: number) {
    return this.getLevelIsMaxByGameModeAndLevel(mode, this.getTopLevelByGameMode(mode));
  }

  getIsStoryGame(mode: number, level: number) {
    return this.getLevelMapCfgByGameMode(mode).get(level)?.levelID.includes('story') ?? false;
  }
  getIsStoryGameFromCurrent() {
    return this.getIsStoryGame(this._vo.gameMode, this.getCurLevel());
  }

  getLevelMapCfg() {
    return this.getLevelMapCfgByGameMode(this._vo.gameMode);
  }
  getLevelMapCfgByGameMode(mode: number) {
    return Cfg.levelMap(this.getMapNameByGameMode(mode)) ?? Cfg.LevelMap0;
  }

  /** The name of a mode's level table. Also stores it for `getMapName`. */
  getMapNameByGameMode(mode: number) {
    const number = mode === ADVENTURE ? '' : (this.modeCfgByGameID.get(mode)?.GameModeID ?? 0);
    const wanted = mode === 0 ? this.mainTable() : `LevelMap${number}`;
    const replacement = replacements[switchNumber('LevelMapRefIndex')]?.[wanted] ?? wanted;
    this._vo.mapName = Cfg.levelMap(replacement) ? replacement : 'LevelMap0';
    return this._vo.mapName;
  }

  private mainTable() {
    if (this._vo.mapIndex === -1) this._vo.mapIndex = host.getLevelMapRandIndex() || 0;
    if (!host.getIsByteDance()) return mainTables[this._vo.mapIndex] ?? 'LevelMap0';
    return isSwitchedOn('isAuditing') ? REVIEW_TABLE : 'LevelMap0';
  }

  getRandomMapName() {
    const name = this.getMapNameByGameMode(this._vo.gameMode);
    console.log('测认识 ===== ', this._vo.gameMode, name);
    return name;
  }
  getMapName() {
    return this._vo.mapName;
  }
  getLevelMapIndex() {
    return this._vo.mapIndex;
  }

  // ---- fixed names; the game itself never calls them

  getCurrentLevelCfg() {
    return this.getLevelMapCfg().get(this.getCurLevel());
  }

  /** True when the mode was already finished before the latest win. */
  getGameLevelIsMax() {
    return this._vo.levelIsMax;
  }
  setGameLevelIsMax(isMax: boolean) {
    this._vo.levelIsMax = isMax;
  }

  setMapName(name: string) {
    this._vo.mapName = name;
  }
  setLevelMapIndex(index: number) {
    this._vo.mapIndex = index;
  }
}
