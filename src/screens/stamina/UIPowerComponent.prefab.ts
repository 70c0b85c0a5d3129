import { type NodeSpec, node, Prefab, part } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { giveFirstPower } from '../parts/purse';
import { PowerDisplay } from './PowerDisplay';
import { powerCounter } from './powerCounter';
import { UIPowerComponentCtrl } from './UIPowerComponentCtrl';

/** The counter's x for panel type 1, which keeps the corner free. */
const ASIDE = 224;

/** The stamina counter of screens that are no level. */
export class UIPowerComponentView extends PowerDisplay {
  override onLoadComplete() {
    this.init();
  }

  private init() {
    if (UIPowerComponentCtrl.data.getPanelType() === 1) this.counter.node.x = ASIDE;
    giveFirstPower();
    this.onShow();
  }
}

/** The stamina widget. It stands in the window's corner, also when it is nested in another screen. */
export function powerComponent(): NodeSpec {
  const counter = powerCounter();
  return node('UIPowerComponent', {}, part(FillsWindow), part(UIPowerComponentView, { counter }), counter);
}

export default new Prefab(powerComponent());
