export * from './HideAndSeek';
