import type { Row } from './IConfig';

/** One table of the game's fixed data. Its rows are shared: read them, never change them. */
export class TConfig<R extends object = Row> {
  private _map?: Readonly<Record<string, R>>;
  private rowCount = 0;

  constructor(readonly _name = '') {}

  initByMap(rows: Readonly<Record<string, R>>) {
    if (this._map) {
      console.error(`${this._name} TConfig.initByMap repetition`);
      return;
    }
    this._map = rows;
    this.rowCount = Object.keys(rows).length;
  }

  /** Returns undefined when there is no such row, or the table hasn't been loaded yet. */
  get(id: number | string): R | undefined {
    return this._map && Object.hasOwn(this._map, id) ? this._map[id] : undefined;
  }

  /** All rows by id, in rising order. */
  getAll(): Readonly<Record<string, R>> {
    return this._map ?? {};
  }

  get count() {
    return this.rowCount;
  }
}
