export * from './Daub';
export * from './DaubComponent';
export * from './layer';
export * from './wiping';
