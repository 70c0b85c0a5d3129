import { EventSystem } from '../EventSystem';
import { getNumFromat } from '../game_utils';

const pageOf = (level: number) => `Level_time_${getNumFromat(level, 3)}`;

/** Measures how long a level takes and reports it in steps of ten seconds, up to two minutes. */
export class game_time extends EventSystem {
  isGamming = false;
  levelTimeCount = 0;
  curLevel = 0;

  override onLoad() {
    this.on('game-init', this.onGameInit, this);
    this.on('insertAd-skip', this.onGameInit, this);
    this.on('game-nextLevel', this.onGameNextLevel, this);
  }

  onGameInit(level = this.curLevel) {
    this.curLevel = level;
    this.levelTimeCount = 0;
    this.isGamming = true;
    console.log('[GameTime] 开始记录关卡时长');
    this.emit('gameTime-log', true, pageOf(level));
  }

  onGameNextLevel(_next: number, finished: number) {
    this.isGamming = false;
    // the sum of many frames may lie a hair below the full ten seconds
    const step = Math.min(13, 1 + Math.floor(this.levelTimeCount / 10 + 1e-6));
    console.log(`[GameTime] 关卡时长${this.levelTimeCount.toFixed(2)}s`);
    this.emit('gamelog', pageOf(finished), step);
    this.emit('gameTime-log', false, pageOf(finished));
  }

  override update(seconds: number) {
    if (this.isGamming) this.levelTimeCount += seconds;
  }
}
