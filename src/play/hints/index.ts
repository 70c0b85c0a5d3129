export * from './animatedHint';
