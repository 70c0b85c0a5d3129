import { storage } from '../engine';

const PREFIX = 'ls_morra3_';

/** Texts that survive a restart, under keys of the game's own. */
export class LocalStore {
  static setItem(key: string, text: string) {
    storage.set(PREFIX + key, text);
  }
  static getItem(key: string) {
    return storage.get(PREFIX + key);
  }
  static removeItem(key: string) {
    storage.remove(PREFIX + key);
  }
}
