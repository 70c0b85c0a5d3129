export * from './PolygonMask';
export * from './polygon';
export * from './polyline';
