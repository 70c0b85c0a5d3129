import { BaseManager } from '../BaseManager';
import type { Ctrl } from './Ctrl';

/** Creates the screens' controllers and keeps them. */
export class ModuleManager extends BaseManager {
  /** The controller classes in creation order. The game sets them before it starts. */
  static controllers: readonly (new () => Ctrl)[] = [];

  moduleTable = this.initModule();

  initModule() {
    return ModuleManager.controllers.map(Controller => new Controller());
  }

  override onDestroy() {
    for (const controller of this.moduleTable) this.offTarget(controller);
    this.moduleTable = [];
  }
}
