import { type Node, type NodeSpec, picture, stage } from '#engine';
import { GameData } from '../../data/GameData';
import { switched } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill } from '../../play/scenery/buttons';
import { paragraph } from '../parts/paragraph';
import { payEntry } from '../parts/purse';
import type { PanelLevelData } from './PanelLevelData';

/** Seconds before somebody can give up, where that is allowed. */
const PATIENCE = 2;

/** A difficult level is played for a video, or given up. */
export abstract class ChallengeView extends View {
  protected abstract data: PanelLevelData;
  /** One video at a time; the one that was watched is the last. */
  protected isWatching = false;

  onChallenge() {
    this.watch(() => {
      this.unlock();
      this.onClose();
      payEntry();
    });
  }

  protected watch(reward: () => void) {
    if (this.isWatching) return;
    this.isWatching = true;
    Platform.instance.showRewardVideoAd().then(reward, () => void (this.isWatching = false));
  }

  protected unlock() {
    const level = this.data.getPanelLevel();
    GameData.instance.addUnlockSpecialLevel(level);
    GameData.instance.setCurLevel(level);
  }

  protected skip() {
    this.onClose();
    GameData.instance.nextLevel();
    stage.load(Manager.Res.resPath.GameScene);
  }

  protected showWayOut(button: Node) {
    button.active = switched('isAuditing') === 1;
    this.after(PATIENCE, () => void (button.active = true));
  }
}

export const HEIGHT = 700;

/** What is said before a level is given up. */
export const warning: NodeSpec[] = [
  picture('imgGoat', 'goat', { y: 165, width: 220, height: 220 }),
  paragraph('lblWarning', '跳过此关卡将失去挑战 机会喔，您确定要跳过吗？', { y: -30, width: 520, height: 130 }),
  mainPill('btnChallenge', '挑战', { y: -220, width: 360, height: 116 }, { icon: 'clapper-board' }),
];
