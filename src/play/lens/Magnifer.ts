import { Component, type Node, needs, Sprite, type Touch } from '#engine';
import { follow } from '../gestures/follow';
import { listen } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';
import { PolyMask } from './PolyMask';

/** A lens that is dragged; what it shows stays where it is. */
export class Magnifer extends Component {
  mask = needs(PolyMask);
  /** The lens's frame. */
  sprite = needs(Sprite);
  /** The hidden layer behind the mask. */
  offsetNode!: Node;
  canDrag = false;
  /** Where the hidden layer lay when the lens loaded, in the space around the lens. */
  private layerHome = { x: 0, y: 0 };
  onMagniferTouchStartCallBack = (_touch: Touch) => {};
  onMagniferTouchMoveCallBack = (_touch: Touch) => {};
  onMagniferTouchEndCallBack = (_touch: Touch) => {};

  override onLoad() {
    const start = (touch: Touch) => this.canDrag && this.onMagniferTouchStartCallBack(touch);
    const move = (touch: Touch) => {
      if (!this.canDrag) return;
      follow(this.node, touch, { pinned: [this.offsetNode] });
      this.updateMaskPos();
      this.onMagniferTouchMoveCallBack(touch);
    };
    const lift = (touch: Touch) => this.canDrag && this.onMagniferTouchEndCallBack(touch);
    listen(this, this.node, { start, move, lift });
    this.layerHome = this.offsetNode.toSpaceOf(this.node.parent!);
  }

  /** The same place in the world. The level moves there when the window changes. */
  get maskWpos() {
    return this.node.parent!.toWorld(this.layerHome);
  }

  setEnable(on: boolean) {
    on ? this.mask.draw() : this.mask.clear();
    this.sprite.node.active = this.canDrag = on;
  }

  updateMaskPos() {
    placeInWorld(this.offsetNode, this.maskWpos);
  }
}
