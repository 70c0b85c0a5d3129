import { random, resources } from '#engine';
import { BaseSDK } from '../BaseSDK';
import type { ShareItem } from '../BaseServer';
import { answerOf, hostObject, logError, noAnswer } from '../hostObjects';
import { Platform } from '../Platform';
import { type AdUnits, PlatformConfig } from '../PlatformConfig';
import { Banner, type BannerTraits } from './Banner';
import type { AdUnit, MiniGameHost, Shared, ShareMenu } from './host';
import { RewardVideo, type VideoTraits } from './RewardVideo';

type Choice = 'first' | 'random';

/** What one mini-game runtime does differently from the others. */
export interface Traits {
  /** The name of its global object. */
  global: string;
  banner: BannerTraits;
  video: VideoTraits;
  /** The entries of its share menu, where it wants them named. */
  menus?: ShareMenu['menus'];
  /** Which entry of the share list the host's own menu sends, and which the game's share button. */
  shares: { menu: Choice; button: Choice };
}

const USER_INFO = 'scope.userInfo';

export function shareEntry(choice: Choice): ShareItem | undefined {
  const { shareList } = Platform.instance.server;
  return shareList[choice === 'first' ? 0 : Math.floor(random() * shareList.length)];
}

const sharedOf = ({ title, image }: ShareItem): Shared => ({ title, imageUrl: resources.address('picture', image) });

/** What the adapters of all mini-game runtimes share. */
export abstract class MiniGame extends BaseSDK {
  /** Static, because the base's constructor needs the host before an adapter has its fields. */
  static readonly traits: Traits;

  static isHostThere() {
    return !!hostObject(this.traits.global);
  }

  override readonly canShare = true;
  declare protected host: MiniGameHost;
  private readonly banner: Banner;
  private readonly video: RewardVideo;

  constructor() {
    super();
    this.banner = new Banner(this.host, this.traits.banner);
    this.video = new RewardVideo(this.host, this.traits.video);
  }

  private get traits() {
    return (this.constructor as typeof MiniGame).traits;
  }

  override registerEvent() {
    this.host = hostObject(this.traits.global)!;
    this.host.onShow(argument => this._runEvent('onshow', argument));
    this.host.onHide(argument => this._runEvent('onhide', argument));
  }

  // ---- sharing

  override showShareMenu() {
    const { menus } = this.traits;
    this.host.showShareMenu({ withShareTicket: true, ...(menus && { menus }) });
  }

  override hideShareMenu() {
    this.host.hideShareMenu();
  }

  override onShareAppMessage() {
    const choice = this.traits.shares.menu;
    const chosen = shareEntry(choice);
    this.host.onShareAppMessage(() => {
      // the server's list may have come since
      const entry = chosen ?? shareEntry(choice);
      return sharedOf(entry ?? { title: PlatformConfig.getAppConfig().appName, image: '' });
    });
  }

  override shareAppMessage(): Promise<unknown> {
    if (!this.openShareSheet()) return noAnswer();
    return new Promise((resolve, reject) => {
      this.shareSucFunc = resolve;
      this.shareFaiFunc = reject;
    });
  }

  /** False when there is nothing to share. */
  protected openShareSheet() {
    const entry = shareEntry(this.traits.shares.button);
    if (entry) this.host.shareAppMessage(sharedOf(entry));
    return !!entry;
  }

  // ---- the player

  override silentLogin() {
    return answerOf<{ code: string }>(answers => this.host.login(answers)).then(
      ({ code }) => {
        this.onLoggedIn();
        return code;
      },
      error => {
        logError(error);
        return Promise.reject(null);
      },
    );
  }

  protected onLoggedIn() {
    this.showShareMenu();
    this.onShareAppMessage();
  }

  override async getUserInfo() {
    const granted = await this._getAuthSetting().catch(noAnswer);
    if (!granted[USER_INFO]) {
      await this._authorize(USER_INFO).catch(() => (USER_INFO in granted ? this.openSetting() : Promise.reject()));
    }
    const { userInfo } = await answerOf<{ userInfo?: object }>(answers => this.host.getUserInfo(answers));
    return userInfo ?? Promise.reject();
  }

  /** A host doesn't ask a player who has refused before: only its settings page can change that. */
  private openSetting() {
    return answerOf(answers => this.host.openSetting(answers)).then(noAnswer);
  }

  _getAuthSetting() {
    return new Promise<Record<string, boolean>>((resolve, reject) =>
      this.host.getSetting({ success: ({ authSetting }) => resolve(authSetting), fail: () => reject(null) }),
    );
  }

  _authorize(scope: string) {
    return answerOf(answers => this.host.authorize({ scope, ...answers }));
  }

  // ---- advertisements

  protected unit(kind: keyof AdUnits): AdUnit {
    return { adUnitId: PlatformConfig.getAppConfig().adConfig[kind] };
  }

  override showBannerAd() {
    this.banner.request(this.unit('bannerAd'));
  }

  override hideBannerAd() {
    this.banner.release();
  }

  override showRewardVideo(preload = false): Promise<unknown> {
    const unit = this.unit('rewardAd');
    return preload ? this.video.preload(unit) : this.video.show(unit, () => this.onVideoStarted());
  }

  protected onVideoStarted() {}

  override showFullAd() {
    const ad = this.host.createInterstitialAd?.(this.unit('fullAd'));
    if (!ad) return;
    const closed = () => {
      ad.offClose(closed);
      ad.destroy();
    };
    ad.onClose(closed);
    ad.load()
      .then(() => ad.show())
      .catch(logError);
  }
}
