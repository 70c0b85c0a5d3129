export * from './Silhouette';
