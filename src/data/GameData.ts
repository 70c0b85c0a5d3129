import { EventSystem } from '../frame/EventSystem';
import { TimeUtils } from '../frame/TimeUtils';
import { Cfg } from './Cfg';
import { GameModes } from './GameModes';

const chatText = (id: number) => Object.values(Cfg.ChatLibrary.getAll()).find(row => row.textID === id);

/** The one owner of the player's progress. It needs the tables to be loaded. */
export class GameData extends GameModes {
  static instance: GameData;
  /** The music that plays: 0 none, 1 that of the menus, 2 that of the levels. */
  static bgmID = 0;

  /** Set by the cheat panel: every level shows an interstitial. */
  isFullAdTest = false;

  constructor() {
    super();
    GameData.instance = this;
  }

  init() {
    this.readData();
    EventSystem.on('video-success', () => this._vo.videoTimes++, this);
    EventSystem.on('bms-switch', this.updateMapCount, this);
    // "onshow" is also emitted at start-up
    EventSystem.on('onshow', this.restorePower, this);
    this.countLogin();
    this.oldDataAdapt();
    this.updateTempVarring();
    EventSystem.emit('player-login');
    this.saveData();
    this.initModeCfg();
  }

  private countLogin() {
    const record = this._vo;
    record.lastLoginTimestamp = record.loginTimestamp;
    record.loginTimestamp = TimeUtils.instance.getServerTime();
    if (TimeUtils.instance.getIsSecondDay(record.lastLoginTimestamp)) {
      if (record.loginDay !== 0) EventSystem.emit('player-secondDay');
      record.loginDay++;
      record.curDayLoginNum = 0;
    }
    record.curDayLoginNum++;
    record.isNewUser = record.loginDay === 1;
  }

  /** Migrates old saves, which had one mode and keys worth 50 of today's. */
  oldDataAdapt() {
    const record = this._vo;
    record.key2 += 50 * record.key;
    record.key = 0;
    if (!record.topLevel) return;
    record.topLevels[0] = record.topLevel;
    delete record.topLevel;
  }

  updateTempVarring() {
    this.updateMapCount();
    this.updateTotalPassLevel();
  }

  /** The switches decide which tables are played, so every mode is counted anew. */
  updateMapCount() {
    this._vo.maxLevels = {};
    this.updateMaxLevel();
    EventSystem.emit('mapcount-update');
  }

  initModeCfg() {
    for (const row of Object.values(Cfg.GameMode.getAll())) this.modeCfgByGameID.set(row.GameModeID, row);
    console.log('测试初始化模式表', this.modeCfgByGameID);
  }

  /** A chat's text; empty when there is none. */
  getDialogByID(textID: number) {
    return chatText(textID)?.content ?? '';
  }

  /** 1 when a chat's reply is the truth, 0 when it is a fib, else -1. */
  getDialogIsTrue(textID: number) {
    return chatText(textID)?.isTrue ?? -1;
  }

  /** Advances after a win, and saves. Returns true when the level was the mode's last. */
  nextLevel() {
    const record = this._vo;
    const top = this.getTopLevel();
    const played = this.getCurLevel();
    const count = this.getMaxLevel();
    const wasFinished = top === count;
    const wasKnown = record.levelIsMax;
    record.levelIsMax = wasFinished;

    // only winning the first unpassed level raises the top level
    record.curLevel = played + 1;
    if (played === top + 1) {
      this.setTopLevel(played);
      EventSystem.emit('next-topLevel');
    }
    const isLast = played >= count;
    if (isLast) EventSystem.emit('game-max');
    if (!wasFinished) this.updateTotalPassLevel(true);
    else if (!wasKnown) EventSystem.emit('gamelog', 'Level_marker_All', this.getLoginDay());

    EventSystem.emit('game-nextLevel', this.getCurLevel(), played);
    this.saveData();
    record.isLevelMax = isLast;
    return isLast;
  }
}
