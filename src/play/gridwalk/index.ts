export * from './board';
export * from './DrawOneCoin';
export * from './DrawOneGame';
export * from './DrawOneGridItem';
export * from './DrawOneLine';
export * from './DrawOneRole';
export * from './grid';
export * from './vantu_kel_level-drawone';
