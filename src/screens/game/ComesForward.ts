import { backOut, bus, Component, type Node, smooth, tween } from '#engine';
import { fillButton } from '../../play/scenery/buttons';
import { sun, white } from '../../play/scenery/palette';

/** The button grows and shrinks between these sizes. */
const LARGE = [1.6, 1.73] as const;
/** The same where its neighbours leave no room. */
const SNUG = [1, 1.12] as const;

/** Makes a restart button roll and beckon once only a restart leads on. */
export class ComesForward extends Component {
  /** What the button takes the place of, to be large. If that isn't in the same row, the button stays where it is. */
  spot?: Node;
  private home: number | null = null;

  override onLoad() {
    const roll = () => this.roll();
    bus.onAll({ 'level-lost': roll, 'story-lost': roll, 'level-enter': () => this.goBack() }, this);
  }

  private roll() {
    const { node } = this;
    const spot = this.spot?.y === node.y ? this.spot : undefined;
    const [least, most] = spot ? LARGE : SNUG;
    this.home ??= node.x;
    node.zIndex = 1;
    if (spot) spot.opacity = 0;
    fillButton(node, sun);
    node.stopTweens();
    tween(node)
      .to(0.7, { x: spot?.x ?? this.home, scale: least, angle: -360 }, backOut)
      .forever(round => round.to(0.4, { scale: most }, smooth).to(0.4, { scale: least }, smooth));
  }

  private goBack() {
    const { node, spot, home } = this;
    if (home === null) return;
    this.home = null;
    if (spot) spot.opacity = 255;
    fillButton(node, white);
    node.stopTweens();
    Object.assign(node, { x: home, scale: 1, angle: 0, zIndex: 0 });
  }
}
