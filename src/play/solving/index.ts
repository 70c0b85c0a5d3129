export * from './hands';
export * from './moves';
export * from './spots';
export * from './watching';
