import type { Node, Touch } from '#engine';
import type { Reason } from '../level/reason';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { withTools } from './withTools';

/**
 * A level of wipe layers and tools. Its script switches a layer's `canDraw` on in `onItemDragStart` and judges the
 * wiped share in `onDaubCallBack`; letting go of a tool switches every layer off.
 */
export class DaubGameBase extends withTools(vantu_kel_level_base) {
  protected get levelBase(): vantu_kel_level_base {
    return this;
  }

  /** Shows the wrong mark and puts every tool back. */
  override showWrong(target?: Touch | Node | null, reason?: Reason) {
    super.showWrong(target, reason);
    this.resetAllItemPos();
  }
}

// ---- fixed names; the game itself never uses them

export class vantu_kel_level_daub_template extends DaubGameBase {}
