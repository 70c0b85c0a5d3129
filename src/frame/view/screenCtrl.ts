import type { Color } from '../../engine';
import type { ScreenKey, ScreenPath } from '../load/ResPath';
import { Manager } from '../Manager';
import { Ctrl } from './Ctrl';
import type { Data } from './Data';
import { eUITranstorm } from './EffectTween';
import type { eLayer } from './UIManager';

export interface Opening {
  layer: eLayer;
  effect?: eUITranstorm;
  isMask?: boolean;
  maskColor?: Color;
}

/** A popup grows in front of a mask, which is dark unless a colour is given. */
export const popup = (layer: eLayer, maskColor?: Color): Opening => ({
  layer,
  effect: eUITranstorm.Scale,
  isMask: true,
  maskColor,
});

/**
 * The base of a screen's controller: it opens the screen when the screen's path is emitted, and holds its data.
 * A controller with more to do, such as storing the event's arguments, listens to `path` with a handler of its own
 * that ends in `open()`.
 */
export function screenCtrl<Key extends ScreenKey, D extends Data>(key: Key, ScreenData: new () => D, opening: Opening) {
  return class ScreenCtrl extends Ctrl {
    static instance: ScreenCtrl;
    static data: D;

    constructor() {
      super();
      ScreenCtrl.instance = this;
      ScreenCtrl.data = new ScreenData();
    }

    /** The screen's prefab, and the event that opens it. */
    get path(): ScreenPath<Key> {
      return Manager.Res.resPath[key];
    }

    override registerEventListener() {
      this.on(this.path, this.open, this);
    }

    open() {
      const { layer, effect = eUITranstorm.None, isMask, maskColor } = opening;
      Manager.UI.open(this.path, layer, effect, isMask, maskColor);
    }
  };
}
