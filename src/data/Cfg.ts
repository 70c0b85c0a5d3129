import { resources } from '../engine';
import { deviceLanguage } from './deviceLanguage';
import type { Row } from './IConfig';
import { LanguageCfgReader } from './LanguageCfg';
import * as readers from './readers';
import type { LevelRow } from './rows';
import { shelveTables } from './shelf';
import type { TConfig } from './TConfig';

/** All tables by name, as `Cfg.GameMode`. They have no rows before they are loaded. */
class Registry {
  readonly Language = new LanguageCfgReader();
  readonly ChatLibrary = new readers.ChatLibraryCfgReader();
  readonly ChatMode = new readers.ChatModeCfgReader();
  readonly Dialog = new readers.DialogCfgReader();
  readonly Font = new readers.FontCfgReader();
  readonly GameMode = new readers.GameModeCfgReader();
  readonly Result = new readers.ResultCfgReader();
  readonly Sound = new readers.SoundCfgReader();
  readonly Tips = new readers.TipsCfgReader();

  readonly LevelMap0 = new readers.LevelMap0CfgReader();
  readonly LevelMap1 = new readers.LevelMap1CfgReader();
  readonly LevelMap2 = new readers.LevelMap2CfgReader();
  readonly LevelMap3 = new readers.LevelMap3CfgReader();
  readonly LevelMap4 = new readers.LevelMap4CfgReader();
  readonly LevelMap5 = new readers.LevelMap5CfgReader();
  readonly LevelMap6 = new readers.LevelMap6CfgReader();
  readonly LevelMap7 = new readers.LevelMap7CfgReader();
  readonly LevelMap9 = new readers.LevelMap9CfgReader();
  readonly LevelMap12 = new readers.LevelMap12CfgReader();
  readonly LevelMap12_1 = new readers.LevelMap12_1CfgReader();
  readonly LevelMap21 = new readers.LevelMap21CfgReader();
  readonly LevelMap22 = new readers.LevelMap22CfgReader();
  readonly LevelMap999 = new readers.LevelMap999CfgReader();
  readonly LevelMaptest = new readers.LevelMaptestCfgReader();

  /** Loads all tables at start-up. If one fails, none is filled and the call can be repeated. */
  async initBySingleJson() {
    const language = this.Language.load(deviceLanguage()).catch(error =>
      console.warn('[Cfg] texts stay Chinese', error),
    );
    const tables = Object.values<TConfig>({ ...(this as object) }).filter(table => table !== this.Language);
    const found = await Promise.all(tables.map(({ _name }) => resources.load('json', `tables/${_name}`)));
    for (const [i, table] of tables.entries()) table.initByMap(found[i] as Record<string, Row>);
    await language;
  }

  /** A level table by its name, such as "LevelMap12". */
  levelMap(name: string): TConfig<LevelRow> | undefined {
    const isThere = name.startsWith('LevelMap') && Object.hasOwn(this, name);
    return isThere ? (this as unknown as Record<string, TConfig<LevelRow>>)[name] : undefined;
  }

  // ---- fixed names; the game itself never calls them

  HasTag(row: Row & { tags?: readonly unknown[] }, tag: unknown) {
    return row.tags?.includes(tag) ?? false;
  }

  selectArray<T>(record: Record<string, unknown>, key: string, index: number, fallback: T): T {
    const list = record[key];
    return (Array.isArray(list) && list[index]) || fallback;
  }
}

export const Cfg = new Registry();

/** The names of the tables that the game loads at its start. */
export const registered = Object.keys(Cfg);
shelveTables(registered);
