import type { Ctrl } from '../frame/view/MVCS';
import { UIAdviserCtrl } from './advisers/UIAdviserCtrl';
import { UIAimCtrl } from './advisers/UIAimCtrl';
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

/** In the order of their creation. The economy is first: it has to hear the tutorial say that it is complete. */
export const controllers: (new () => Ctrl)[] = [
  IdleGameCtrl,
  UIRankCtrl,
  officeCtrl('UIIdleGameCommon'),
  officeCtrl('UIGlobalMultTips'),
  UIOfflineRewardCtrl,
  UIAdviserCtrl,
  UIAimCtrl,
  UIOfficeCtrl,
  UIItemRewardCtrl,
  UIHomeCtrl,
  officeCtrl('UIHomeBtn'),
  UIGetFansCtrl,
  UIItemInfoTipsCtrl,
  officeCtrl('UIRole'),
  officeCtrl('UIRoleInfo'),
  UIGuideCtrl,
];
