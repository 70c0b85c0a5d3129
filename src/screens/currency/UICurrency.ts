/*
 * Puts a key counter on a screen of its own for as long as a popup wants it.
 */
import { node, Prefab, part } from '#engine';
import { View } from '../../frame/view/MVCS';
import { cornerCurrency } from './currency';
import { UICurrencyCtrl } from './UICurrencyCtrl';

/** A key counter in front of a popup's mask. */
export class UICurrencyView extends View {
  clickHandlers() {
    return this.optionalButtons({ btnClose: this.onClose });
  }

  onOpen() {
    // The popup may have closed while this screen was loading.
    if (!UICurrencyCtrl.data.vo.isWanted) this.onClose();
  }
}

export default new Prefab(node('UICurrency', {}, part(UICurrencyView), cornerCurrency()));
