import { backIn, backOut, type Node, type Point, random, stage, tween } from '../engine';
import { BaseManager } from './BaseManager';
import { Manager } from './Manager';
import { eLayer } from './view/UIManager';

const KEY = 'key';
const KEY_PREFAB = 'morra3/prefabs/smallpart/imgKey';
const MOST_KEYS = 50;

/** Plays the flying-key effect. */
export class EffectManager extends BaseManager {
  /** Finds the icon that keys fly to. The key counter sets this. */
  static findKeyIcon: () => Node | null | undefined = () => null;

  override onDestroy() {}

  /** Each flying key emits "keyAnimEnd" with its share of the total when it arrives. */
  showKeyEffect(count = MOST_KEYS, total = count, before = 0) {
    const pictures = Math.min(count, MOST_KEYS);
    for (let i = 0; i < pictures; i++) {
      Manager.nodePool.getOne(KEY, KEY_PREFAB).then(
        key => this.sendKey(key, () => this.emit('keyAnimEnd', total / pictures, before)),
        () => {},
      );
    }
  }

  /** Nothing to see: the office's screen lets its coins fly by itself. */
  showIdleGoldEffect(_count = 50) {}

  private sendKey(key: Node, arrived: () => void) {
    const icon = EffectManager.findKeyIcon();
    if (!icon) return this.putBack(key);
    const { root } = Manager.UI;
    const target = icon.toSpaceOf(root);
    const start = stage.find('Canvas/Main Camera')?.toSpaceOf(root) ?? { x: 0, y: 0 };
    key.stopTweens();
    key.position = { x: start.x + random() * 200 - 100, y: start.y + random() * 200 - 100 };
    key.opacity = 0;
    key.zIndex = eLayer.Effect;
    root.addChild(key);
    tween(key)
      .wait(random() * 0.8)
      .call(() => (icon.isValid ? this.fly(key, target, arrived) : this.putBack(key)));
  }

  private fly(key: Node, target: Point, arrived: () => void) {
    tween(key)
      .together(
        up => up.to(0.1, { opacity: 255 }),
        up => up.by(0.1, { y: 15 }, backIn),
      )
      .wait(0.05)
      .to(1, target, backIn)
      .call(() => {
        this.putBack(key);
        const icon = EffectManager.findKeyIcon();
        if (!icon) return;
        icon.stopTweens();
        icon.scale = 0.7;
        arrived();
        tween(icon).to(0.3, { scale: 1 }, backOut);
      });
  }

  private putBack(key: Node) {
    Manager.nodePool.put(KEY, key);
  }
}
