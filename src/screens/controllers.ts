import type { Ctrl } from '../frame/MVCS';

/** Every screen's controller, in the order of their creation: the first to hear an event is the first one here. */
export const controllers: (new () => Ctrl)[] = [];
