import { type BusHandler, bus, Component } from '../engine';

/** The game's event bus, and the base of everything that talks over it. An instance has no bus of its own. */
export class EventSystem extends Component {
  static on(name: string, handler: BusHandler, target?: unknown) {
    bus.on(name, handler, target);
  }
  static emit(name: string, ...args: unknown[]) {
    bus.emit(name, ...args);
  }
  static off(name: string, handler: BusHandler, target?: unknown) {
    bus.off(name, handler, target);
  }
  static offTarget(target: unknown) {
    bus.offTarget(target);
  }

  on(name: string, handler: BusHandler, target?: unknown) {
    bus.on(name, handler, target);
  }
  emit(name: string, ...args: unknown[]) {
    bus.emit(name, ...args);
  }
  off(name: string, handler: BusHandler, target?: unknown) {
    bus.off(name, handler, target);
  }
  offTarget(target: unknown) {
    bus.offTarget(target);
  }
}
