import Consult from '../../assets/tables/office/Consult.json';
import Consultlv from '../../assets/tables/office/Consultlv.json';
import FansRole from '../../assets/tables/office/FansRole.json';
import Guide from '../../assets/tables/office/Guide.json';
import IdleDialog from '../../assets/tables/office/IdleDialog.json';
import Item from '../../assets/tables/office/Item.json';
import LevelMap from '../../assets/tables/office/LevelMap.json';
import Office from '../../assets/tables/office/Office.json';
import Rank from '../../assets/tables/office/Rank.json';
import { Cfg } from '../data/Cfg';
import type { LevelRow } from '../data/rows';
import { TConfig } from '../data/TConfig';
import { units } from '../frame/number/units';
import type * as Rows from './rows';

function reader<R extends object>(name: string, rows: Record<string, R>) {
  const table = new TConfig<R>(name);
  table.initByMap(rows);
  return table;
}

const Unit = Object.fromEntries(units.map((Unit, id) => [id, { id, Unit, Pow: 3 * id }]));

export const tables = {
  Consult: reader<Rows.ConsultRow>('Consult', Consult),
  Consultlv: reader<Rows.ConsultlvRow>('Consultlv', Consultlv),
  Office: reader<Rows.OfficeRow>('Office', Office),
  Item: reader<Rows.ItemRow>('Item', Item),
  Unit: reader<Rows.UnitRow>('Unit', Unit),
  Rank: reader<Rows.RankRow>('Rank', Rank),
  Guide: reader<Rows.GuideRow>('Guide', Guide),
  FansRole: reader<Rows.FansRoleRow>('FansRole', FansRole),
  IdleDialog: reader<Rows.IdleDialogRow>('IdleDialog', IdleDialog),
  LevelMap: reader<LevelRow>('LevelMap', LevelMap),
};

/** In rising order of their ids. */
export const rowsOf = <R extends object>(table: TConfig<R>) => Object.values(table.getAll());

/** Adds the office's tables to those of the game. */
export function registerTables() {
  Object.assign(Cfg, tables);
}
