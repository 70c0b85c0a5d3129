export * from './Gear';
export * from './Gear2';
