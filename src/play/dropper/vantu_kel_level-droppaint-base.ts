/*
 * Links a paint game to its level: on load the game's hooks are pointed at methods here, so a
 * level changes a reaction by overriding the method, not the hook.
 */
import { audio, needs, type Sound, type Touch } from '#engine';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { DropPaintGame } from './DropPaintGame';

/** The base of the dropper levels; a level calls `dropPaintGame.init` when it starts. */
export class vantu_kel_level_droppaint_base extends vantu_kel_level_base {
  dropPaintGame = needs(DropPaintGame);
  starSound!: Sound;

  /**
   * A subclass with its own `onLoad` must call this one, or these hooks stay unassigned.
   */
  override onLoad() {
    const game = this.dropPaintGame;
    game.onPaintWrong = touch => this.onPaintWrong(touch);
    game.onPaintWin = () => this.onPaintWin();
    game.onShowEffect = () => this.onShowEffect();
    game.onTouchCallBack = () => this.onTouchCallBack();
    game.onPaint = () => this.onPaint();
  }

  onPaintWrong(touch: Touch) {
    this.showWrong(touch);
  }

  onPaintWin() {
    this.gameRight(1);
  }

  onShowEffect() {
    audio.effect(this.starSound);
  }

  onTouchCallBack() {}

  onPaint() {}
}
