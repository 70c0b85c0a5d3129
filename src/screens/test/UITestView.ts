/*
 * Builds a screen with just a close button and logs its dict once loaded. The click entry takes
 * the button from dict, so it depends on the key btnClose.
 */
import { node, Prefab, part } from '#engine';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { closeButton } from '../../play/scenery/buttons';

/** An empty screen to try things on. */
export class UITestView extends View {
  clickHandlers(): ClickEntry[] {
    return [[this.dict.btnClose, this.onClose]];
  }

  onLoadComplete() {
    console.log(this.dict);
  }
}

export default new Prefab(node('UITestView', {}, part(UITestView), closeButton({ y: -400 })));
