import { EventSystem } from '../EventSystem';

/** A screen's controller: it lives for the whole run and opens the screen when its path is emitted. */
export class Ctrl extends EventSystem {
  constructor() {
    super();
    this.registerEventListener();
  }
  registerEventListener() {}
}
