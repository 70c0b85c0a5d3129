import { clock, onReset } from '../engine';
import { BaseManager } from './BaseManager';

const DAY = 86400;
const twoDigits = (value: number) => `${Math.floor(value)}`.padStart(2, '0');

/** The time in whole seconds, corrected by the server's clock. Days follow the device's time zone. */
export class TimeUtils extends BaseManager {
  private static shared?: TimeUtils;
  static get instance() {
    return (TimeUtils.shared ??= new TimeUtils());
  }
  static {
    onReset(() => void (TimeUtils.shared = undefined));
  }

  serverTimeDt = 0;

  override onDestroy() {}

  getServerTime() {
    return this.getLocalTime() - this.serverTimeDt;
  }

  getLocalTime() {
    return Math.floor(clock.now() / 1000);
  }

  updateServerTimeDt(serverTime: number) {
    if (!(serverTime > 0 && serverTime < Number.POSITIVE_INFINITY)) return;
    console.log('更新服务器时间差');
    this.serverTimeDt = this.getLocalTime() - serverTime;
  }

  timestampToday() {
    return Math.floor(new Date(clock.now()).setHours(0, 0, 0, 0) / 1000);
  }

  /** A duration as "hh:mm:ss", or as "mm:ss" with format 2; `percent` ends in hundredths of a minute. */
  secondFormat1(seconds: number, format = 3, percent = false) {
    const hours = twoDigits(seconds / 3600);
    const minutes = twoDigits((seconds % 3600) / 60);
    const rest = Math.floor(seconds % 60);
    const last = twoDigits(percent ? (100 * rest) / 60 : rest);
    return format === 2 ? `${minutes}:${last}` : `${hours}:${minutes}:${last}`;
  }

  /** Days, hours, minutes, seconds. */
  getDHMS(seconds: number) {
    const hours = Math.floor(seconds / 3600);
    return [Math.floor(hours / 24), hours % 24, Math.floor((seconds % 3600) / 60), Math.floor(seconds % 60)];
  }

  /** True when that time lies before today's midnight. */
  getIsSecondDay(time: number) {
    return time < this.timestampToday();
  }

  // ---- fixed names; the game itself never calls them

  isGetServerTimeDt = false;

  /** Year, month from 1, day, hour, minute, second. */
  timestamp2date(time: number) {
    const date = new Date(time * 1000);
    return [
      date.getFullYear(),
      date.getMonth() + 1,
      date.getDate(),
      date.getHours(),
      date.getMinutes(),
      date.getSeconds(),
    ];
  }

  date2timestamp(text: string) {
    return Math.floor(new Date(text.replaceAll('-', '/')).getTime() / 1000);
  }

  timestampYesterday() {
    return this.timestampToday() - DAY;
  }

  getIsTimeInTimePart(time: number, from: number, to: number) {
    return from <= time && time < to;
  }
}
