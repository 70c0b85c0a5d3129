/*
 * Creates one reader for each table of the office game as the module loads, and can add them all
 * to the game's Cfg. Office code may also import tables directly; both ways lead to the same
 * objects.
 */
import FansRole from '../../assets/tables/office/FansRole.json';
import IdleDialog from '../../assets/tables/office/IdleDialog.json';
import { Cfg } from '../data/Cfg';
import { TConfig } from '../data/TConfig';
import * as readers from './readers';
import type { IdleDialogRow } from './rows';

export const tables = {
  Consult: new readers.ConsultCfgReader(),
  Consultlv: new readers.ConsultlvCfgReader(),
  Office: new readers.OfficeCfgReader(),
  Item: new readers.ItemCfgReader(),
  Unit: new readers.UnitCfgReader(),
  Rank: new readers.RankCfgReader(),
  Guide: new readers.GuideCfgReader(),
  LevelMap: new readers.LevelMapCfgReader(),
  FansRole: new readers.FansRoleCfgReader(),
  IdleDialog: new TConfig<IdleDialogRow>('IdleDialog'),
};
// This table and the next are created without rows, so they must be filled here before rowsOf can
// list them.
tables.FansRole.initByMap(FansRole);
tables.IdleDialog.initByMap(IdleDialog);

/** In rising order of their ids. */
export const rowsOf = <R extends object>(table: TConfig<R>) => Object.values(table.getAll());

/** Adds the office's tables to those of the game. */
export function registerTables() {
  // An entry of Cfg with the same name is replaced.
  Object.assign(Cfg, tables);
}
