import type { Row } from '../data/IConfig';
import type { ItemType } from '../frame/ConstDefine';

/** An adviser. */
export interface ConsultRow extends Row {
  ProductionName: string;
  /** The kind of order that the adviser works on. */
  CaseName: string;
  /** Seconds for one order. */
  ProductionTime: number;
  /** Gold for one order, per level. */
  Produce: number;
  /** The price of the first level, and the factor by which each further one is dearer. */
  Upgradebase: number;
  SpendUp: number;
}

export enum AimType {
  Income,
  Speed,
}

/** A milestone: at the level `TargetUm` an adviser's income or speed is multiplied by `Add`. */
export interface ConsultlvRow {
  Id: number;
  ConsultID: number;
  TargetUm: number;
  AddType: AimType;
  Add: number;
}

export interface OfficeRow extends Row {
  OfficeName: string;
  /** The price is `UnlockCost` × 10^`CostUnit`. */
  UnlockCost: number;
  CostUnit: number;
  /** The highest adviser level that gold can buy in this office. */
  LevelMax: number;
  /** Seconds. */
  BuildTime: number;
  /** The level of the map that makes it buildable. */
  GainLevel: number;
}

/** An office's item has the office's id plus this. */
export const OFFICE_ITEMS = 1000;

/** A reward of the map. An adviser's item has the adviser's id. */
export interface ItemRow extends Row {
  itemName: string;
  itemDesc: string;
  itemType: ItemType;
  icon: string;
  scale: number;
  smallIcon: number;
}

export interface UnitRow extends Row {
  Unit: string;
  Pow: number;
}

/** A rival on the rich list, who owns `money` × 10^`unit`. */
export interface RankRow extends Row {
  name: string;
  money: number;
  unit: number;
  iconID: string;
}

export enum GuideType {
  Text,
  Button,
}

export interface GuideRow extends Row {
  /** The chain, and the step within it; both count from 1. */
  guideStep: number[];
  guideType: GuideType;
  guideDesc: string;
  /** 1: a tap anywhere ends a text step. */
  isClickAny: number;
  buttonID: number;
}

/** How a fan is won. */
export enum GetWay {
  Level = 1,
  Video,
  LevelThenVideo,
}

export interface FansRoleRow extends Row {
  roleName: string;
  getWay: GetWay;
  /** The level that brings the fan. */
  value: number;
  /** The block of the collection, from 1. */
  displayType: number;
}

export interface IdleDialogRow extends Row {
  dialog: string;
}
