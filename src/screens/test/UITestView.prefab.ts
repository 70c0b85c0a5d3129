/*
 * Builds a screen with just a close button and logs its dict once loaded. The same button spec is
 * the view's field and its child, which ties the click entry to it.
 */
import { type Node, node, Prefab, part } from '#engine';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { closeButton } from '../../play/scenery/buttons';

/** An empty screen to try things on. */
export class UITestView extends View {
  btnClose!: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override onLoadComplete() {
    console.log(this.dict);
  }
}

const btnClose = closeButton({ y: -400 });

export default new Prefab(node('UITestView', {}, part(UITestView, { btnClose }), btnClose));
