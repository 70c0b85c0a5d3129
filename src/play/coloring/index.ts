export * from './Adsorbent';
export * from './ColorCover';
export * from './Coloring';
export * from './ColoringFollowItem';
export * from './ColoringSquare';
