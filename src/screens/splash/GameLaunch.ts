import { audio, device, keepTrying, type Picture, type Sprite, screen, stage } from '#engine';
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import { Language } from '../../data/Language';
import { Global } from '../../frame/Global';
import { switchNumber } from '../../frame/host';
import { resPath } from '../../frame/load/ResPath';
import { game_log } from '../../frame/log/game_log';
import { Manager } from '../../frame/Manager';
import { TimeUtils } from '../../frame/TimeUtils';
import { Scene } from '../../frame/view/MVCS';
import { answerOf } from '../../hosts/hostObjects';
import { Platform } from '../../hosts/Platform';
import { PlatformConfig } from '../../hosts/PlatformConfig';
import { eFullAdStrategy, ePlatformId } from '../../hosts/PlatformDefine';
import { levelPath, loadAhead } from '../parts/loadAhead';
import type { IdleGameEntry } from './IdleGameEntry';
import { LogoRef } from './LogoRef';
import { miniGames } from './miniGames';

/** Seconds for which the splash shows. */
const SPLASH = 2;
/** After so many seconds an answer no longer tells the time. */
const OUTDATED = 60;

/** Starts the game from the splash scene, and lives on through all scenes. */
export class GameLaunch extends Scene {
  static instance: GameLaunch;

  platformId = ePlatformId.MiniGame_WeChat;
  appVersion = '0.1.0';
  /** Whether the configuration server is contacted. */
  isBMS = true;
  /** Entering a level costs stamina. */
  isOpenPowerSystem = true;
  /** The office game, when the page's address asks for it. */
  idleGame?: IdleGameEntry;
  imgLogo: Sprite | null = null;
  logoSpframes: readonly Picture[] = [];

  /** Seconds of play since the last native interstitial. */
  private fullAdTimer = 0;
  private isGamming = false;
  private isFullAding = false;

  get isOpenIdleGame() {
    return !!this.idleGame;
  }

  override onLoad() {
    super.onLoad();
    GameLaunch.instance = this;
    PlatformConfig.platformId = this.platformId;
    console.log('启动脚本', this.platformId);
    PlatformConfig.isBMS = this.isBMS;
    Object.assign(PlatformConfig.getAppConfig(), { ver: this.appVersion, bmsVer: this.appVersion });
    this.initPlatformUI();
    stage.keep(this.node);
    Platform.instance.init(this.platformId);
    this.on('preload-level', this.onPreloadLevel, this);
    const { width, height } = screen.visible;
    this.node.position = { x: width / 2, y: height / 2 };
    this.on('every-second', this.onEverySecond, this);
    this.on('level-enter', this.onLevelEnter, this);
    this.on('game_success2', this.onGameSuc, this);
    this.on('native-imgbanner-close', this.onImgBannerClose, this);
    this.on('native-imgbanner-fail', this.onImgBannerFail, this);
    this.on('ad-finished', this.onAdFinished, this);
  }

  override start() {
    // load the title together with the tables; mini-game hosts load their package first
    if (!miniGames.ks && !miniGames.wx) stage.preload(resPath.StartScene).catch(() => {});
    void keepTrying(() => Cfg.initBySingleJson()).then(() => {
      this.initGameSystem();
      this.launchComplete();
    });
  }

  /** The order matters: each object uses those created before it. */
  initGameSystem() {
    new game_log().init();
    new GameData().init();
    new Global();
    new Manager();
    void this.idleGame?.create();
    Platform.instance.registerOnShowEvent(() => this.onForeground(), this);
    Platform.instance.registerOnHideEvent(() => {
      this.emit('onhide');
      this.emit('player-offline');
    }, this);
  }

  /** Runs at start-up and on every return to the foreground. */
  private onForeground() {
    const { instance: time } = TimeUtils;
    const { instance: data } = GameData;
    const asked = time.getLocalTime();
    const arrived = (serverTime: number) => {
      // the device has slept meanwhile, and asks anew when it wakes up
      if (time.getLocalTime() - asked > OUTDATED) return;
      const before = time.getServerTime();
      time.updateServerTimeDt(serverTime);
      if (data.correctPower(before - time.getServerTime())) this.emit('power-change');
      this.emit('player-login');
    };
    data.awaitTime();
    // without an answer the device's clock is used
    Platform.instance.server.getServerTime().then(arrived, () => {});
    this.emit('onshow');
    console.log('registerOnShowEvent');
    const config = PlatformConfig.getAppConfig();
    Language.instance.init();
    if (config.language) Language.instance.lan = config.language;
    console.log('语言', Language.instance.lan, config);
    if (!config.isSound) audio.effect = audio.music = () => 0;
  }

