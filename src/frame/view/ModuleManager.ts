import { BaseManager } from '../BaseManager';
import type { Ctrl } from './Ctrl';

/** Creates the screens' controllers and keeps them. */
export class ModuleManager extends BaseManager {
  /** All there are, in the order of their creation; the game hands them in before it starts. */
  static controllers: readonly (new () => Ctrl)[] = [];

  moduleTable = this.initModule();

  initModule() {
    return ModuleManager.controllers.map(Controller => new Controller());
  }

  onDestroy() {
    for (const controller of this.moduleTable) this.offTarget(controller);
    this.moduleTable = [];
  }
}
