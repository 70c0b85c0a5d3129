export * from './BottleBall';
export * from './BottleBallLine';