  launchComplete() {
    const { ks, wx } = miniGames;
    // a configuration server gets the whole time to answer
    const seen = Platform.instance.server.isChildren ? 0 : device.secondsSeen();
    if (!ks && !wx) return this.after(Math.max(0, SPLASH - seen), () => this.onComplete());
    console.log('开始加载分包');
    ks ? this.onComplete() : this.loadSubpackage();
  }

  /** On WeChat the levels are a package of their own, which is loaded before the title. */
  loadSubpackage() {
    const load = () => new Promise<void>((loaded, failed) => this.loadSubs(['level'], loaded, failed));
    const enter = () => this.onComplete();
    void keepTrying(load).then(() => stage.preload(Manager.Res.resPath.StartScene, this.onProgress).then(enter, enter));
  }

  /** The splash stands still while the scene loads. */
  onProgress() {}

  onComplete() {
    stage.load(Manager.Res.resPath.StartScene);
  }

  loadSubs(names: string[], loaded: () => void, failed: (error: unknown) => void) {
    const load = (name: string) =>
      answerOf<void>(answers => miniGames.wx?.loadSubpackage({ name, ...answers })).catch(cause => {
        throw new Error(`the host gave no package "${name}"`, { cause });
      });
    Promise.all(names.map(load)).then(loaded, failed);
  }

  /** Preloads the level that the player will enter next. */
  onPreloadLevel() {
    const [mode, level] = GameData.instance.getRecentlyGameModeAndLevel();
    const row = GameData.instance.getLevelMapCfgByGameMode(mode).get(level);
    if (row) loadAhead(levelPath(row.levelID));
  }

  initPlatformUI() {
    const logo = this.logoSpframes[LogoRef[this.platformId] ?? -1];
    console.log(this.platformId, LogoRef);
    if (logo && this.imgLogo) this.imgLogo.picture = logo;
  }

  /** True on the Android editions of the OPPO store. */
  getIsShowOppo() {
    const { platformId } = Platform.instance;
    return platformId === ePlatformId.OPPO_Android || platformId === ePlatformId.OPPO_BRADE;
  }

  /** Native interstitials come after so many seconds of play. */
  onEverySecond() {
    const seconds = switchNumber('NativeAdTimer');
    if (!seconds || !this.isGamming) return;
    console.log(`原生插屏检测 是否在视频中:${this.isFullAding} 计时秒数:${this.fullAdTimer} bms配置:${seconds}`);
    if (this.isFullAding || ++this.fullAdTimer < seconds) return;
    this.fullAdTimer = 0;
    this.isFullAding = true;
    this.showNativeAd(Platform.instance.server.getIsOpenByWIPFiled('NativeAdClose'));
  }

  private showNativeAd(isMistakeClose: boolean) {
    if (PlatformConfig.getAppConfig().fullAdStrategy === eFullAdStrategy.Tarvo) {
      return Platform.instance.showAdByBMSFiled('adType_normalSceneTypeChange', isMistakeClose);
    }
    Platform.instance.showInsertBannerImg();
    Platform.instance.showNativeAdvanceBannerType(2, isMistakeClose);
  }

  onLevelEnter() {
    this.isGamming = true;
  }
  onGameSuc() {
    this.isGamming = false;
  }
  onImgBannerClose() {
    this.onAdFinished();
  }
  onImgBannerFail() {
    this.onAdFinished();
  }
  /** Resumes counting towards the next native interstitial. */
  onAdFinished() {
    this.isFullAding = false;
  }

  // ---- fixed names; the game itself never calls them

  /** The fonts, by their index in the table "Font". */
  get fonts() {
    return Language.instance.fonts;
  }
}
