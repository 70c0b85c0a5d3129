import { audio, burst, type Node, sound, tween } from '#engine';
import { RubAway } from './RubAway';

const FADE = 1;

/** A clear picture is rubbed in over a misty one. At the end the mist goes, and the picture fades in from white. */
export abstract class RubClear extends RubAway {
  mist!: Node;

  protected get brush() {
    return this.radius;
  }

  protected wiped() {
    const layer = this.daubCom.node;
    this.mist.active = false;
    layer.opacity = 0;
    tween(layer)
      .to(FADE, { opacity: 255 })
      .call(() => this.gameRight());
    audio.effect(sound('magic'));
    burst(this.node, 'stars', layer.position, { speed: 800 });
    this.reveal();
  }

  /** The level's own ending. */
  protected abstract reveal(): void;
}
