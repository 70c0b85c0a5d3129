import { type Node, type NodeSpec, pic, picture, stage } from '#engine';
import { GameData } from '../../data/GameData';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { View } from '../../frame/view/MVCS';
import { mainPill } from '../../play/scenery/buttons';
import { paragraph } from '../../play/scenery/paragraph';
import { touchSound } from '../parts/click';
import { payEntry } from '../parts/purse';
import { Offer } from '../parts/video';
import type { PanelLevelData } from './PanelLevelData';

/** Seconds before the give-up button shows, outside store review. */
const CLOSE_DELAY = 2;

/** The base of the two challenge screens: a level is unlocked for a video, or given up. */
export abstract class ChallengeView extends View {
  btnChallenge!: Node;
  btnClose!: Node;
  protected abstract data: PanelLevelData;
  protected readonly offer = new Offer();

  onChallenge() {
    this.offer.take(() => {
      this.unlock();
      this.onClose();
    });
  }

  /** Opens the level, and enters it unless the player has gone on before the video answered. */
  protected unlock() {
    const level = this.data.getPanelLevel();
    GameData.instance.addUnlockSpecialLevel(level);
    if (!this.isValid) return;
    GameData.instance.setCurLevel(level);
    payEntry();
  }

  protected skip() {
    this.onClose();
    GameData.instance.nextLevel();
    stage.load(Manager.Res.resPath.GameScene);
  }

  protected showGiveUp(button: Node) {
    button.active = switchNumber('isAuditing') === 1;
    this.after(CLOSE_DELAY, () => void (button.active = true));
  }
}

export const HEIGHT = 700;

export const btnChallenge = mainPill(
  'btnChallenge',
  '挑战',
  { y: -220, width: 360, height: 116 },
  { icon: pic('clapper-board') },
  touchSound(),
);

/** The warning shown before a level is given up. */
export const warning: NodeSpec[] = [
  picture('imgGoat', 'goat', { y: 165, width: 220, height: 220 }),
  paragraph('lblWarning', '跳过此关卡将失去挑战 机会喔，您确定要跳过吗？', { y: -30, width: 520, height: 130 }),
  btnChallenge,
];
