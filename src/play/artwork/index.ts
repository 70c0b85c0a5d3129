export * from './artwork';
export * from './frame';
export * from './motions';
