import { EventSystem } from './EventSystem';

/** The base class of the managers. */
export class BaseManager extends EventSystem {}
