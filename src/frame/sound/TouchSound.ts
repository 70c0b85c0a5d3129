import { audio, Component, type Sound } from '../../engine';

/** Clicks when its node is touched, in stories only. */
export class TouchSound extends Component {
  /** The level screen sets this before every level. */
  static canPlay = false;
  clickSound!: Sound;

  override onLoad() {
    this.node.on('start', () => void (TouchSound.canPlay && audio.effect(this.clickSound)), this);
  }
}
