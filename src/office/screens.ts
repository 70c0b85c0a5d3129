/*
 * Settles for each office screen the layer and the manner in which it opens, and derives the
 * screens' controllers from that. The keys of openings are the only names that officeCtrl accepts,
 * so a new screen needs its entry here before its controller compiles. closeScreen goes straight
 * to the UI manager and needs no controller.
 */
import { Manager } from '../frame/Manager';
import { eUITranstorm } from '../frame/view/EffectTween';
import type { Data } from '../frame/view/MVCS';
import { popup, screenCtrl } from '../frame/view/screenCtrl';
import { eLayer } from '../frame/view/UIManager';

/**
 * Three screens share this one object, so a change to it alters all of them.
 */
const panel = { layer: eLayer.Panel, effect: eUITranstorm.MoveBotToTop, isMask: true };

/** How each screen of the office game opens. */
const openings = {
  IdleGame: { layer: eLayer.Default },
  UIIdleGameCommon: { layer: eLayer.Common },
  UIGlobalMultTips: popup(eLayer.Tips),
  UIOfflineReward: popup(eLayer.PopPanel),
  UIAdviser: panel,
  UIAim: popup(eLayer.PopPanel),
  UIOffice: panel,
  UIRankView: panel,
  UIHome: { layer: eLayer.Default },
  UIItemReward: popup(eLayer.Reward),
  UIHomeBtn: { layer: eLayer.PopPanel },
  UIGuide: { layer: eLayer.Tips },
  UIGetFans: popup(eLayer.Panel),
  UIItemInfoTips: popup(eLayer.Default),
  UIRole: popup(eLayer.Default),
  UIRoleInfo: popup(eLayer.PopPanel),
};
export type OfficeScreen = keyof typeof openings;
/**
 * Object.keys is typed as plain strings; the cast holds because openings is a literal with just
 * these keys.
 */
export const officeScreens = Object.keys(openings) as OfficeScreen[];

/** The base of a screen's controller. */
export const officeCtrl = <Key extends OfficeScreen, D extends Data>(screen: Key, ScreenData: new () => D) =>
  screenCtrl(screen, ScreenData, openings[screen]);

/** Closes a screen at once; one that is still loading won't open. */
export function closeScreen(path: string, destroy = true) {
  Manager.UI.withdraw(path, destroy, eUITranstorm.None);
}
