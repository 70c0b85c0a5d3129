/*
 * Shows the key counter as a screen of its own, which closes again on opening if its popup has
 * gone in the meantime.
 */
import { type Node, node, Prefab, part } from '#engine';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { cornerCurrency } from './currency';
import { UICurrencyCtrl } from './UICurrencyCtrl';

/** A key counter in front of a popup's mask. */
export class UICurrencyView extends View {
  btnClose?: Node;

  override clickHandlers(): ClickEntry[] {
    // This prefab hands over no btnClose, so the entry is undefined.
    return [this.btnClose && [this.btnClose, this.onClose]];
  }

  override onOpen() {
    if (!UICurrencyCtrl.data.vo.isWanted) this.onClose();
  }
}

export default new Prefab(node('UICurrency', {}, part(UICurrencyView), cornerCurrency()));
