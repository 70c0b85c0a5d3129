// ---- fixed names; the game itself never uses them

import { Component, type Label, pick, pop, tween } from '#engine';

/** A bubble in which somebody says a line every 12.1 s. */
export class RoleBubbleText extends Component {
  bubbleText!: Label;
  lines: string[] = [];

  override start() {
    this.node.scale = 0;
    tween(this.node).forever(round =>
      round
        .wait(9)
        .call(() => void (this.bubbleText.text = this.lines.length ? pick(this.lines) : ''))
        .to(0.3, { scale: 1 }, pop)
        .wait(2.5)
        .to(0.3, { scale: 0 }),
    );
  }
}
