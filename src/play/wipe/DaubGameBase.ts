import { type Node, needsAll, type Point, type Touch } from '#engine';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { Daub } from './Daub';
import { CLICK_PAUSE, clickIfDue, putToolBack, setUpLayers, setUpTools, type WipingWithTools } from './tools';

/**
 * A level of wipe layers and tools. Its script switches a layer's `canDraw` on in `onItemDragStart` and judges the
 * wiped share in `onDaubCallBack`; letting go of a tool switches every layer off.
 */
export class DaubGameBase extends vantu_kel_level_base implements WipingWithTools {
  /** The layers, one for each step. */
  daubs = needsAll(Daub);
  /** The tools. */
  items: Node[] = [];
  /** For each layer, from the finger (or the layer's `offsetNode`) to the brush. */
  daubOffset: Point[] = [];
  /** Only the level's script advances it. */
  gameStep = 0;
  itemOriginPos: Point[] = [];
  /** The held tool, or −1. */
  currTouchItemIndex = -1;
  /** Seconds until the next click may sound. */
  soundInterval = CLICK_PAUSE;

  override onLoad() {
    setUpLayers(this, this);
    setUpTools(this, this);
  }

  resetItemPos(index: number) {
    putToolBack(this, index);
  }

  resetAllItemPos() {
    for (const i of this.items.keys()) this.resetItemPos(i);
  }

  onDaubCallBack(_at: Point, _ratio: number) {}

  /** A finger is over a layer, with whatever tool. */
  onDaubCollisonCallBack() {}

  onItemDragStart(_index: number, _touch: Touch) {}

  onItemDragMove(_index: number, _touch: Touch) {}

  onItemDragEnd(index: number, _touch: Touch) {
    this.resetItemPos(index);
  }

  /** Shows the wrong mark and puts every tool back. */
  override showWrong(target?: Touch | Node | null) {
    super.showWrong(target);
    this.resetAllItemPos();
  }

  override playClickSoundInterval() {
    clickIfDue(this, this);
  }

  override update(seconds: number) {
    if (this.isGame) this.soundInterval -= seconds;
  }
}

/** The starting point of a new wipe level. */
export class vantu_kel_level_daub_template extends DaubGameBase {}
