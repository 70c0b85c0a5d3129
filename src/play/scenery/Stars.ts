import { audio, backOut, Component, type Node, type Sound, tween } from '#engine';
import { listen } from '../gestures/listening';
import { sun, white } from './palette';

/** A row of stars to give: a tap lights one and all before it. */
export class Stars extends Component {
  sound!: Sound;
  /** How many are lit. */
  starNum = 0;
  protected canMark = false;

  override onLoad() {
    for (const [i, star] of this.node.children.entries()) listen(this, star, { start: () => this.mark(i + 1) });
  }

  setCanMark(canMark: boolean) {
    this.canMark = canMark;
  }

  private mark(count: number) {
    if (!this.canMark) return;
    this.starNum = count;
    audio.effect(this.sound);
    for (const [i, star] of this.node.children.entries()) {
      star.color = i < count ? sun : white;
      if (i < count) hop(star, i * 0.05);
    }
  }
}

function hop(star: Node, delay: number) {
  star.stopTweens();
  tween(star).wait(delay).to(0.1, { scale: 0.8 }).to(0.3, { scale: 1 }, backOut);
}
