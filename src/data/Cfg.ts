import { resources } from '../engine';
import { deviceLanguage } from './deviceLanguage';
import type { LanguageCfgReader } from './LanguageCfg';
import { type Registered, readers, registered } from './readers';
import type { LevelRow, RowOf } from './rows';
import './shelf';
import type { Row } from './IConfig';
import type { TConfig } from './TConfig';

type Tables = { readonly [T in Registered]: TConfig<RowOf<T>> } & { readonly Language: LanguageCfgReader };

/** All tables by name, as `Cfg.GameMode`. They have no rows before they are loaded. */
class Registry {
  constructor() {
    for (const table of registered) {
      const Reader = readers[`${table}Cfg`]![`${table}CfgReader`]!;
      Object.defineProperty(this, table, { value: new Reader(), enumerable: true });
    }
  }

  /** Loads all tables at start-up. If one fails, none is filled and the call can be repeated. */
  async initBySingleJson() {
    const { Language, ...tables } = this as unknown as Tables;
    const language = Language.load(deviceLanguage()).catch(error => console.warn('[Cfg] texts stay Chinese', error));
    const readers = Object.values(tables);
    const found = await Promise.all(readers.map(({ _name }) => resources.load('json', `tables/${_name}`)));
    for (const [i, reader] of readers.entries()) reader.initByMap(found[i] as Record<string, never>);
    await language;
  }

  /** A level table by its name, such as "LevelMap12". */
  levelMap(name: string): TConfig<LevelRow> | undefined {
    const isThere = name.startsWith('LevelMap') && Object.hasOwn(this, name);
    return isThere ? (this as unknown as Record<string, TConfig<LevelRow>>)[name] : undefined;
  }

  HasTag(row: Row & { tags?: readonly unknown[] }, tag: unknown) {
    return row.tags?.includes(tag) ?? false;
  }

  selectArray<T>(record: Record<string, unknown>, key: string, index: number, fallback: T): T {
    const list = record[key];
    return (Array.isArray(list) && list[index]) || fallback;
  }
}

export const Cfg = new Registry() as Registry & Tables;
