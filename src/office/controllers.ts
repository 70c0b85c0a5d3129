import type { Ctrl } from '../frame/view/MVCS';
import { UIAdviserCtrl } from './advisers/UIAdviserCtrl';
import { UIAimCtrl } from './advisers/UIAimCtrl';
import { UIGlobalMultTipsCtrl } from './bar/UIGlobalMultTipsCtrl';
import { UIIdleGameCommonCtrl } from './bar/UIIdleGameCommonCtrl';
import { IdleGameCtrl } from './economy/IdleGameCtrl';
import { UIGetFansCtrl } from './fans/UIGetFansCtrl';
import { UIItemInfoTipsCtrl } from './fans/UIItemInfoTipsCtrl';
import { UIRoleCtrl } from './fans/UIRoleCtrl';
import { UIRoleInfoCtrl } from './fans/UIRoleInfoCtrl';
import { UIGuideCtrl } from './guide/UIGuideCtrl';
import { UIHomeBtnCtrl } from './map/UIHomeBtnCtrl';
import { UIHomeCtrl } from './map/UIHomeCtrl';
import { UIItemRewardCtrl } from './map/UIItemRewardCtrl';
import { UIOfficeCtrl } from './offices/UIOfficeCtrl';
import { UIOfflineRewardCtrl } from './offline/UIOfflineRewardCtrl';
import { UIRankCtrl } from './rank/UIRankCtrl';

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
