export * from './nudge';
export * from './pieces';
export * from './Silhouette';
