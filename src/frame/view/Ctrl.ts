import { EventSystem } from '../EventSystem';

/** One for each screen, for the whole run: it hears the screen's path and has it opened. */
export class Ctrl extends EventSystem {
  constructor() {
    super();
    this.registerEventListener();
  }
  registerEventListener() {}
}
