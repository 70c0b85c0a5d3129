import { bus, type Node, type Point, type Touch } from '#engine';
import { vantu_kel_level_normal } from '../level/vantu_kel_level-normal';
import { withTools } from './withTools';

/**
 * `DaubGameBase` for a level that holds its base. The level replaces the hooks on the instance, and gives the layers
 * their callbacks in its `start`. Every move of a tool goes out on the bus as "itemMove".
 */
export class DaubGame extends withTools(vantu_kel_level_normal) {
  protected get levelBase() {
    return this.gameBase;
  }

  protected override onToolMoved(way: Point) {
    bus.emit('itemMove', way);
  }

  // ---- fixed names; the game itself never calls them

  isActive = false;

  /** Shows the wrong mark and puts every tool back. */
  showWrong(target?: Touch | Node | null) {
    this.gameBase.showWrong(target);
    this.resetAllItemPos();
  }
}
