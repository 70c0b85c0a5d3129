import type { Ctrl } from '../frame/MVCS';
import { UICurrencyCtrl } from './currency/UICurrencyCtrl';
import { FloatTextCtrl } from './floattext/FloatTextCtrl';
import { LevelGameCtrl } from './game/LevelGameCtrl';
import { UITipsCtrl } from './hint/UITipsCtrl';
import { UILevelSelectCtrl } from './levelgrid/UILevelSelectCtrl';
import { UIGameModeSelectCtrl } from './modes/UIGameModeSelectCtrl';
import { UIResultCtrl } from './result/UIResultCtrl';
import { UIAddKeyCtrl } from './shop/UIAddKeyCtrl';
import { UISkipCtrl } from './skip/UISkipCtrl';

/** Every screen's controller, in the order of their creation: the first to hear an event is the first one here. */
export const controllers: (new () => Ctrl)[] = [
  LevelGameCtrl,
  UITipsCtrl,
  UIResultCtrl,
  UILevelSelectCtrl,
  UISkipCtrl,
  FloatTextCtrl,
  UIAddKeyCtrl,
  UICurrencyCtrl,
  UIGameModeSelectCtrl,
];
