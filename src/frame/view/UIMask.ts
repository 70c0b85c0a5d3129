import { type Color, mixColors, Node, Shape, tween } from '../../engine';
import { fillWindow } from '../fit/FillsWindow';

const DARK: Color = '#000000aa';

/** Covers what lies behind a screen. It only draws: the screen itself takes the touches. */
export class UIMask {
  readonly parent = fillWindow(new Node('mask'));
  readonly drawPen = this.parent.addChild(fillWindow(new Node('drawing'))).addComponent(Shape);

  constructor(root: Node) {
    this.parent.group = 'ui';
    this.parent.zIndex = -1;
    root.addChild(this.parent);
  }

  showMask(zIndex = 1, color: Color = DARK) {
    const { node } = this.drawPen;
    node.opacity = 255;
    node.zIndex = zIndex - 1;
    this.draw(color);
  }

  draw(color = this.drawPen.fill) {
    this.drawPen.fill = color;
  }

  fadeIn(color: Color) {
    return new Promise<void>(resolve => {
      const mix = (share: number) => this.draw(mixColors('#ffffff00', color, share));
      mix(0);
      tween(this.drawPen).each(0.2, mix).call(resolve);
    });
  }

  stopFade() {
    this.drawPen.node.stopTweens();
  }

  // ---- fixed names; the game itself never calls them

  hideMask() {
    this.drawPen.node.opacity = 0;
  }
}
