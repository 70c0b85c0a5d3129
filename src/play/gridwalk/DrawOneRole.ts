import { Component, type Node, needs, Skeleton } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import { cowFromBehind, cowFromFront, cowFromSide } from './cow';
import { Dir } from './grid';

const FOLDER = 'morra3/armatures/drawone/role';
const VIEWS = { back: `${FOLDER}/t`, front: `${FOLDER}/b`, side: `${FOLDER}/lr` };

/** The look of the walker, from the side that it turns to the player. */
export class DrawOneRole extends Component {
  armature = needs(Skeleton);
  /** Sits on the head in every view. */
  hat?: Node;

  override onLoad() {
    // A step takes less time than a download, so all views come with the level.
    GameUtils.armatureList.set(VIEWS.back, cowFromBehind).set(VIEWS.front, cowFromFront).set(VIEWS.side, cowFromSide);
  }

  override lateUpdate() {
    const crown = this.armature.part('crown');
    if (!this.hat || !crown) return;
    this.hat.position = crown.toSpaceOf(this.node);
    this.hat.angle = crown.parent!.angle;
  }

  setDir(dir: Dir) {
    // The side view faces left.
    this.node.scaleX = Math.abs(this.node.scaleX) * (dir === Dir.R ? -1 : 1);
    const view = dir === Dir.T ? VIEWS.back : dir === Dir.B ? VIEWS.front : VIEWS.side;
    void GameUtils.playArmatureByDirPath(view, this.armature, 'newAnimation', -1);
  }
}
