import { bus, Component, type Node, needs, type Point, type Touch } from '#engine';
import type { LevelScript } from '../level/levelScript';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { withTools } from './withTools';

/**
 * `DaubGameBase` for a level that holds its base. The level replaces the hooks on the instance, and gives the layers
 * their callbacks in its `start`. Every move of a tool goes out on the bus as "itemMove".
 */
export class DaubGame extends withTools(Component) implements LevelScript {
  gameBase = needs(vantu_kel_level_base);
  isActive = false;

  protected get levelBase() {
    return this.gameBase;
  }

  takesMoves() {
    return this.gameBase.takesMoves();
  }

  get isWon() {
    return this.gameBase.isWon;
  }

  /** Shows the wrong mark and puts every tool back. */
  showWrong(target?: Touch | Node | null) {
    this.gameBase.showWrong(target);
    this.resetAllItemPos();
  }

  protected override onToolMoved(way: Point) {
    bus.emit('itemMove', way);
  }
}
