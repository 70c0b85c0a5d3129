/*
 * Carries calls from the game to static selectors of the iOS controller, and the shell's words
 * back. init installs the single listener for those words and has to run before a video is
 * requested. A request keeps its settling functions in static fields; the words then pause or
 * resume sound and loop, and settle the promise.
 */
import { audio, clock, device, loop } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import { noAnswer } from '../hostObjects';
import { delayed, entryPoints, nothing } from './entryPoints';

/** The static selectors of the shell's controller, with their arguments. */
interface Selectors {
  showAds: [];
  fullscreenAds: [];
  showBanner: [];
  hiddenBanner: [];
  'customTrackerWithName:andDictString:': [name: string, value: string];
  'gainGameState:': [value: string];
  'beginLogPageView:': [page: string];
  'endLogPageView:': [page: string];
  'setupUserLevelId:': [level: number];
  'jsdayNum:': [day: string];
  'gainUserType:': [type: string];
  'gainDayTime:': [day: string];
  'gainLanguage:': [code: string];
  get_UMchannel: [];
  onCommentBtn: [];
  /** A light vibration, and a strong one. */
  ddd2: [];
  ddd3: [];
}

/** Milliseconds for which an unanswered request for a video keeps further ones away. */
const GUARD = 4000;

/** The wire between the game and the iOS shell. */
export class JSBridgeAppleIOS {
  static defaultClass = 'AppController';
  static onRewardSucFunc = nothing;
  static onRewardFaiFunc = nothing;
  static isRewardVideo = false;
  private static guard?: { stop(): void };

  /**
   * The selector's entry in Selectors fixes the arguments: 'setupUserLevelId:' takes one number,
   * 'showAds' none.
   */
  static call<S extends keyof Selectors>(selector: S, ...args: Selectors[S]) {
    return device.shell.ios(this.defaultClass, selector, ...args);
  }

  static init() {
    entryPoints.iOSSendMsg = delayed(0, word => this.onWord(word));
  }

  static showRewardVideo(): Promise<unknown> {
    if (this.isRewardVideo) return noAnswer();
    this.isRewardVideo = true;
    // A word may lift the guard early and leave its timer running. With a request at 0 ms, a word
    // at 1000 and a new request at 2000, the old timer would lift the new guard at 4000 instead of
    // 6000.
    this.guard?.stop();
    this.guard = clock.after(GUARD, () => void (this.isRewardVideo = false));
    this.call('showAds');
    return new Promise<void>((resolve, reject) => {
      this.onRewardSucFunc = resolve;
      this.onRewardFaiFunc = reject;
    });
  }

  private static onWord(word: string) {
    // Any word shows that the shell has reacted, so further requests are let through, even after
    // 'playAds'.
    this.isRewardVideo = false;
    if (word === 'playAds') {
      audio.pauseAll();
      loop.pause();
    }
    // 'playAdsEnd' brings back sound and loop but settles nothing; only 'unityAds1' resolves the
    // request and 'unityAds0' rejects it.
    if (word === 'playAdsEnd' || word === 'unityAds1' || word === 'unityAds0') {
      audio.resumeAll();
      loop.resume();
    }
    if (word === 'unityAds1') this.onRewardSucFunc();
    if (word === 'unityAds0') {
      GameUtils.showText('未完整观看视频广告');
      this.onRewardFaiFunc();
    }
  }
}
