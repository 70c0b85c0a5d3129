import { type Node, needsAll, Skeleton, type Sound, type Touch } from '#engine';
import { DrawPhysicsLineGame } from './DrawPhysicsLineGame';

/** The line game with a calf to save. */
export class vantu_kel_level_soundcow_base extends DrawPhysicsLineGame {
  /** The first one is the calf. */
  actors = needsAll(Skeleton);
  /** The sound of a bomb or a cannon. */
  bombSound1?: Sound;
  /** The hint that shows until a line is finished. */
  helpNode!: Node;

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    this.helpNode.active = false;
  }
}
