import type { Node, Touch } from '#engine';
import type { resPath } from '../frame/load/ResPath';
import type { FloatText } from './floattext/FloatTextCtrl';
import type { eNativeAd } from './oppo/UIOppoAdCtrl';
import type { Lines } from './result_tt/UIResultView_ttCtrl';
import type { Need } from './stamina/UIPowerNoEnoughCtrl';
import type { Won } from './storyresult/UIStoryResultCtrl';

declare module '../engine/device/bus' {
  interface Events {
    // the screens, with what they are opened with
    [resPath.LevelGame]: [];
    [resPath.UITipsView]: [about: { level: number }];
    [resPath.UIResultView]: [won: Won];
    [resPath.UIResultView_tt]: [lines: Lines];
    [resPath.UIStoryResultView]: [won: Won];
    [resPath.UILevelSelectView]: [];
    [resPath.UISkipView]: [];
    [resPath.UICheatView]: [];
    [resPath.UIFloatText]: [notice: FloatText];
    /** `id` is the number in the name of the effect's particle node. */
    [resPath.UIEffect]: [id: number];
    /** `closed` runs once when the popup has closed, but not when it loads a scene instead. */
    [resPath.UIGameModeUnlockTips]: [mode: number, closed?: () => void];
    [resPath.UISetting]: [];
    [resPath.UIAddKey]: [];
    [resPath.UICurrency]: [];
    [resPath.UIGameModeSelect]: [];
    [resPath.UITTPower]: [];
    /** With `type` 1 the keys stand further aside. */
    [resPath.UIPowerComponent]: [type?: number];
    [resPath.UIPowerNoEnough]: [need: Need];
    [resPath.UIPowerReward]: [];
    [resPath.UIChallengeLevel]: [level: number];
    [resPath.UIChallengeLevelConfirm]: [level: number];
    /** `at` is the node at whose height a banner shows. */
    [resPath.UIOppoAd]: [type: eNativeAd, at?: Node];
    [resPath.UIOppoAddDesktopIcon]: [];
    [resPath.UITestView]: [];

    // the level screen
    /** A level is about to be loaded. */
    'level-enter': [];
    /** The level was won or skipped. */
    'game-result': [level: number];
    /** A result screen makes way for the next level. */
    'game-next': [];
    /** The skip is paid. */
    'game-skip': [];
    /** The player wants keys or stamina for a video. */
    'video-key': [];
    /** A result screen leaves room for an interstitial. */
    showFullAd: [];
    'gamemode-tipsclose': [];
    /** A level was chosen from the grid. */
    'level-select': [];
    // the stamina bar's buttons do what those of the level screen do
    onBtnTipsClick: [touch?: Touch];
    onBtnNextClick: [touch?: Touch];
    onBtnBackClick: [];
    onBtnRestartClick: [];
    /** A video has paid for a hint. */
    levelVideoTipClose2: [];

    'power-change': [];
    /** The gift's bar has moved, or its reward has grown. */
    'power-progress': [];
    'power-reward-num': [];
    /** Shows a native ad below the settings. */
    showNativeAd: [];

    // the cheat panel
    'show-levelID': [];
    'story-test': [];
    'jump-level': [level: number];

    // nobody in the game sends these; a host can
    loadLevel: [level: number];
    checkSpecialAndPowerPanel: [];
    game_tipsNum: [];
    /** Blocks the level's touches. */
    'event-break': [];
    levelVideoTipResetTimer: [];
    /** Shows a native banner at the height of a node. */
    showNativeBanner: [at: Node];

    // nobody in the game hears these: they keep hosts and analytics informed
    /** A player keeps tapping and has taken no hint yet. There is no such screen; a host can offer a video. */
    [resPath.UILevelVideoTip]: [];
    /** The player has decided against a skip. */
    'game-skipClose': [];
    /** The result screen of the other layout has closed. */
    closeUIResult: [];
  }
}
