import type { Size } from '#engine';
import {
  type AdError,
  type Answers,
  type BannerStyle,
  type Handler,
  hostObject,
  type SystemInfo,
  type VideoClosed,
} from '../hostObjects';

/** A notice with its two calls: `Notice<'Load'>` is `onLoad` and `offLoad`. */
type Notice<Name extends string, T = void> = Record<`on${Name}` | `off${Name}`, (handler: Handler<T>) => void>;
type Loads<T = void> = Notice<'Load', T> & Notice<'Error', AdError>;

/** Some versions of the hosts return no promise: there the notices alone tell how a call went. */
type Outcome = Promise<unknown> | undefined;
export const outcomeOf = (call: Outcome) => Promise.resolve(call);

interface Ad extends Loads {
  load(): Outcome;
  show(): Outcome;
}

/** OPPO names a unit in the first way, VIVO in the second. */
export type AdUnit = { adUnitId: string } | { posId: string };

export interface BannerAd extends Notice<'Resize', Size>, Notice<'Show'>, Notice<'Error', AdError> {
  style: BannerStyle;
  show(): Outcome;
  destroy(): void;
}

export interface VideoAd extends Ad, Notice<'Close', VideoClosed | undefined> {}

export interface InterstitialAd extends Ad, Notice<'Show'>, Notice<'Close'> {
  destroy(): void;
}

/** The content of a native ad, which the game draws itself. */
export interface AdItem {
  adId: string;
  title?: string;
  desc?: string;
  imageUrl?: string;
  buttonText?: string;
}

export interface NativeAd extends Loads<{ adList?: AdItem[] } | undefined> {
  load(): Outcome;
  reportAdShow(item: { adId: string }): void;
  reportAdClick(item: { adId: string }): void;
  destroy?(): void;
  /** Some versions of the hosts spell it this way. */
  destory?(): void;
}

/** What the game uses of a quick-game runtime. Not every runtime has the optional calls, nor every version of one. */
export interface QuickGameHost {
  setEnableDebug(options: { enableDebug: boolean }): void;
  getSystemInfoSync(): SystemInfo;
  login(answers: Answers<{ uid: string } | undefined>): void;
  hasShortcutInstalled?(answers: Answers<boolean | number>): void;
  installShortcut(answers: Answers): void;

  createBannerAd?(options: AdUnit & { style: BannerStyle }): BannerAd;
  createRewardedVideoAd?(unit: AdUnit): VideoAd;
  createInsertAd?(unit: AdUnit): InterstitialAd;
  createInterstitialAd?(unit: AdUnit): InterstitialAd;
  createNativeAd?(unit: AdUnit): NativeAd;
}

export const quickGame = () => hostObject<QuickGameHost>('qg');
