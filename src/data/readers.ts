/*
 * Builds the reader classes from one factory, so that they differ only in the table's name. That
 * name does two jobs: at run time it labels the reader's error messages, and at compile time
 * `RowOf` picks the row type from it. The readers declared with `readerOf` pass no rows, so an
 * instance stays empty until `initByMap` is called on it.
 */
import type { RowOf } from './rows';
import { TConfig } from './TConfig';

/** The base of a reader that differs from the others only in its table. Without rows it starts empty. */
export function tableReader<R extends object>(table: string, rows?: Readonly<Record<string, R>>): new () => TConfig<R> {
  return class extends TConfig<R> {
    constructor() {
      super(table);
      // An instance takes rows only once: after this, another `initByMap` logs an error and keeps
      // these. Even `{}` counts as rows here.
      if (rows) this.initByMap(rows);
    }
  };
}

export const readerOf = <Table extends string>(table: Table) => tableReader<RowOf<Table>>(table);

export class ChatLibraryCfgReader extends readerOf('ChatLibrary') {}
export class ChatModeCfgReader extends readerOf('ChatMode') {}
export class DialogCfgReader extends readerOf('Dialog') {}
export class FontCfgReader extends readerOf('Font') {}
export class GameModeCfgReader extends readerOf('GameMode') {}
export class ResultCfgReader extends readerOf('Result') {}
export class SoundCfgReader extends readerOf('Sound') {}
export class TipsCfgReader extends readerOf('Tips') {}

/**
 * `OwnRows` lists none of these names; the pattern in `RowOf` gives them `LevelRow`,
 * "LevelMap12_1" and "LevelMaptest" included.
 */
export class LevelMap0CfgReader extends readerOf('LevelMap0') {}
export class LevelMap1CfgReader extends readerOf('LevelMap1') {}
export class LevelMap2CfgReader extends readerOf('LevelMap2') {}
export class LevelMap3CfgReader extends readerOf('LevelMap3') {}
export class LevelMap4CfgReader extends readerOf('LevelMap4') {}
export class LevelMap5CfgReader extends readerOf('LevelMap5') {}
export class LevelMap6CfgReader extends readerOf('LevelMap6') {}
export class LevelMap7CfgReader extends readerOf('LevelMap7') {}
export class LevelMap9CfgReader extends readerOf('LevelMap9') {}
export class LevelMap12CfgReader extends readerOf('LevelMap12') {}
export class LevelMap12_1CfgReader extends readerOf('LevelMap12_1') {}
export class LevelMap21CfgReader extends readerOf('LevelMap21') {}
export class LevelMap22CfgReader extends readerOf('LevelMap22') {}
export class LevelMap999CfgReader extends readerOf('LevelMap999') {}
export class LevelMaptestCfgReader extends readerOf('LevelMaptest') {}
