export * from './foldBlock';
export * from './foldBox';
