import type { Ctrl } from '../frame/MVCS';
import { UICurrencyCtrl } from './currency/UICurrencyCtrl';
import { FloatTextCtrl } from './floattext/FloatTextCtrl';
import { UITipsCtrl } from './hint/UITipsCtrl';
import { UIResultCtrl } from './result/UIResultCtrl';
import { UIAddKeyCtrl } from './shop/UIAddKeyCtrl';
import { UISkipCtrl } from './skip/UISkipCtrl';

/** Every screen's controller, in the order of their creation: the first to hear an event is the first one here. */
export const controllers: (new () => Ctrl)[] = [
  UITipsCtrl,
  UIResultCtrl,
  UISkipCtrl,
  FloatTextCtrl,
  UIAddKeyCtrl,
  UICurrencyCtrl,
];
