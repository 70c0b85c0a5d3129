import { audio, type Sound } from '#engine';
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';

/** Clicks when its node is touched during a story, and whenever a level asks for it. */
export class ClickSound extends EventSystem {
  clickSound!: Sound;

  override onLoad() {
    this.node.on('start', () => void (GameData.instance.getIsStoryGameFromCurrent() && this.play()), this);
    this.on('click-sound', this.play, this);
  }

  override onDestroy() {
    this.offTarget(this);
  }

  private play() {
    audio.effect(this.clickSound);
  }
}
