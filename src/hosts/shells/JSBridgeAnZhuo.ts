/*
 * Carries calls from the game to static methods of the Android activity, and the shell's notices
 * back to the game. Outgoing calls pass through one typed function that looks up the method's
 * signature. Answers come back through functions that init and the ad requests place on
 * entryPoints, and they settle the promise of the latest rewarded video, steer the sound or become
 * bus events. init has to run before the ad network's notices can be heard.
 */
import { audio, bus, device } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import { androidShell } from '../PlatformConfig';
import { delayed, entryPoints, nothing } from './entryPoints';

/** The arguments that go with each type signature. */
interface Arguments {
  '()V': [];
  '()I': [];
  '(Z)V': [boolean];
  '(IZ)V': [number, boolean];
  '(Ljava/lang/String;)V': [string];
  '(Ljava/lang/String;Ljava/lang/String;)V': [string, string];
}

/**
 * JNI notation: one string argument, and V for no result.
 */
const TEXT = '(Ljava/lang/String;)V';

/** The static methods of the shell's main activity. */
const methods = {
  showVideo: TEXT,
  loadRewardVideo: TEXT,
  addBanner: TEXT,
  hideBanner: '()V',
  showInsert: TEXT,
  showSplashAd: '()V',
  showInsertBannerImg: '()V',
  hideInsertBannerImg: '()V',
  showNativeAdvanceBigBanner: '(Z)V',
  hideNativeAdvanceBigBanner: '()V',
  showNativeAdvanceBannerType: '(IZ)V',
  sendMsg: '(Ljava/lang/String;Ljava/lang/String;)V',
  gameLoginDayLog: TEXT,
  gainUserType: TEXT,
  gainDayTime: TEXT,
  gainLanguage: TEXT,
  get_UMchannel: '()I',
  vibrate: '()V',
  jumpLeisureSubject: '()V',
  onCommentBtn: '()V',
  lookPrivacyPolicy: '()V',
} as const;
type Method = keyof typeof methods;

/** Milliseconds after which a word about a rewarded video is acted on. */
const REWARD_DELAY = 100;

/** Notices of the ad network that only go to the console. */
const logged = [
  ...['onRequestPermissionsFail', 'onRequestFailAndNeverAsk', 'onPrivacyAccept', 'onPrivacyReject'],
  ...['onFeedRenderSuccess', 'onFeedRenderFail', 'onSplashShow', 'onSplashClose', 'onUnionSdkInitSuccess'],
];

/** Notices of the ad network that only become events of the game. */
const passedOn = {
  onRewardVideoFinished: 'ad-finished',
  onInterstitialFinished: 'ad-finished',
  onInsertBannerImgFinished: 'ad-finished',
  onSplashAdFinished: 'ad-finished',
  onSplashAdClose: 'ad-close',
  onInsertBannerImgShow: 'native-imgbanner-show',
  onInsertBannerImgFailed: 'native-imgbanner-fail',
} as const;

/** The wire between the game and the Android shell. */
export class JSBridgeAnZhuo {
  static defaultClass = androidShell.mainActivity;
  /**
   * Stand in until the first request, so that an early answer from the shell still finds a
   * function to call.
   */
  static onRewardSucFunc = nothing;
  static onRewardFaiFunc = nothing;
  /** A video was asked for and not answered yet; it keeps one request from being counted twice. */
  static isRewardVideo = false;
  /** The ad network says that the current video was watched to its end. */
  static isGetReward = false;

  /**
   * The method name fixes the signature, and the signature fixes the arguments. 'sendMsg' maps to
   * the two-string signature, so the compiler accepts exactly two strings after it. A new shell
   * method needs its entry in the table, and a new signature needs one in Arguments too.
   */
  static call<M extends Method>(method: M, ...args: Arguments[(typeof methods)[M]]) {
    return device.shell.android(this.defaultClass, method, methods[method], ...args);
  }

  static init() {
    this.isRewardVideo = false;
    entryPoints.unionSdkCallback = this.adNetworkHandlers();
    entryPoints.androidCallback = word => word === 'showTip' && GameUtils.showText('网络故障，请检查网络！');
    entryPoints.onVideoCallBack = delayed(0, outcome => this.onVideoOutcome(outcome));
    // Only outcome 2 counts; other values are ignored.
    entryPoints.onFullAdCallBack = delayed(0, outcome => outcome === 2 && this.count('out_video_count'));
  }

