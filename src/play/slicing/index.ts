export * from './Pizza';
export * from './SplitGame';
export * from './SplitPicture';
export * from './SplitPictureItem';
export * from './SplitTexture';
