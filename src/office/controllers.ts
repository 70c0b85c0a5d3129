import type { Ctrl } from '../frame/view/MVCS';
import { UIAdviserCtrl } from './advisers/UIAdviserCtrl';
import { UIAimCtrl } from './advisers/UIAimCtrl';
import { UIIdleGameCommonCtrl } from './bar/UIIdleGameCommonCtrl';
import { IdleGameCtrl } from './economy/IdleGameCtrl';
import { UIGetFansCtrl } from './fans/UIGetFansCtrl';
import { UIItemInfoTipsCtrl } from './fans/UIItemInfoTipsCtrl';
import { UIGuideCtrl } from './guide/UIGuideCtrl';
import { UIHomeCtrl } from './map/UIHomeCtrl';
import { UIItemRewardCtrl } from './map/UIItemRewardCtrl';
import { UIOfficeCtrl } from './offices/UIOfficeCtrl';
import { UIOfflineRewardCtrl } from './offline/UIOfflineRewardCtrl';
import { UIRankCtrl } from './rank/UIRankCtrl';
import { officeCtrl } from './screens';

// these screens have no state of their own
export class UIGlobalMultTipsCtrl extends officeCtrl('UIGlobalMultTips') {}
export class UIHomeBtnCtrl extends officeCtrl('UIHomeBtn') {}
export class UIRoleCtrl extends officeCtrl('UIRole') {}
export class UIRoleInfoCtrl extends officeCtrl('UIRoleInfo') {}

/** In the order of their creation. The economy is first: it has to hear the tutorial say that it is complete. */
export const controllers: (new () => Ctrl)[] = [
  IdleGameCtrl,
  UIRankCtrl,
  UIIdleGameCommonCtrl,
  UIGlobalMultTipsCtrl,
  UIOfflineRewardCtrl,
  UIAdviserCtrl,
  UIAimCtrl,
  UIOfficeCtrl,
  UIItemRewardCtrl,
  UIHomeCtrl,
  UIHomeBtnCtrl,
  UIGetFansCtrl,
  UIItemInfoTipsCtrl,
  UIRoleCtrl,
  UIRoleInfoCtrl,
  UIGuideCtrl,
];
