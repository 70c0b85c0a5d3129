export * from './nudge';
export * from './Silhouette';
