export * from './Pizza';
export * from './SplitGame';
export * from './SplitPicture';
export * from './SplitTexture';
