export * from './cutter';
export * from './PicturePuzzle';
export * from './PicturePuzzleItem';
