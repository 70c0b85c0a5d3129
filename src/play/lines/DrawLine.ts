import { bus, Component, type Node, needs, type Touch } from '#engine';
import { DrawLineBody } from './DrawLineBody';
import { withLineGame } from './withLineGame';

/** The line game beside a level's script: the script assigns the hooks, and its base shows the marks. */
export class DrawLine extends withLineGame(Component) {
  drawBody = needs(DrawLineBody);

  protected get lineDrawing() {
    return this.drawBody;
  }

  onDrawStartCallBack(_touch: Touch) {}

  override onLoad() {
    this.drawBody.onDrawStartCallBack = touch => this.onDrawStartCallBack(touch);
    this.drawBody.onFirstDrawEndCallBack = this.prepareGame();
  }

  /** The drawing clears its ban areas when it loads, which may be after this component. */
  override start() {
    this.drawBody.setBanAreaNodes(this.polyNodes ?? []);
  }

  killCharacter(character: Node) {
    character.active = false;
    this.playBombEff(character);
  }

  restartGame(seconds: number) {
    this.after(seconds, () => bus.emit('onRestartBtn'));
  }

  // ---- fixed names; the game itself never calls them

  setDebug(flags: number) {
    this.drawBody.setDebug(flags);
  }
}
