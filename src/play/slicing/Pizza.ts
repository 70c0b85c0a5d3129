import { Label, type Node, needs, tween } from '#engine';
import { SplitTexture } from './SplitTexture';

export const COUNTING_SECONDS = 1.5;

/** A piece of food with a label that counts up to its share of the whole. */
export class Pizza extends SplitTexture {
  /** The label's plate. */
  textNode!: Node;
  lblPercent = needs(Label);
  /** From 0 to 1; `init` sets it. */
  percent = 0;

  override init() {
    super.init();
    this.percent = this.getAreaPercent();
    this.textNode.active = false;
    this.textNode.position = this.massCenter;
  }

  showText() {
    const count = (progress: number) => {
      this.lblPercent.text = `${Math.round(progress * this.percent * 100)}%`;
    };
    this.textNode.active = this.percent >= 0;
    count(0);
    tween(this.textNode).each(COUNTING_SECONDS, count);
    this.draw();
  }

  hideText() {
    this.textNode.active = false;
    this.draw();
  }

  /** Opens the mask for the label too, which may be larger than a thin piece. */
  protected override fill() {
    super.fill();
    if (!this.textNode.active) return;
    const { x, y, width, height } = this.textNode.plainBox('parent');
    this.maskGraphics.roundRect(x, y, width, height, height / 2);
    this.maskGraphics.fill();
  }
}
