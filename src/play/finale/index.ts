export * from './finale';
export * from './poses';
