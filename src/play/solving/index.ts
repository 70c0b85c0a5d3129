export * from './hands';
export * from './levelFile';
export * from './moves';
export * from './playMoves';
export * from './spots';
export * from './watching';
