import type { Ctrl } from '../frame/view/MVCS';
import { UICheatCtrl } from './cheat/UICheatCtrl';
import { UICurrencyCtrl } from './currency/UICurrencyCtrl';
import { UIEffectCtrl } from './effect/UIEffectCtrl';
import { FloatTextCtrl } from './floattext/FloatTextCtrl';
import { LevelGameCtrl } from './game/LevelGameCtrl';
import { UIPowerRewardCtrl } from './gift/UIPowerRewardCtrl';
import { UITipsCtrl } from './hint/UITipsCtrl';
import { UILevelSelectCtrl } from './levelgrid/UILevelSelectCtrl';
import { UIGameModeSelectCtrl } from './modes/UIGameModeSelectCtrl';
import { AddDesktopIconCtrl } from './oppo/AddDesktopIconCtrl';
import { UIOppoAdCtrl } from './oppo/UIOppoAdCtrl';
import { UIResultCtrl } from './result/UIResultCtrl';
import { UISettingCtrl } from './setting/UISettingCtrl';
import { UIAddKeyCtrl } from './shop/UIAddKeyCtrl';
import { UISkipCtrl } from './skip/UISkipCtrl';
import { PowerCtrl } from './stamina/PowerCtrl';
import { UIPowerComponentCtrl } from './stamina/UIPowerComponentCtrl';
import { UIPowerNoEnoughCtrl } from './stamina/UIPowerNoEnoughCtrl';
import { UIStoryResultCtrl } from './storyresult/UIStoryResultCtrl';
import { UIGameModeUnlockTipsCtrl } from './unlock/UIGameModeUnlockTipsCtrl';

/** Every screen's controller, in the order of their creation: the first to hear an event is the first one here. */
export const controllers: (new () => Ctrl)[] = [
  LevelGameCtrl,
  UITipsCtrl,
  UIResultCtrl,
  UIStoryResultCtrl,
  UILevelSelectCtrl,
  UISkipCtrl,
  UICheatCtrl,
  FloatTextCtrl,
  UIEffectCtrl,
  UIGameModeUnlockTipsCtrl,
  UISettingCtrl,
  UIAddKeyCtrl,
  UICurrencyCtrl,
  UIGameModeSelectCtrl,
  PowerCtrl,
  UIPowerComponentCtrl,
  UIPowerNoEnoughCtrl,
  UIPowerRewardCtrl,
  AddDesktopIconCtrl,
  UIOppoAdCtrl,
];
