import { EventSystem } from './EventSystem';

/** What the managers have in common. */
export class BaseManager extends EventSystem {}
