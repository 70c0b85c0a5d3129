import { clock, onReset } from '../../engine';
import { EventSystem } from '../EventSystem';
import { isRecord } from '../isRecord';
import { LocalStore } from '../LocalStore';
import { LogUtils } from '../log/LogUtils';
import { BigNum, type StoredBigNum } from '../number/BigNum';
import type { VO } from './VO';

type Fields = Record<string, unknown>;

/** The state of one screen, under a name of its own; the fields that its record lists survive a restart. */
export class Data<V extends VO = VO> extends EventSystem {
  static readonly allData = new Map<string, Data>();
  /** Set by `clearAllData`: nothing is saved for the rest of the run. */
  static isClearData = false;

  NAME = '';
  _vo: V | null = null;

  constructor() {
    super();
    // deferred, because a subclass sets its name and its record after this constructor
    clock.after(1, () => {
      Data.allData.set(this.NAME, this as unknown as Data);
      if (this._vo) this.restore(this._vo as object as Fields);
      this.init();
    });
  }

  get vo() {
    return this._vo!;
  }

  /** Called once the saved fields have been restored. */
  init() {}

  saveData() {
    const names = this._vo?.saveField() ?? [];
    if (Data.isClearData || !names.length) return;
    const record = this._vo as object as Fields;
    LocalStore.setItem(this.NAME, JSON.stringify(Object.fromEntries(names.map(name => [name, record[name]]))));
  }

  saveAllData() {
    Data.saveAllData();
  }

  static saveAllData() {
    if (Data.isClearData) return;
    EventSystem.emit('save-data');
    for (const data of Data.allData.values()) data.saveData();
  }

  private restore(record: Fields) {
    const text = LocalStore.getItem(this.NAME);
    if (!text) return;
    try {
      const saved: unknown = JSON.parse(text);
      if (!isRecord(saved)) return;
      revive(saved);
      for (const [name, value] of Object.entries(saved)) if (fits(record, name, value)) record[name] = value;
    } catch (error) {
      LocalStore.setItem(`${this.NAME}_unreadable`, text);
      LogUtils.error(`the saved ${this.NAME} is no JSON; it is kept apart`, error);
    }
  }

  // ---- fixed names; the game itself never calls them

  saveLocalData() {}

  static clearAllData() {
    for (const name of Data.allData.keys()) LocalStore.removeItem(name);
    Data.isClearData = true;
  }
}

onReset(() => {
  Data.allData.clear();
  Data.isClearData = false;
});

/** Rejects a saved value whose type differs from the record's. Unknown fields are accepted. */
function fits(record: Fields, name: string, value: unknown) {
  if (name in Object.prototype) return false;
  const own = record[name] ?? null;
  return own === null || (value !== null && Object.getPrototypeOf(own) === Object.getPrototypeOf(value));
}

/** Turns saved big numbers back into `BigNum`s, except inside arrays. */
function revive(saved: Fields) {
  for (const [name, value] of Object.entries(saved)) {
    if (!isRecord(value)) continue;
    if (Object.hasOwn(value, '_num') && Object.hasOwn(value, '_unit')) {
      const { _num, _unit } = value as Fields & StoredBigNum;
      saved[name] = new BigNum(_num, _unit);
    } else revive(value);
  }
}
