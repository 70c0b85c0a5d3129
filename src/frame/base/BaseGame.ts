// ---- fixed names; the game itself never uses them

import { Component, type Node } from '../../engine';
import { fitScreen } from '../fit/fitScreen';
import type { ActorManager, BaseActorController, GameMapSystem } from './actors';
import type { CameraManager } from './CameraManager';

export class BaseScene extends Component {
  override onLoad() {
    fitScreen();
  }
}

/** A game of a map and of actors on it. */
export class BaseGame extends BaseScene {
  mapLayer!: Node;
  actorLayer!: Node;
  isGaming = true;
  mapSys: GameMapSystem | null = null;
  actorMgr: ActorManager | null = null;
  cameraMgr: CameraManager | null = null;
  roleController: BaseActorController | null = null;
}
