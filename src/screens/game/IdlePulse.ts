import { Component, type Node } from '#engine';
import { pulse, stopPulse } from './attention';

/** Seconds without a touch after which the button draws attention. */
const IDLE = 20;

/** Makes a button pulse when nobody has touched the screen for long. */
export class IdlePulse extends Component {
  button!: Node;
  private idle = 0;
  private isOn = false;

  override onLoad() {
    this.node.on('start', () => void (this.idle = 0), this);
  }

  override update(seconds: number) {
    this.idle += seconds;
    const isLong = this.idle > IDLE;
    if (isLong === this.isOn) return;
    this.isOn = isLong;
    isLong ? pulse(this.button) : stopPulse(this.button);
  }
}
