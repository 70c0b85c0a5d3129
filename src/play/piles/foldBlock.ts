import { audio, bus, Component, type Node, type Sound } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { type Drag, draggable } from '../gestures/dragging';
import { listen } from '../gestures/listening';
import { boxesMeet } from '../gestures/space';
import { squash } from '../gestures/squash';
import { foldBox } from './foldBox';

const GLIDE_SECONDS = 0.1;
/** From a drop until the level hears of it, or until an item beside all piles goes home. */
const SETTLE_SECONDS = 0.2;

/** A folded item that is dragged from pile to pile. "gameRightAnim" follows each landing on another pile. */
export class foldBlock extends Component {
  /** 0 on top of its pile, 1 covered or locked. */
  state = 0;
  /** All piles, in the order in which a drop tests them. */
  boxes: Node[] = [];
  buttonSound?: Sound;
  postionArr: { box: Node; idx: number } | null = null;
  private drag!: Drag;

  private get pile() {
    return this.postionArr!.box.get(foldBox)!;
  }

  override start() {
    listen(this, this.node, { start: () => LogUtils.log('state', this.state) });
    this.drag = draggable(this, this.node, {
      when: () => this.state !== 1,
      fits: () => this.pilesMet().length > 0,
      again: true,
      hit: () => this.drop(),
      home: false,
      miss: () => this.dropBesidePiles(),
    });
  }

  override update() {
    // a second finger has covered the item, or won the level, while this one was in the air
    if (this.state === 1 && this.drag.isHeld) this.goHome();
  }

  updateBoxAll() {
    for (const box of this.boxes) box.get(foldBox)!.updateZindex();
  }

  onBtnSound() {
    audio.effect(this.buttonSound);
  }

  private pilesMet() {
    return this.boxes.filter(box => boxesMeet(this.node, box)).map(box => box.get(foldBox)!);
  }

  private drop() {
    for (const pile of this.pilesMet()) {
      if (pile.isFull) {
        LogUtils.log('大于3个 ');
        this.goHome();
        return LogUtils.log('大于3个  回归本位 ');
      }
      LogUtils.log(pile === this.pile ? '回到原来的位置' : '新位置');
      if (!this.moveTo(pile)) continue;
      this.onBtnSound();
      this.after(SETTLE_SECONDS, () => bus.emit('gameRightAnim'));
    }
  }

  private dropBesidePiles() {
    LogUtils.log('------------11111--------');
    this.after(SETTLE_SECONDS, () => {
      if (this.drag.isHeld) return;
      LogUtils.log('-----------2222222---------');
      this.goHome();
    });
  }

  /** False when that is the item's own pile. */
  private moveTo(pile: foldBox) {
    const isOther = pile !== this.pile;
    if (isOther) {
      this.pile.bagArray.splice(this.postionArr!.idx, 1);
      pile.bagArray.push(this.node);
      this.updateBoxAll();
    }
    this.goHome();
    return isOther;
  }

  private goHome() {
    this.drag.glideTo(this.pile.postionArray[this.postionArr!.idx]!, GLIDE_SECONDS, () => squash(this.node));
  }

  // ---- fixed names; the game itself never calls them

  /** Puts an item on a pile that it meets, without sound or event. */
  addClothes(item: Node, box: Node) {
    if (!boxesMeet(item, box)) return;
    const pile = box.get(foldBox)!;
    const block = item.get(foldBlock)!;
    if (pile.isFull) block.goHome();
    else block.moveTo(pile);
  }
}
