/*
 * Maps short keys to literal scene names and prefab paths, and derives the types for opening
 * screens from that one table. Because of `as const` each value keeps its literal type, so the
 * compiler can compare it with the engine's event names. The keys that pass this test form
 * `ScreenKey`, `ScreenPath` leads from such a key back to its path, and `Openings` uses the path
 * to look up what the event carries. A path that no longer equals an event name drops its key from
 * `ScreenKey`, and code that passes this key as a `ScreenKey` stops compiling.
 */
import type { EventName, Events } from '../../engine';

/** The scenes' names, and the prefabs' paths. A screen's path is also the event that opens it. */
export const resPath = {
  StartScene: 'kestrin_start1',
  GameScene: 'kestrin_game1',
  SplashScene: 'kestrin_splash',

  LevelGame: 'morra3/prefabs/games/LevelGame',
  IdleGame: 'morra3/prefabs/games/IdleGame',
  UITipsView: 'morra3/prefabs/ui/tips/UITipsView',
  UIStoryResultView: 'morra3/prefabs/ui/result/UIStoryResultView',
  UIResultView: 'morra3/prefabs/ui/result/UIResultView',
  UILevelSelectView: 'morra3/prefabs/ui/level_select/UILevelSelectView',
  UISkipView: 'morra3/prefabs/ui/skip/UISkipView',
  UICheatView: 'morra3/prefabs/ui/cheat/UICheatView',
  UIHome: 'morra3/prefabs/ui/home/UIHome',
  UIFloatText: 'morra3/prefabs/ui/tips/floattext/FloatTextView',
  UIRankView: 'morra3/prefabs/ui/rank/UIRankView',
  UIAdviser: 'morra3/prefabs/ui/adviser/UIAdviser',
  UIIdleGameCommon: 'morra3/prefabs/ui/idlecommon/UIIdleGameCommon',
  UIOffice: 'morra3/prefabs/ui/office/UIOffice',
  UIAim: 'morra3/prefabs/ui/aim/UIAim',
  UIGlobalMultTips: 'morra3/prefabs/ui/tips/uiglobalmulttips/UIGlobalMultTips',
  UIEffect: 'morra3/prefabs/ui/effect/UIEffect',
  UITTPower: 'morra3/prefabs/ui/tt/Power',
  UIPowerNoEnough: 'morra3/prefabs/ui/tt/UIPowerNoEnough',
  UIChallengeLevel: 'morra3/prefabs/ui/tt/UIChallengeLevel',
  UIChallengeLevelConfirm: 'morra3/prefabs/ui/tt/UIChallengeLevelConfirm',
  UIItemReward: 'morra3/prefabs/ui/item_reward/UIItemReward',
  UIOfflineReward: 'morra3/prefabs/ui/offline_reward/UIOfflineReward',
  Remind: 'morra3/prefabs/ui/remind/Remind',
  UIGuide: 'morra3/prefabs/ui/guide/UIGuide',
  UIGameSplash: 'morra3/prefabs/ui/scene/UIGameSplash',
  UIGameStart: 'morra3/prefabs/ui/scene/UIGameStart',
  UILevelMark: 'morra3/prefabs/ui/component/LevelMark',
  UIGameModeUnlockTips: 'morra3/prefabs/ui/gamemodeunlocktips/UIGameModeUnlockTips',
  UISetting: 'morra3/prefabs/ui/setting/UISetting',
  UIAddKey: 'morra3/prefabs/ui/add_key/UIAddKey',
  UICurrency: 'morra3/prefabs/ui/currency/UICurrency',
  UIGameModeSelect: 'morra3/prefabs/ui/gamemodeselect/UIGameModeSelect',
  UIPowerReward: 'morra3/prefabs/ui/power_reward/UIPowerRewardView',
  UILevelVideoTip: 'morra3/prefabs/ui/tt/UILevelVideoTip',
  UIPowerComponent: 'morra3/prefabs/ui/tt/UIPowerComponent',
  UIOppoAd: 'morra3/prefabs/ui/oppo/UIOppoAd',
  UIOppoAddDesktopIcon: 'morra3/prefabs/ui/oppo/AddDesktopIcon',
  UIResultView_tt: 'morra3/prefabs/ui/result/UIResultView_tt',
  UIHomeBtn: 'morra3/prefabs/ui/home_btn/UIHomeBtn',
  UIGetFans: 'morra3/prefabs/ui/get_fans/UIGetFans',
  UIItemInfoTips: 'morra3/prefabs/ui/item_info/UIItemInfoTips',
  UIRole: 'morra3/prefabs/ui/role/UIRole',
  UIRoleInfo: 'morra3/prefabs/ui/role_info/UIRoleInfo',
  UITestView: 'morra3/prefabs/ui/test/UITestView',
} as const;
/**
 * Taken from the table itself, so a new entry reaches the types below without a second list.
 */
type ResPath = typeof resPath;

/** The names of the paths that open a screen. */
export type ScreenKey = { [Key in keyof ResPath]: ResPath[Key] extends EventName ? Key : never }[keyof ResPath];
/**
 * With one key this is that entry's literal path; without an argument it is the union of all
 * screen paths. The constraint keeps out keys whose path is no event name, which `Openings` relies
 * on when it indexes `Events`.
 */
export type ScreenPath<Key extends ScreenKey = ScreenKey> = ResPath[Key];
/** What screens are opened with. */
export type Openings = { [Key in ScreenKey]?: Events[ScreenPath<Key>] };
