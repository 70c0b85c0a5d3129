import { bus, clock, pick, stage, storage } from '#engine';
import { Manager } from '../../frame/Manager';
import { Platform } from '../../hosts/Platform';

const PROGRESS = 'vantu_kel_levelInfo';
const HELP = 'vantu_kel_helpFriendLevelInfo';
const LOGIN_DAY = 'vantu_kel_loginDay';

/** States of a level. */
const LOCKED = 0;
const CURRENT = 1;
const PASSED = 2;

const isAtLeast = (version: string, wanted?: string) =>
  !!version && !!wanted && version.localeCompare(wanted, undefined, { numeric: true }) >= 0;

/** The midnight after a time, by the player's calendar. */
const midnightAfter = (time: number) => new Date(time).setHours(24, 0, 0, 0);

/** Progress, day tests and helpers under fixed names. The game itself uses only `tipBtnQuackTime`. */
export const vantu_kel_Common = {
  /** Seconds without a solution until the hint button shakes. */
  tipBtnQuackTime: 60,
  /** One state per level. */
  levelInfo: [] as number[],
  currentLevel: 1,
  /** The order of the levels while the game is under review, and the usual one. */
  levelMap1: [] as string[],
  levelMap2: [] as string[],
  isAuditing: 0,
  isShieldIP: 0,
  helpFriendLevelInfo: {} as Record<string, unknown>,
  wechatVersion: '',
  wechatSDKVersion: '',
  replayWord: [] as string[],
  timedGiftLevels: [] as number[],

  get maxLevel() {
    return Math.max(this.levelMap1.length, this.levelMap2.length);
  },

  isAuditingOrIp() {
    return this.isAuditing === 0 && this.isShieldIP === 0;
  },

  /** Levels count from 1. */
  getLevelState(level: number): number | undefined {
    return level > this.maxLevel ? undefined : this.levelInfo[level - 1];
  },

  /** The highest level in a state; 0 when there is none. */
  getLevelByType(state: number) {
    return this.levelInfo.slice(0, this.maxLevel).lastIndexOf(state) + 1;
  },

  getMaxPassedLevelInNormalMode() {
    return this.getLevelByType(PASSED);
  },

  getCurrentLv() {
    return Math.min(this.getMaxPassedLevelInNormalMode() + 1, this.maxLevel);
  },

  getIsReplay() {
    return this.currentLevel === this.getMaxPassedLevelInNormalMode();
  },

  getLvForeshow() {
    if (!this.isAuditing && this.getIsReplay()) return '';
    return this.replayWord.length ? pick(this.replayWord) : '';
  },

  setHelpFriendLevelInfo(key: string, value: unknown) {
    this.helpFriendLevelInfo[key] = value;
    storage.set(HELP, JSON.stringify(this.helpFriendLevelInfo));
  },

  getLookVideoAnswerPosType(level: number) {
    return this.timedGiftLevels.includes(level);
  },

  /** Whether a time in milliseconds lies on the present day or, without `sameDay`, on an earlier one. */
  checkWeeHours(time: number, sameDay?: boolean) {
    const now = clock.now();
    const result = sameDay ? midnightAfter(time) === midnightAfter(now) : now > midnightAfter(time);
    console.log(sameDay ? '判断记录时间是否在当天内:' : '检查是否过了记录时间的凌晨:', result);
    return result;
  },

  /** Formats a number with two decimals; returns false for anything else. */
  toDecimal2(value: unknown) {
    const number = Number.parseFloat(`${value}`);
    return Number.isNaN(number) ? false : (Math.round(number * 100) / 100).toFixed(2);
  },

  isBiggerThanWechatVersion(version?: string) {
    return isAtLeast(this.wechatVersion, version);
  },

  isBiggerThanWechatSDKVersion(version?: string) {
    return isAtLeast(this.wechatSDKVersion, version);
  },

  isAndroidNav() {
    return Platform.instance.getIsAnzhuo();
  },

  /** A hint for a video: calls back with 0 when it was watched, with 1 when not. */
  QQPlayLookVideo(callback: (failed: 0 | 1) => void) {
    if (this.isAndroidNav()) {
      const day = new Date(clock.now()).getDate() - Number(storage.get(LOGIN_DAY));
      if (day >= 0 && day <= 2) bus.emit('gamelog', `new_user_day${day + 1}_video_request_count`);
    }
    const grant = () => {
      callback(0);
      bus.emit(Manager.Res.resPath.UITipsView, { level: this.currentLevel });
    };
    Platform.instance.showRewardVideoAd().then(grant, () => callback(1));
  },
};

// ---- fixed names; the game itself never calls them

/** Makes a level the current one, all before it passed, and opens the game there. */
export function jumpLevel(level: number | string, byMapId?: boolean) {
  console.log('jumpLevel', level, byMapId);
  const common = vantu_kel_Common;
  const order = common.isAuditing ? common.levelMap1 : common.levelMap2;
  const target = byMapId ? order.indexOf(`${level}`) + 1 : Number(level);
  if (!(target >= 1 && target <= common.maxLevel)) return;
  const states = Array.from({ length: common.maxLevel }, (_, i) =>
    i + 1 < target ? PASSED : i + 1 === target ? CURRENT : LOCKED,
  );
  storage.set(PROGRESS, states.map(state => `${state},`).join(''));
  common.levelInfo = (storage.get(PROGRESS) ?? '').split(',').slice(0, -1).map(Number);
  common.currentLevel = target;
  stage.load('kestrin_game').catch(error => console.warn('jumpLevel', error));
}
