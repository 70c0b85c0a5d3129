/*
 * Asks an HTTP server for switches, share items and the time, and keeps the first two in inherited
 * fields. Construction starts the switch and share requests without waiting, so readers see the
 * shipped values until the answers arrive. The switch request ends in one of two events on the
 * bus, and only its success leads on to the address check, which sets `isWIP`.
 */
import { EventSystem } from '../frame/EventSystem';
import { Http } from '../frame/Http';
import { isRecord } from '../frame/isRecord';
import { LogUtils } from '../frame/log/LogUtils';
import { BaseServer, type ShareItem } from './BaseServer';
import { PlatformConfig } from './PlatformConfig';
import { mergeSwitches } from './switches';

type Answer = Record<string, unknown>;

/** The data of a good answer; everything else is an error. */
function dataOf(path: string, answer: unknown): Answer {
  if (isRecord(answer) && answer.code === 0 && isRecord(answer.data)) return answer.data;
  throw new Error(`${path} answered ${JSON.stringify(answer)}`);
}

const isShareItem = (item: unknown): item is ShareItem =>
  isRecord(item) && typeof item.title === 'string' && typeof item.image === 'string';

/** The maker's configuration server. Whatever it fails to answer stays as the game ships it. */
export class Pravel extends BaseServer {
  constructor() {
    super();
    this.Url = PlatformConfig.serverUrl.replace(/\/+$/, '');
    this.isChildren = true;
    this.loadSwitches();
    this.loadShareList();
  }

  override getSwitchFiled(key: string) {
    return this.switchTable[key];
  }

  override getIsOpenByWIPFiled(key: string) {
    // Only 'no' closes a switch outright: a missing key counts as open, and 'ip' follows the
    // address check, which may still be pending.
    const value = this.switchTable[key];
    return value === 'ip' ? this.isWIP : value !== 'no';
  }

  override async getServerTime() {
    const { time } = await this.ask('/common/common/time');
    // Written as a negation so that NaN is refused as well.
    if (typeof time !== 'number' || !(time > 0)) throw new Error(`no server time: ${time}`);
    return time;
  }

  private async loadSwitches() {
    LogUtils.log('[Pravel] --> get switch start');
    const { flag: app_name, ver: version } = PlatformConfig.getAppConfig();
    try {
      const path = '/common/config/info';
      const reply = await Http.get(this.Url + path, { app_name, version });
      LogUtils.log('[Pravel] --> switch', reply);
      mergeSwitches(this.switchTable, dataOf(path, reply));
    } catch (error) {
      LogUtils.log('[Pravel] --> switch err', error);
      this.isGetServerFail = true;
    }
    // Set after a failure too, and before the event, so that listeners find both flags settled.
    this.isGetServer = true;
    LogUtils.log(`[Pravel] --> bms ${this.isGetServerFail ? 'fail' : 'suc'}`);
    EventSystem.emit(this.isGetServerFail ? 'bms-switch-fail' : 'bms-switch');
    if (!this.isGetServerFail) await this.loadIpFlag({ app_name, version });
  }

  private async loadIpFlag(query: Record<string, string>) {
    let answer: unknown;
    try {
      answer = await Http.get(`${this.Url}/common/ip/is_enable`, query);
    } catch {
      return;
    }
    // A malformed answer gives NaN and so false, whereas a failed request leaves the flag alone
    // and sends no event; '1' gives true and '0' false.
    const data = isRecord(answer) && isRecord(answer.data) ? answer.data : {};
    this.isWIP = !!Number.parseInt(String(data.is_enable), 10);
    EventSystem.emit('bms-ip');
  }

  private async loadShareList() {
    const query = { app_name: PlatformConfig.getAppConfig().flag };
    const { list } = await this.ask('/common/game/share_list', query).catch((): Answer => ({}));
    // A failed request keeps the present list, but an array replaces it even if no item passes the
    // check.
    if (Array.isArray(list)) this.shareList = list.filter(isShareItem);
  }

  private async ask(path: string, query?: Record<string, string>) {
    return dataOf(path, await Http.get(this.Url + path, query));
  }
}
