/*
 * Sorts the fans into categories in `init` and opens the collection when the event named by `path`
 * comes. The view takes the finished lists from `getConfigByType`.
 */
import type { TConfig } from '../../data/TConfig';
import { Data, VO } from '../../frame/view/MVCS';
import type { FansRoleRow } from '../rows';
import { officeCtrl } from '../screens';
import { rowsOf, tables } from '../tables';

export class UIRoleVO extends VO {}

export class UIRoleData extends Data<UIRoleVO> {
  override NAME = 'UIRoleData';
  override _vo = new UIRoleVO();
  private config!: TConfig<FansRoleRow>;
  /** The fans of each category, counted from 0. A category without fans has no list. */
  private readonly configByType: (FansRoleRow[] | undefined)[] = [];

  override init() {
    this.config = tables.FansRole;
    // `displayType` 3 goes to index 2, and rows keep their table order within a list. The lists
    // are appended to, so a second run would enter each fan twice.
    for (const row of rowsOf(this.getConfig())) (this.configByType[row.displayType - 1] ??= []).push(row);
  }

  getConfig() {
    return this.config;
  }
  getConfigByType() {
    return this.configByType;
  }
}

export class UIRoleCtrl extends officeCtrl('UIRole', UIRoleData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIRoleView, this);
  }

  onOpenUIRoleView() {
    this.open();
  }
}
