export * from './Chess';
export * from './Klotski';
