export * from './lens';
export * from './Magnifer';
export * from './Magnifer1';
export * from './PolyMask';
