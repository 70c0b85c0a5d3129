import {
  audio,
  type Camera,
  Component,
  linear,
  type Node,
  type Point,
  point,
  type Sound,
  type Touch,
  type TouchHandler,
  tween,
} from '#engine';
import { follow } from '../gestures/follow';
import { listen } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';
import { growIn, popWrong } from '../level/marks';

const NO_OFFSET: Point = { x: 0, y: 0 };
/** How near a dragged node must come to its target. */
const NEAR = 200;

/** The part of `LevelStory` that stage scripts use and that needs no clip: marks, sounds, panels and drags. */
export class StageTools extends Component {
  cameraInPrefab!: Camera;
  imgRight?: Node[];
  imgWrongs?: Node[];
  clickSound?: Sound;
  rightSound?: Sound;
  starSound?: Sound;
  wrongSound?: Sound;

  override onLoad() {
    for (const mark of [...(this.imgWrongs ?? []), ...(this.imgRight ?? [])]) mark.scale = 0;
  }

  showImgRight(index = 0) {
    const mark = this.imgRight?.[index];
    if (!mark) return;
    this.playRightSound();
    growIn(mark, { grow: 0.2, easing: linear });
  }

  hideAllImgRight() {
    for (const mark of this.imgRight ?? []) mark.active = false;
  }

  /** Pops a wrong mark. Resolves when it has gone, or at once if the story has no such mark. */
  async showWrong(target?: Touch | Point | null, index = 0, hold = 0.2): Promise<void> {
    const mark = this.imgWrongs?.[index];
    if (!mark) return;
    if (target) placeInWorld(mark, 'fingers' in target ? target.point : target);
    await popWrong(mark, this.wrongSound, { front: false, easing: linear, hold, shrink: 0.3 }).done();
  }

  playClickSound() {
    audio.effect(this.clickSound);
  }
  playRightSound() {
    audio.effect(this.rightSound);
  }
  playStarSound() {
    audio.effect(this.starSound);
  }

  /** Fades in the panel of a stage. */
  showUI(node?: Node | null) {
    if (!node) return;
    node.active = true;
    node.opacity = 0;
    tween(node).to(0.3, { opacity: 255 });
  }

  regTouchEvent(node?: Node | null, start?: TouchHandler, move?: TouchHandler, end?: TouchHandler) {
    if (node) listen(this, node, { start, move, lift: end });
  }

  offTouchEvent(node: Node) {
    node.off({ target: this });
  }

  /** While `touchNode` is held, `shadow` is shown under the finger in its place. */
  regDragClothes(touchNode: Node, shadow: Node, options?: DragClothes) {
    const { touchStart, touchEnd, roleOffset = NO_OFFSET } = options ?? {};
    const take = (touch: Touch) => {
      shadow.scaleX = touchNode.scaleX;
      shadow.scaleY = touchNode.scaleY;
      shadow.active = true;
      placeInWorld(shadow, this.inStory(touch));
      touchStart?.(touch);
    };
    const letGo = (touch: Touch) => {
      shadow.active = false;
      touchEnd?.(touch, point.sub(point.add(touchNode.toWorld(), roleOffset), shadow.toWorld()));
    };
    this.regTouchEvent(touchNode, take, touch => shadow.moveBy(touch.delta), letGo);
  }

  /** Lets the player drag a node to a target; after a miss it jumps back. */
  regDragToEndPos(options?: DragToEndPos) {
    if (!options) return;
    const { touchNode, moveNode, end, roleOffset = NO_OFFSET, touchStart, touchEnd } = options;
    const home = moveNode.position;
    const letGo = (touch: Touch) => {
      const probe = point.add(moveNode.position, roleOffset);
      const there = moveNode.parent?.toWorld(probe) ?? probe;
      const inRange = point.distance(there, 'children' in end ? end.toWorld() : end) < NEAR;
      console.log(inRange ? 'in range' : 'out range');
      if (!inRange) moveNode.position = home;
      touchEnd?.(touch, inRange);
    };
    this.regTouchEvent(touchNode, touchStart, touch => follow(moveNode, touch, { offStage: true }), letGo);
  }

  /** The point of the story under a finger, wherever its camera looks. */
  inStory(touch: Touch): Point {
    return point.add(touch.point, this.cameraInPrefab.node.position);
  }
}

export interface DragClothes {
  touchStart?: TouchHandler;
  /** Gets the vector from the shadow to the touched node, `roleOffset` added. */
  touchEnd?: (touch: Touch, offset: Point) => void;
  roleOffset?: Point;
}

export interface DragToEndPos {
  touchNode: Node;
  moveNode: Node;
  end: Node | Point;
  /** From the moved node to the point that is judged. */
  roleOffset?: Point;
  touchStart?: TouchHandler;
  touchEnd?: (touch: Touch, inRange: boolean) => void;
}
