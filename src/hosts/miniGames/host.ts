/*
 * Types for the part of a mini-game runtime that the adapters call; nothing here runs. Requests
 * that take Answers report through the callbacks handed in, while ads and the recorder report
 * through handlers registered beforehand. Optional members have to be tested or called with ?.
 * before use.
 */
import type { Size } from '#engine';
import type { Ad, AdError, Answers, BannerStyle, Handler, SystemInfo, VideoClosed } from '../hostObjects';

export interface AdUnit {
  adUnitId?: string;
  appSid?: string;
}

export interface BannerOptions {
  adIntervals?: number;
  style: BannerStyle;
}

export interface BannerAd {
  style: BannerStyle;
  show(): Promise<unknown>;
  hide(): void;
  destroy(): void;
  onResize(handler: Handler<Size>): void;
  onLoad(handler: Handler): void;
  onError(handler: Handler<AdError>): void;
}

export interface VideoAd extends Ad {
  onClose(handler: Handler<VideoClosed | undefined>): void;
  /**
   * Takes the same function that went to onClose, so callers keep a reference to their handler.
   */
  offClose(handler: Handler<VideoClosed | undefined>): void;
  onError(handler: Handler<AdError>): void;
  offError?(handler: Handler<AdError>): void;
}

export interface InterstitialAd extends Ad {
  onClose(handler: Handler): void;
  offClose(handler: Handler): void;
  destroy(): void;
}

export interface GameRecorder {
  /** The host ends the clip after `duration` seconds. */
  start(options: { duration: number }): void;
  stop(): void;
  onStart(handler: Handler): void;
  /**
   * The path arrives only here, since stop itself returns nothing.
   */
  onStop(handler: Handler<{ videoPath: string }>): void;
}

export interface Shared {
  title: string;
  imageUrl: string;
}

/**
 * Sharing a clip carries callbacks, so shareClip can wait for its result. A plain Shared has none,
 * and whoever sends one must learn the result another way.
 */
interface SharedClip extends Shared, Answers {
  channel: 'video';
  extra: { videoPath?: string; videoTopics: string[]; createChallenge: boolean };
}

export interface ShareMenu {
  withShareTicket: boolean;
  menus?: string[];
}

/** What the game uses of a mini-game runtime. Not every runtime has the optional calls, nor every version of one. */
export interface MiniGameHost {
  onShow(handler: Handler<unknown>): void;
  onHide(handler: Handler<unknown>): void;
  getSystemInfoSync(): SystemInfo;

  showShareMenu(menu: ShareMenu): void;
  hideShareMenu(): void;
  /**
   * The host calls the function at the moment of sharing, so the entry can still be chosen then.
   */
  onShareAppMessage(answer: () => Shared): void;
  onShareTimeline?(answer: () => Shared & { query: string }): void;
  shareAppMessage(shared: Shared | SharedClip): void;
  getGameRecorderManager?(): GameRecorder;

  login(answers: Answers<{ code: string }>): void;
  /**
   * A scope missing from authSetting and one set to false are different cases: getUserInfo opens
   * the settings page only when the scope is present but not granted and authorizing fails.
   */
  getSetting(answers: Answers<{ authSetting: Record<string, boolean> }>): void;
  authorize(request: Answers & { scope: string }): void;
  getUserInfo(answers: Answers<{ userInfo?: object }>): void;
  openSetting(answers: Answers): void;

  createBannerAd?(options: AdUnit & BannerOptions): BannerAd;
  /**
   * Both a missing call and an undefined result have to be handled: RewardVideo gives no answer to
   * the first and throws on the second.
   */
  createRewardedVideoAd?(unit: AdUnit): VideoAd | undefined;
  createInterstitialAd?(unit: AdUnit): InterstitialAd | undefined;
  createAppBox?(unit: AdUnit): Ad;

  uma?: { trackEvent(name: string, text: string | number): void };
  reportAnalytics?(name: string, record: unknown): void;
}
