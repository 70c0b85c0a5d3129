import { audio, backOut, burst, type Node, needs, type Picture, sound, tween } from '#engine';
import { HideAndSeek, type HideAndSeekConfig } from '#hiding';
import { vantu_kel_level_normal } from '#level';

const SECONDS_TO_RETRY = 1;
/** The guide hand shows only this deep inside a cover, so that whoever follows it is safe. */
const SAFELY_INSIDE = 12;

/** The mouse carries its cheese home past a watcher, and starts again when it is seen. */
export class Sneaking extends vantu_kel_level_normal {
  hideandseek = needs(HideAndSeek);
  config!: HideAndSeekConfig;
  /** The watcher's faces when it has seen the mouse, and when it has missed it. */
  gloating!: Picture;
  baffled!: Picture;
  /** Shows when to hold, until the player has tried it. */
  guide!: Node;
  /** Shows on the wall while the watcher looks. */
  torch!: Node;
  private hasHeld = false;
  private wasWatching = false;

  get shouldHide() {
    return this.hideandseek.isWatching && this.hideandseek.isCovered(SAFELY_INSIDE);
  }

  get isCoastClear() {
    return !this.hideandseek.isWatching;
  }

  override start() {
    const game = this.hideandseek;
    game.onFailCallBack = () => this.caught();
    game.onWinCallBack = () => this.home();
    game.onTouchStartCallBack = () => {
      this.hasHeld = true;
      this.gameBase.onClickSound();
    };
    this.begin();
  }

  override update() {
    const { isGame, isWatching, light } = this.hideandseek;
    this.guide.active = !this.hasHeld && isGame && this.shouldHide;
    if (isWatching && !this.wasWatching) audio.effect(sound('swish'));
    this.wasWatching = isWatching;
    this.torch.active = light.active;
  }

  private begin() {
    this.hideandseek.init({ ...this.config, itemInfo: { ...this.config.itemInfo } });
  }

  private caught() {
    this.hideandseek.cat.picture = this.gloating;
    this.gameBase.showWrong();
    this.after(SECONDS_TO_RETRY, () => this.begin());
  }

  private home() {
    const { cat, light, mouse } = this.hideandseek;
    light.active = false;
    cat.picture = this.baffled;
    tween(cat.node).to(0.4, { y: 190, angle: 12 }, backOut);
    burst(this.node, 'hearts', { x: 0, y: mouse.node.y + 220 });
    this.gameBase.gameRight(1);
  }
}
