export * from './PolygonMask';
export * from './polygon';
