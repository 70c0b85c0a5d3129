export { type BusHandler, bus } from './device/bus';
export { type ClockSource, clock, SteppedClock, type Timer } from './device/clock';
export { device, type Shell } from './device/device';
export { type HttpAnswer, type HttpCarrier, HttpFailure, type HttpRequest, http } from './device/http';
export { random, seed } from './device/random';
export { MemoryPlace, type StoragePlace, storage } from './device/storage';
export { MissingResource, type Resources, resources, type Shelf } from './load/resources';
