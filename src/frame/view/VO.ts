import { EventSystem } from '../EventSystem';

/** The record behind a screen's data. */
export class VO extends EventSystem {
  /** The names of the fields that survive a restart. */
  saveField(): string[] {
    return [];
  }
}
