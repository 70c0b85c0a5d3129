import Consult from '../../assets/tables/office/Consult.json';
import Consultlv from '../../assets/tables/office/Consultlv.json';
import Guide from '../../assets/tables/office/Guide.json';
import Item from '../../assets/tables/office/Item.json';
import LevelMap from '../../assets/tables/office/LevelMap.json';
import Office from '../../assets/tables/office/Office.json';
import Rank from '../../assets/tables/office/Rank.json';
import { tableReader } from '../data/readers';
import type { LevelRow } from '../data/rows';
import { units } from '../frame/number/units';
import type { ConsultlvRow, ConsultRow, FansRoleRow, GuideRow, ItemRow, OfficeRow, RankRow, UnitRow } from './rows';

/** The ten advisers. */
export class ConsultCfgReader extends tableReader<ConsultRow>('Consult', Consult) {}
/** The milestones, adviser by adviser and in the order in which they are reached. */
export class ConsultlvCfgReader extends tableReader<ConsultlvRow>('Consultlv', Consultlv) {}
/** The steps of the tutorial. */
export class GuideCfgReader extends tableReader<GuideRow>('Guide', Guide) {}
/** All that the map can give as a reward. */
export class ItemCfgReader extends tableReader<ItemRow>('Item', Item) {}
/** The levels of the map, with their places and rewards. */
export class LevelMapCfgReader extends tableReader<LevelRow>('LevelMap', LevelMap) {}
/** The eight offices, the humblest first. */
export class OfficeCfgReader extends tableReader<OfficeRow>('Office', Office) {}
/** The rivals on the rich list, the richest first. */
export class RankCfgReader extends tableReader<RankRow>('Rank', Rank) {}
/** The suffixes of big numbers, each with the power of ten that it stands for. */
export class UnitCfgReader extends tableReader<UnitRow>(
  'Unit',
  Object.fromEntries(units.map((Unit, id) => [id, { id, Unit, Pow: 3 * id }])),
) {}

/** The fans, and how each is won. This reader starts empty. */
export class FansRoleCfgReader extends tableReader<FansRoleRow>('FansRole') {}
