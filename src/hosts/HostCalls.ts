/*
 * Builds, at load time, a class whose prototype has one forwarding method per listed name, typed
 * as that part of `BaseSDK`. The subclass must supply `sdk`; it is read at each call, so an
 * adapter that `Platform.init` puts in place takes over at once.
 */
import type { BaseSDK } from './BaseSDK';

/**
 * A name that `BaseSDK` lacks fails to compile here.
 */
const passedOn = [
  'silentLogin',
  'getUserInfo',
  'onShareAppMessage',
  'shareAppMessage',
  'saveLocalGuestKey',
  'registerOnShowEvent',
  'registerOnHideEvent',
  'record',
  'shareRecord',
  'loadRewardVideoAd',
  'showOpenAd',
  'showBoxAd',
  'gameLog',
  'authorizeTrack',
  'gameTimePageLog',
  'gameLevelLog',
  'gameLoginDayLog',
  'gameUserTypeLog',
  'gainDayTime',
  'getLevelMapRandIndex',
  'gameComment',
  'gainLanguage',
  'showMoreGame',
  'showInsertBannerImg',
  'hideInsertBannerImg',
  'showNativeAdvanceBigBanner',
  'hideNativeAdvanceBigBanner',
  'showNativeAdvanceBannerType',
  'showNativeAds',
  'hasShortcutInstalled',
  'openPrivacyPolicy',
] as const satisfies (keyof BaseSDK)[];

type Forwarder = (this: { sdk: BaseSDK }, ...args: never[]) => unknown;

class PassesOn {}
for (const name of passedOn) {
  const forward: Forwarder = function (...args) {
    // The cast leaves this a method call, so the adapter stays `this` inside its own method.
    return (this.sdk[name] as (...args: never[]) => unknown)(...args);
  };
  Object.assign(PassesOn.prototype, { [name]: forward });
}

/** The calls that go to the host's adapter just as they come; `BaseSDK` says what they do. */
export const HostCalls = PassesOn as new () => Pick<BaseSDK, (typeof passedOn)[number]>;
