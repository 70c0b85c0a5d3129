import { bus, Component, type EventHandler, type EventName, type Events } from '../engine';

/** The game's event bus, and the base of everything that talks over it. An instance has no bus of its own. */
export class EventSystem extends Component {
  static on<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown) {
    bus.on(name, handler, target);
  }
  static emit<Name extends EventName>(name: Name, ...args: Events[Name]) {
    bus.emit(name, ...args);
  }
  static offTarget(target: unknown) {
    bus.offTarget(target);
  }

  on<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown) {
    bus.on(name, handler, target);
  }
  emit<Name extends EventName>(name: Name, ...args: Events[Name]) {
    bus.emit(name, ...args);
  }
  offTarget(target: unknown) {
    bus.offTarget(target);
  }

  // ---- fixed names; the game itself never calls them

  static off<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown) {
    bus.off(name, handler, target);
  }
  off<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown) {
    bus.off(name, handler, target);
  }
}
