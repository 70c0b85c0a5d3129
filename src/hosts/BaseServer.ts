import { TimeUtils } from '../frame/TimeUtils';
import { defaultSwitches, type ListSwitch, type NumberSwitch, type SwitchValue, type TextSwitch } from './switches';

/** What a host's share sheet shows. */
export interface ShareItem {
  title: string;
  image: string;
}

/**
 * The tuning values as the game ships them, for editions that ask no server. Read a switch when you need it:
 * the server may change it at any time. One that nobody has set gives no value and counts as off.
 */
export class BaseServer {
  Url = '';
  /** The player's address is on the server's list. */
  isWIP = false;
  shareList: ShareItem[] = [];
  /** The switch table has been asked for, and an answer or a failure has come. */
  isGetServer = false;
  isGetServerFail = false;
  /** There is a server to wait for. */
  isChildren = false;
  switchTable = defaultSwitches();

  getSwitchNumberFiled(key: NumberSwitch): number;
  getSwitchNumberFiled(key: string): number | undefined;
  getSwitchNumberFiled(key: string) {
    return this.switchTable[key] as number | undefined;
  }

  getSwitchArrNumberFiled(key: ListSwitch): number[];
  getSwitchArrNumberFiled(key: string): number[] | undefined;
  getSwitchArrNumberFiled(key: string) {
    return this.switchTable[key] as number[] | undefined;
  }

  getSwitchStringFiled(key: TextSwitch): string;
  getSwitchStringFiled(key: string): string | undefined;
  getSwitchStringFiled(key: string) {
    return this.switchTable[key] as string | undefined;
  }

  getSwitchFiled(_key: string): SwitchValue | false | undefined {
    return false;
  }

  /** A switch of the form "no", "ip" (only for players on the server's list) or anything else for everybody. */
  getIsOpenByWIPFiled(_key: string) {
    return false;
  }

  /** Seconds since 1970. */
  getServerTime(): Promise<number> {
    return Promise.resolve(TimeUtils.instance.getLocalTime());
  }

  // ---- fixed names; the game itself never calls them

  getIsOpen(_key: string) {
    return false;
  }

  getMaxPower() {
    return 10;
  }

  getSwitchParamNum(_key: string, _fallback = 0) {
    return 0;
  }
}