  /**
   * A repeated request before the flag is cleared is not counted as another click, but it still
   * goes to the shell. It also replaces both settling functions, so later answers reach the newest
   * promise only.
   */
  static showRewardVideo(unit: string) {
    if (!this.isRewardVideo) this.count('TotalADS_click');
    this.isRewardVideo = true;
    this.call('showVideo', unit);
    entryPoints.iOSSendMsg = this.onRewardWord;
    return new Promise<void>((resolve, reject) => {
      this.onRewardSucFunc = resolve;
      this.onRewardFaiFunc = reject;
    });
  }

  static showFullAd(unit: string) {
    this.count('ad_success_video_count');
    this.call('showInsert', unit);
    // Rewarded and full-screen ads share this one entry point, so the ad asked for last hears the
    // shell's words. A skip brings the sound back but leaves the listener in place; completion and
    // failure remove it.
    entryPoints.iOSSendMsg = word => {
      if (word === 'insetVideoSuccess') audio.pauseAll();
      if (word === 'adCompleted' || word === 'adSkipped' || word === 'adsVideoFail') audio.resumeAll();
      if (word === 'adCompleted' || word === 'adsVideoFail') entryPoints.iOSSendMsg = nothing;
    };
  }

  /**
   * The amount is a string because sendMsg takes two strings.
   */
  private static count(name: string) {
    this.call('sendMsg', name, '1');
  }

  /**
   * Reached in two ways: by the shell's words through iOSSendMsg, and by the ad network's close
   * and fail notices below. 'rewardVideoSuccess' marks the start of playback and settles nothing;
   * the other three words end the video.
   */
  private static readonly onRewardWord = delayed(REWARD_DELAY, (word: string) => {
    if (word === 'rewardVideoSuccess') {
      audio.pauseAll();
      this.count('TotalADS_play');
    } else if (word === 'adCompleted') {
      this.count('TotalADS_end');
      this.endVideo(this.onRewardSucFunc);
    } else if (word === 'adSkipped' || word === 'adsVideoFail') {
      this.endVideo(this.onRewardFaiFunc);
    }
  });

  private static endVideo(settle: () => void) {
    audio.resumeAll();
    entryPoints.iOSSendMsg = nothing;
    settle();
  }

  /**
   * Outcome 0 rejects the request, and 1 resolves it and counts a finished video. Any other number
   * just restores the sound and clears the flag. If a word has settled the promise already,
   * settling it again has no effect.
   */
  private static onVideoOutcome(outcome: number) {
    audio.resumeAll();
    this.isRewardVideo = false;
    if (outcome === 0) this.onRewardFaiFunc();
    if (outcome !== 1) return;
    this.onRewardSucFunc();
    this.count('TotalADS_end');
  }

  private static adNetworkHandlers(): Record<string, () => void> {
    return {
      ...Object.fromEntries(logged.map(name => [name, () => console.log(name)])),
      ...Object.fromEntries(Object.entries(passedOn).map(([name, event]) => [name, () => bus.emit(event)])),
      onRequestPermissionsSuccess: () => void (this.isRewardVideo = false),
      // Clears what the previous video left behind; otherwise a video closed early could pass for
      // a watched one.
      onRewardVideoShow: () => void (this.isGetReward = false),
      onRewardVideoComplete: () => void (this.isGetReward = true),
      onRewardVideoClose: () => {
        // The flag is read now, though the word is acted on REWARD_DELAY later, so a change in
        // between can't alter the result. The 'ad-close' event therefore goes out before the
        // promise settles.
        this.onRewardWord(this.isGetReward ? 'adCompleted' : 'adSkipped');
        bus.emit('ad-close');
      },
      onRewardVideoFail: () => {
        this.onRewardWord('adsVideoFail');
        this.isGetReward = false;
      },
      onInterstitialShow: () => {
        bus.emit('gamelog', 'FullscreenADS_appear');
        audio.pauseAll();
      },
      onInterstitialClose: () => {
        bus.emit('gamelog', 'FullscreenADS_close');
        audio.resumeAll();
        bus.emit('ad-close');
      },
      onInsertBannerImgClose: () => {
        this.call('hideInsertBannerImg');
        bus.emit('native-imgbanner-close');
        bus.emit('ad-close');
      },
    };
  }
}
