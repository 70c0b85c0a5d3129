// ---- fixed names; the game itself never uses them

import { Sprite } from '#engine';

const SECONDS = 3;

/** A picture that bobs as on water. It moves its anchor, so the node's position stays. */
export class waterSprite extends Sprite {
  /** How far the waves lift it, in px. */
  amp = 0;
  private rest = 0.5;
  private at = 0;

  override onLoad() {
    this.rest = this.node.anchorY;
  }

  override update(seconds: number) {
    if (!this.amp || !this.node.height) return;
    this.at += seconds;
    this.node.anchorY = this.rest - (this.amp / this.node.height) * Math.sin((2 * Math.PI * this.at) / SECONDS);
  }
}
