/*
 * Runs the title scene: dresses it for the platform, sends the login report, preloads the game
 * scene and starts play. The platform ID picks a title picture, a logo and an extra panel through
 * lookup tables, and a missing entry leaves the scene as it was built. The start button and the
 * prompt share one handler, which chooses a mode from the launch settings and the player's
 * progress. Entering a mode sets a flag that turns away further taps on start and settings.
 */
import { instantiate, type Node, needs, type Picture, type Prefab, type Sound, Sprite, stage } from '#engine';
import { ADVENTURE } from '../../data/adventure';
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, Scene } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { enterMode } from '../modes/enterMode';
import { UIGameModeSelectCtrl } from '../modes/UIGameModeSelectCtrl';
import { eNativeAd } from '../oppo/UIOppoAdCtrl';
import { click } from '../parts/click';
import { playMenuMusic } from '../parts/menuMusic';
import { avoidCameraHole } from '../parts/topBar';
import { GameLaunch } from '../splash/GameLaunch';
import { LogoRef } from '../splash/LogoRef';
import { sendFirstReport } from './firstReport';
import { SubPanelRef, TitleRef } from './titles';

/** The title: from here the player goes on where the game was left. */
export class game_start1 extends Scene {
  bgm!: Sound;
  /** The title pictures, indexed by `eTitleArt`. */
  imgTitleFrames!: Picture[];
  imgTitle = needs(Sprite);
  imgLogo = needs(Sprite);
  wordmark!: Node;
  btnStart!: Node;
  btnPrompt!: Node;
  btnSetting!: Node;
  /** Panels that only some editions have. */
  subPanelPrefabs!: Prefab[];
  override assetPkg = {
    prefabs: [Manager.Res.resPath.LevelGame],
    audios: ['morra3/audios/button_click'],
    spriteframes: [],
  };
  /** True once the start button has begun loading the game scene. */
  private isLoadScene = false;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnStart, this.onBtnStartClick],
      [this.btnPrompt, this.onBtnStartClick],
      [this.btnSetting, this.onBtnSettingClick],
    ];
  }

  override start() {
    const { instance: data } = GameData;
    const { instance: platform } = Platform;
    this.initPlatformUI();
    this.initPlatformUIAdapt();
    sendFirstReport();
    // The current level becomes the one after the top level: with a top level of 7, play goes on
    // at 8.
    data.setCurLevel(data.getTopLevel() + 1);
    platform.hideBannerAd();
    playMenuMusic(this.bgm);
    // This is a head start, so a failure is swallowed; without the catch it would surface as an
    // unhandled rejection.
    stage.preload(Manager.Res.resPath.GameScene).catch(() => {});
    this.on('showNativeAd', this.showNativeAd, this);
    // The steps above serve all hosts; what follows is for quick games.
    if (!isQuickGame()) return;
    console.log('测试oppo桌面');
    this.emit(Manager.Res.resPath.UIOppoAddDesktopIcon);
  }

  showNativeAd() {
    this.emit(Manager.Res.resPath.UIOppoAd, eNativeAd.Setting);
  }

  initPlatformUI() {
    const { platformId = -1 } = Platform.instance;
    const { logoSpframes } = GameLaunch.instance;
    console.log(platformId, logoSpframes, LogoRef);
    // A platform without a place gets index -1, which reads undefined from the list, so the checks
    // below skip it. The ?? keeps a place of 0 valid, which both entries of SubPanelRef use.
    const entry = <T>(list: readonly T[], places: Partial<Record<number, number>>) => list[places[platformId] ?? -1];
    const title = entry(this.imgTitleFrames, TitleRef);
    const logo = entry(logoSpframes, LogoRef);
    const panel = entry(this.subPanelPrefabs, SubPanelRef);
    if (title) {
      this.imgTitle.picture = title;
      // Picture and wordmark sit at the same height in the scene, so the wordmark has to go once a
      // picture is set.
      this.wordmark.active = false;
    }
    if (logo) this.imgLogo.picture = logo;
    if (panel) this.node.child('Main Camera')!.addChild(instantiate(panel));
  }

  initPlatformUIAdapt() {
    avoidCameraHole(this.btnSetting);
  }

  onBtnStartClick() {
    console.log('测试点击开始');
    if (this.isLoadScene) return;
    click();
    const { instance: data } = GameData;
    // The order of the cases matters: an open idle game wins over the stamina check, and that wins
    // over the mode played recently.
    if (GameLaunch.instance.isOpenIdleGame) return this.enter(ADVENTURE);
    if (GameLaunch.instance.isOpenPowerSystem && data.getPowerNow() <= 0) {
      // Leaves isLoadScene false, so the start button still works after the mode list has been
      // opened.
      return this.emit(Manager.Res.resPath.UIGameModeSelect);
    }
    const next = data.getRecentlyGameMode();
    // with all modes finished the first offered one starts again; with none offered, the main mode
    const mode = next === -1 ? (UIGameModeSelectCtrl.data.getFirstIndexModeInfo()?.GameModeID ?? 0) : next;
    this.enter(mode);
  }

  /**
   * The flag is set before enterMode, so a second tap during loading is already turned away.
   */
  private enter(mode: number) {
    this.isLoadScene = true;
    enterMode(mode);
  }

  onBtnSettingClick() {
    // Once a mode is being entered, settings would open over a scene that is about to go.
    if (this.isLoadScene) return;
    click();
    this.emit(Manager.Res.resPath.UISetting);
  }

  // ---- fixed names; the game itself never calls them

  /** For a title that shows a native banner of its own. */
  initOppo() {
    if (!isQuickGame()) return;
    this.emit(Manager.Res.resPath.UIOppoAddDesktopIcon);
    this.on('showNativeBanner', this.showNativeBanner, this);
    this.on('showNativeAd', this.showNativeAd, this);
    this.emit('hideNativeAds');
  }

  showNativeBanner(place: Node) {
    this.emit(Manager.Res.resPath.UIOppoAd, eNativeAd.BannerAtNode, place);
  }
}
