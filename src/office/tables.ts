import FansRole from '../../assets/tables/office/FansRole.json';
import IdleDialog from '../../assets/tables/office/IdleDialog.json';
import { Cfg } from '../data/Cfg';
import { TConfig } from '../data/TConfig';
import { ConsultCfgReader } from './config/ConsultCfg';
import { ConsultlvCfgReader } from './config/ConsultlvCfg';
import { FansRoleCfgReader } from './config/FansRoleCfg';
import { GuideCfgReader } from './config/GuideCfg';
import { ItemCfgReader } from './config/ItemCfg';
import { LevelMapCfgReader } from './config/LevelMapCfg';
import { OfficeCfgReader } from './config/OfficeCfg';
import { RankCfgReader } from './config/RankCfg';
import { UnitCfgReader } from './config/UnitCfg';
import type { IdleDialogRow } from './rows';

export const tables = {
  Consult: new ConsultCfgReader(),
  Consultlv: new ConsultlvCfgReader(),
  Office: new OfficeCfgReader(),
  Item: new ItemCfgReader(),
  Unit: new UnitCfgReader(),
  Rank: new RankCfgReader(),
  Guide: new GuideCfgReader(),
  LevelMap: new LevelMapCfgReader(),
  FansRole: new FansRoleCfgReader(),
  IdleDialog: new TConfig<IdleDialogRow>('IdleDialog'),
};
tables.FansRole.initByMap(FansRole);
tables.IdleDialog.initByMap(IdleDialog);

/** In rising order of their ids. */
export const rowsOf = <R extends object>(table: TConfig<R>) => Object.values(table.getAll());

/** Adds the office's tables to those of the game. */
export function registerTables() {
  Object.assign(Cfg, tables);
}
