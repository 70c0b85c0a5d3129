import { backOut, bus, Component, type Node, smooth, tween } from '#engine';
import { fillButton } from '../../play/scenery/buttons';
import { sun, white } from '../../play/scenery/palette';

const LARGE = 1.6;

/** Rolls a restart button into the middle of the top bar, large, once only a restart leads on. */
export class ComesForward extends Component {
  /** What the button takes the place of meanwhile. */
  spot!: Node;
  private home: number | null = null;

  onLoad() {
    const roll = () => this.roll();
    bus.onAll({ 'level-lost': roll, 'story-lost': roll, 'level-enter': () => this.goBack() }, this);
  }

  private roll() {
    const { node, spot } = this;
    this.home ??= node.x;
    node.zIndex = 1;
    spot.opacity = 0;
    fillButton(node, sun);
    node.stopTweens();
    tween(node)
      .to(0.7, { x: spot.x, scale: LARGE, angle: -360 }, backOut)
      .forever(round => round.to(0.4, { scale: LARGE * 1.08 }, smooth).to(0.4, { scale: LARGE }, smooth));
  }

  private goBack() {
    const { node, spot, home } = this;
    if (home === null) return;
    this.home = null;
    spot.opacity = 255;
    fillButton(node, white);
    node.stopTweens();
    Object.assign(node, { x: home, scale: 1, angle: 0, zIndex: 0 });
  }
}
