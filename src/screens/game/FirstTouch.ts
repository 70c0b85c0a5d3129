/*
 * Waits for level 1 while the first-entry flag is set, then lets one touch clear the flag, log it
 * and save.
 */
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';

/** Reports the first touch of a new player in level 1. */
export class FirstTouch extends EventSystem {
  override onLoad() {
    this.on('load-level', this.onLevel, this);
  }

  private onLevel(level?: number) {
    if (level !== 1 || !GameData.instance._vo.isFirstEnterGame) return;
    // Restarting level 1 emits load-level again, and a second listener would pile up without this.
    this.node.off({ target: this });
    this.node.on('start', this.onTouch, this, true);
  }

  private onTouch() {
    const { instance: data } = GameData;
    if (!data._vo.isFirstEnterGame) return;
    data._vo.isFirstEnterGame = false;
    this.emit('gamelog', 'first_click_new');
    console.log('[LevelGame]', '用户第一次点击');
    data.saveData();
  }
}
