import { bus, Component, type Node, needs, needsAll, type Point, type Touch } from '#engine';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { Daub } from './Daub';
import { CLICK_PAUSE, clickIfDue, putToolBack, setUpLayers, setUpTools, type WipingWithTools } from './tools';

/**
 * `DaubGameBase` for a level that holds its base. The level replaces the hooks on the instance, and gives the layers
 * their callbacks in its `start`. Every move of a tool goes out on the bus as "itemMove".
 */
export class DaubGame extends Component implements WipingWithTools {
  gameBase = needs(vantu_kel_level_base);
  daubs = needsAll(Daub);
  items: Node[] = [];
  daubOffset: Point[] = [];
  gameStep = 0;
  itemOriginPos: Point[] = [];
  currTouchItemIndex = -1;
  soundInterval = CLICK_PAUSE;
  isActive = false;

  onLoad() {
    setUpLayers(this, this.gameBase);
    setUpTools(this, this.gameBase, way => bus.emit('itemMove', way));
  }

  resetItemPos(index: number) {
    putToolBack(this, index);
  }

  resetAllItemPos() {
    for (const i of this.items.keys()) this.resetItemPos(i);
  }

  onDaubCallBack(_at: Point, _ratio: number) {}

  onDaubCollisonCallBack() {}

  onItemDragStart(_index: number, _touch: Touch) {}

  onItemDragMove(_index: number, _touch: Touch) {}

  onItemDragEnd(index: number, _touch: Touch) {
    this.resetItemPos(index);
  }

  showWrong(target?: Touch | Node | null) {
    this.gameBase.showWrong(target);
    this.resetAllItemPos();
  }

  playClickSoundInterval() {
    clickIfDue(this, this.gameBase);
  }

  update(seconds: number) {
    if (this.gameBase.isGame) this.soundInterval -= seconds;
  }
}
