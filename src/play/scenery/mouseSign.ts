import { Component, device, label, type Place, part, shape } from '#engine';
import { cream, ink } from './palette';

/** Seconds in which the player may find out alone that one finger is not enough. */
const PATIENCE = 8;

class OnlyWithMouse extends Component {
  override onLoad() {
    this.node.active = false;
    if (device.hasMouse) this.after(PATIENCE, () => void (this.node.active = true));
  }
}

/** For a level that takes several fingers: tells a player with a mouse how to hold one of them down. */
export const mouseSign = (place: Place = {}) =>
  shape(
    'mouse sign',
    { y: 385, width: 420, height: 56, ...place },
    { fill: cream, line: ink, lineWidth: 4, radius: 28 },
    part(OnlyWithMouse),
    label('mouse words', '鼠标：按住 Shift 点一下', { width: 390 }, { size: 30 }),
  );
