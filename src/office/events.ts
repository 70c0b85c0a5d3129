import type { Node } from '#engine';
import type { resPath } from '../frame/load/ResPath';
import type { BigNum } from '../frame/number/BigNum';
import type { FanInfo } from './fans/UIItemInfoTipsCtrl';
import type { Chain } from './guide/chains';
import type { GuideButtonInfo } from './guide/UIGuideData';

/** A value before and after a change. */
interface Change {
  old: BigNum;
  new: BigNum;
}

declare module '../engine/device/bus' {
  interface Events {
    // the screens, with what they are opened with
    /** On the map the marker walks from the level just played to `next`. */
    [resPath.UIHome]: [played?: number, next?: number];
    [resPath.UIHomeBtn]: [];
    [resPath.IdleGame]: [];
    [resPath.UIIdleGameCommon]: [];
    [resPath.UIGlobalMultTips]: [];
    [resPath.UIOfflineReward]: [seconds: number];
    [resPath.UIAdviser]: [];
    [resPath.UIAim]: [adviser: number];
    [resPath.UIOffice]: [];
    [resPath.UIRankView]: [];
    /** `OK` runs when the player has pressed the button. */
    [resPath.UIItemReward]: [reward: { itemID: number; OK?: () => void }];
    [resPath.UIGuide]: [];
    /** `level` is the one that was won. */
    [resPath.UIGetFans]: [level: number];
    [resPath.UIItemInfoTips]: [fan: FanInfo];
    [resPath.UIRole]: [];
    [resPath.UIRoleInfo]: [];

    // the economy
    'idlegame-goldchange': [gold: Change];
    /** Gold has come in. */
    'add-gold': [];
    'idlegame-globalMulChange': [multiplier: Change];
    /** The doubled income has run out. */
    'idlegame-doubleend': [];
    /** `pay` is what the order before this one has brought. */
    'idlegame-orderchange': [id: number, pay?: BigNum];
    /** Coffee is on offer. */
    'show-buff': [];
    /** The offer has run out. */
    'order-end': [];
    'adviser-levelup': [id: number, level: number];
    /** A video has brought several levels at once. */
    'adviser-videoUpgrade': [];
    'office-canUnlock': [id: number];
    'office-build': [id: number];
    'office-levelup': [id: number, level: number];
    'fans-placeChange': [];
    'fans-numChange': [id: number, count: number];

    // between the screens
    /** The map is opening: its level points refresh. */
    'uihome-open': [];
    /** The map has opened. */
    'enter-map': [];
    /** The company has opened. */
    'enter-idle': [];
    'goto-map': [];
    'adviser-open': [];
    'adviser-close': [];
    'office-close': [];
    'rank-click': [];
    'rank-close': [];
    'offline-close': [];
    /** The player has taken a reward, which flies on from the node that showed it. */
    'itemReward-close': [itemID: number, from: Node, icon?: string];
    /** The reward has arrived. */
    'reward-effend': [itemID: number];

    // the tutorial
    /** Names a button that the tutorial points to. */
    'reg-guide': [button: GuideButtonInfo];
    'guide-begin': [chain: Chain, step: number];
    'guide-end': [chain: Chain, step: number];
    'guide-allEnd': [];

    // nobody in the game hears these: they keep hosts and analytics informed
    /** A level has brought its reward. */
    'reward-item': [itemID: number, value: number];
    /** The tutorial has gone on by a step. */
    'guide-run': [];
  }
}
